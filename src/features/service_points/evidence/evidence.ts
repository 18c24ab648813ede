import { readUtc } from '@/core/time/formatTime'
import type { MediaItem } from '@/kit/media/mediaItem'
import type { Routes } from '@/navigation/routes'
import { EPointType, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { criterionFlags } from '@/services/tasks/servicePoints/criterionRules'
import type { Violation } from '@/services/tasks/servicePoints/issue'
import { otherDeadline } from '@/services/tasks/servicePoints/issueRules'
import { hasViolator, noViolators } from '../shared/violators'
import { twoHours } from './deadlines'
import type { DeadlineChoice } from './feature'

type Asked = Routes['DetailMarkTarget']

/** What the user enters for one result. */
export type Evidence = {
  files: MediaItem[]
  note: string
  errorClassifications: string[]
  deadline: DeadlineChoice
  isChangeTime: boolean
  violation: Violation
}

export const isPass = ({ status }: Pick<Asked, 'status'>) => status === 1

/** Only a store's check-list asks who it was: that of an employee says so already. */
export const asksViolator = ({ data, status, typeApplyTo }: Pick<Asked, 'data' | 'status' | 'typeApplyTo'>) =>
  status !== 1 && typeApplyTo === ETypeApplyTo.Department && criterionFlags(data).isPersonal

/** A failure without classes to choose from says in words what is wrong. */
export const checkRuleRequireNote = (issues: string[] | null | undefined, isCheckNote?: boolean) =>
  !!isCheckNote || !issues?.length

/** The schedule has set the deadline, and nobody may choose another. */
export const isDeadlineFixed = (
  asked: Pick<Asked, 'scheduleIsAutoTimeHandleViolate' | 'scheduleDurationDateExpired'>,
) => !!asked.scheduleIsAutoTimeHandleViolate && !!asked.scheduleDurationDateExpired

/** The same result again, so what was given for it still holds. */
function isSameResult({ data, status, linearScale, dataDefaul }: Asked) {
  if (data.typePoint !== EPointType.scale) return dataDefaul?.statusDefaul === status
  return !!data.actualPointSetting && dataDefaul?.linearScale === linearScale
}

/** What stands in the sheet when it opens. */
export function evidenceAtFirst(asked: Asked): Evidence {
  const { scheduleDurationDateExpired: scheduled, dataDefaul } = asked
  const earlier = (isSameResult(asked) && dataDefaul) || {}
  const { attachments, valueReadson, errorClassifications, timeLine, typeTime } = earlier
  const isFixed = isDeadlineFixed(asked)
  const isKept = !!timeLine && !!typeTime && !isFixed
  // What the schedule only proposes may have passed, and would be refused.
  const isOffered = !!scheduled && (isFixed || readUtc(scheduled).valueOf() > Date.now())
  return {
    files: attachments ?? [],
    note: valueReadson ?? '',
    errorClassifications: errorClassifications ?? [],
    deadline: isKept
      ? { value: timeLine, typeTime }
      : isOffered
        ? { value: readUtc(scheduled).format(), typeTime: otherDeadline }
        : twoHours,
    isChangeTime: false,
    violation: {
      violatorType: earlier.violatorType || noViolators.violatorType,
      violators: earlier.violators ?? [],
      violatorIds: earlier.violatorIds ?? [],
      causedById: earlier.causedById ?? null,
      nameEmployeeViolate: earlier.nameEmployeeViolate ?? '',
      isChangeEmployeeViolator: earlier.isChangeEmployeeViolator ?? true,
    },
  }
}

export function isComplete({ files, note, errorClassifications, violation }: Evidence, asked: Asked) {
  const { data, isPicture, isRequiredPicture, isCheckNote } = asked
  const hasFile = files.length > 0
  const hasNote = !!note.trim()
  if (isPass(asked)) {
    if (isRequiredPicture || isCheckNote) return (!isRequiredPicture || hasFile) && (!isCheckNote || hasNote)
    return hasFile || hasNote || !!isPicture
  }
  const isNamed = !asksViolator(asked) || violation.isChangeEmployeeViolator || hasViolator(violation)
  const isClassified = !!data.issues?.length && errorClassifications.length > 0
  return hasFile && isNamed && (isClassified || (checkRuleRequireNote(data.issues, isCheckNote) && hasNote))
}
