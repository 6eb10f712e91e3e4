import { answer, perUser } from './answers'
import { dateText } from './time'

const days = perUser(() => ({ list: [1, 2, 3, 4, 5, 6, 7].map((day) => ({ day, ifAward: false })) }))

answer('/business/v1/front/sign/time', () => dateText())
answer('/business/v1/front/sign/listConfig', (_, user) => days(user).list)
