import { between, mixed } from '../../../core/random'
import type { MeetingClassUser } from '../ClassmateMeetingUserDataManager'
import { Status, type Student } from '../StudentItem'

export interface Place {
  x: number
  /** Above the room's front edge. */
  bottom: number
}

const row = (bottom: number, xs: readonly number[]): Place[] => xs.map((x) => ({ x, bottom }))

const places = [
  ...row(70, [0, 248, 496, 744, 992, 1240, 1488, 1736]),
  ...row(0, [121, 369, 617, 1113, 1361, 1609, 1857]),
]

/** The classmates in the room. Their coming and going is made up here. */
export class Classroom {
  private readonly present = new Map<Student, Place>()
  private readonly free = mixed(places)

  constructor(private readonly members: readonly MeetingClassUser[]) {
    // a single classmate isn't there at first, but comes in later
    if (members.length < 2) return
    for (const member of mixed(members).slice(0, between(5, 14))) this.enter(member)
  }

  get students(): ReadonlyMap<Student, Place> {
    return this.present
  }

  /** A classmate who was away comes in, if there is one. */
  join(): [Student, Place] | undefined {
    const here = new Set([...this.present.keys()].map(({ userId }) => userId))
    const [away] = mixed(this.members.filter(({ userId }) => !here.has(userId)))
    return away && this.enter(away)
  }

  leave(): Student | undefined {
    const [student] = mixed([...this.present.keys()])
    if (!student) return undefined
    this.free.push(this.present.get(student)!)
    this.present.delete(student)
    return student
  }

  private enter(member: MeetingClassUser): [Student, Place] | undefined {
    const [place] = this.free.splice(between(0, this.free.length - 1), 1)
    if (!place) return undefined
    const student = { ...member, status: Status.IDLE }
    this.present.set(student, place)
    return [student, place]
  }
}
