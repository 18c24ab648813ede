import { isSameId } from '@/core/isSameId'
import type { TaskPerson } from '@/services/tasks/task'

export const isSamePerson = (one: TaskPerson, other: TaskPerson) => isSameId(one.zeniId, other.zeniId)

export const isAmong = (people: TaskPerson[], person: TaskPerson) => people.some(one => isSamePerson(one, person))

export const others = <Person extends TaskPerson>(people: Person[], person: TaskPerson) =>
  people.filter(one => !isSamePerson(one, person))

export const idsOf = (people: TaskPerson[]) => people.map(({ zeniId }) => zeniId).join()
