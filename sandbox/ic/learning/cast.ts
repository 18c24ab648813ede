/*
 * Gives the learning samples a shared cast, picked by place in the list of people, with role
 * checks and file addresses beside it. Reordering that list would change who lectures.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { Learner } from '../../../src/services/ic/learning/learner.ts'
import { type Person, people, personBy } from '../../company.ts'

/** Places in the list of people. Nghĩa lectures; Hà runs the classes and lectures too. */
export const [An, Binh, Ha, Nghia] = [0, 1, 2, 14]
export const person = (place: number) => people.all()[place]!

export const isLecturer = (me: Person) => [Ha, Nghia].some(place => person(place).zeniId === me.zeniId)
export const isLearningAdmin = (me: Person) => me.roles.some(role => role === 'admin' || role === 'hr_api.admin')

/**
 * Copies just the fields a learner shows. Someone without a main position gets undefined names; an
 * unknown id throws.
 */
export function learnerOf(id: unknown): Learner {
  const { zeniId, fullName, userId, mainPosition } = personBy(id)!
  const { departmentName, jobtitleName } = mainPosition ?? {}
  return { zeniId, fullName, userId, mainPosition: { departmentName, jobtitleName } }
}

export const fileUrl = (name: string) => `${serviceOrigin('static')}/lnd/${name}`
export const pictureUrl = (name: string) => `${serviceOrigin('static')}/pictures/${name}.png`
