import { Drawing, type Image } from '../../engine'
import { ClassmateMeetingUserDataManager, type MeetingClassUser } from './ClassmateMeetingUserDataManager'

export const pictures = 'pages/classmateMeeting/image'
export const animations = 'pages/classmateMeeting/animation'
export const sounds = 'pages/classmateMeeting/sound'

/** The sign "我", which marks the child among others. */
export const ownMark = { skin: `${pictures}/icon_me.png`, width: 30, height: 30 } as const

type Person = Pick<MeetingClassUser, 'sex' | 'userHeadImage'>

export const isBoy = ({ sex }: Person): boolean => sex === 1

export const figureOf = (person: Person): string => `${animations}/${isBoy(person) ? 'class_boy' : 'girl'}.sk`

export const defaultHead = (person: Person): string => `${pictures}/icon_role_${isBoy(person) ? 'boy' : 'girl'}.png`

/** A head in a circle, as wide as the picture's place. */
export function showHead(image: Image, person: Person): void {
  const radius = image.width / 2
  image.mask ??= new Drawing().circle(radius, radius, radius)
  image.skin = person.userHeadImage || defaultHead(person)
}

export const isMe = ({ id }: MeetingClassUser): boolean => id === ClassmateMeetingUserDataManager.myData.id

/** Whether this is another child of the child's own class. */
export const isClassmate = (person: MeetingClassUser): boolean =>
  !isMe(person) && person.classId === ClassmateMeetingUserDataManager.myData.classId
