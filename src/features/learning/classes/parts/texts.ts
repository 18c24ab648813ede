/*
 * Builds short texts about classes and people from fields that may be missing, and matches people
 * against a search text.
 */
import { searchASCII } from '@/core/text/foldText'
import type { Classroom } from '@/services/ic/learning/classroom'
import type { Learner } from '@/services/ic/learning/learner'
import { onFormatDateHour } from '../../common/rules'

export const tryLater = 'Có lỗi xảy ra. Vui lòng thử lại sau.'

/**
 * A missing part goes together with its dash: a name without a code gives the name alone.
 */
export const dashed = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' - ')
export const period = (from?: string, to?: string) => dashed(onFormatDateHour(from), onFormatDateHour(to))

type Person = Learner | null | undefined
export const nameAndCode = (person: Person) => dashed(person?.fullName, person?.userId)
export const positionOf = (person: Person) =>
  dashed(person?.mainPosition?.jobtitleName, person?.mainPosition?.departmentName)
/**
 * Without a search text everyone is found, even a missing person; otherwise the name or the userId
 * is enough.
 */
export const isFound = (person: Person, text: string) =>
  !text || searchASCII(person?.fullName, text) || searchASCII(person?.userId, text)

/**
 * A subject without a name is skipped, since flatMap drops the empty array. Without a list of
 * subjects the result is undefined.
 */
export const subjectNames = ({ fullSubjectByLecturers }: Classroom) =>
  fullSubjectByLecturers?.flatMap(({ subject }) => subject?.name ?? []).join(', ')
export const seatsOf = ({ totalStudentRegister, setting }: Classroom) =>
  `${totalStudentRegister ?? 0}/${setting?.maxStudent ?? 0}`
