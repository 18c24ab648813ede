import { isSameId } from '@/core/isSameId'
import type { TaskPerson } from '@/services/tasks/task'

export const isAmong = (people: TaskPerson[], person: TaskPerson) =>
  people.some(({ zeniId }) => isSameId(zeniId, person.zeniId))

export const others = <Person extends TaskPerson>(people: Person[], person: TaskPerson) =>
  people.filter(({ zeniId }) => !isSameId(zeniId, person.zeniId))

export const idsOf = (people: TaskPerson[]) => people.map(({ zeniId }) => zeniId).join()
