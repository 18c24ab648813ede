import { feature } from '@/navigation/routes'
import type { AttachmentItem } from '@/services/files/attachment'
import type { CheckListItem, Deadline } from '@/services/tasks/servicePoints/checkList'
import type { Violation } from '@/services/tasks/servicePoints/issue'

/** What the sheet gives back. */
export type CriterionEvidenceDraft = Violation &
  Deadline & {
    attachments: AttachmentItem[]
    /** The note. */
    node: string
    valueCheck?: number
    /** The deadline was chosen in this sheet, not taken over. */
    isChangeTime: boolean
    errorClassifications: string[]
  }

/** What had been given before for the same criterion. */
export type EarlierEvidence = Violation &
  Deadline & {
    /** The result it was given for: 1 passed, 2 failed. */
    statusDefaul?: number
    /** On a scale: the step chosen before. */
    linearScale?: number
    valueReadson?: string
    attachments?: AttachmentItem[] | null
    errorClassifications?: string[] | null
  }

export type DeadlineChoice = { value: string; typeTime: number }

declare module '@/navigation/routes' {
  interface Routes {
    /** Asks for what a result needs: photos, a note, who did it and until when it has to be put right. */
    DetailMarkTarget: {
      data: CheckListItem
      /** 1 passed, 2 failed. */
      status: number
      /** The result chosen: 1 or 2, on a scale the step's `stt`. Comes back unchanged. */
      valueCheck?: number
      linearScale?: number
      /** One of `ETypeApplyTo`. */
      typeApplyTo?: number
      /** Doesn't ask for a deadline. */
      isRuleShowBox?: boolean
      isPicture?: boolean
      isCheckNote?: boolean
      isRequiredPicture?: boolean
      scheduleDurationDateExpired?: string | null
      scheduleIsAutoTimeHandleViolate?: boolean
      isRatingOnlyMobile?: boolean
      departmentId?: number
      dataDefaul?: EarlierEvidence
      getMarkData?: (draft: CriterionEvidenceDraft) => void
      /** Left without an answer. */
      clearVote?: (earlier?: EarlierEvidence) => void
    }
    /** Until when an issue has to be put right. */
    ServicePointTimeLine: { itemCheck?: DeadlineChoice; pushItemCheck?: (choice: DeadlineChoice) => void }
  }
}

/** What a result needs besides the mark. */
export const evidence = feature({
  routes: ['DetailMarkTarget', 'ServicePointTimeLine'],
  screens: () => import('./screens'),
  rising: ['DetailMarkTarget'],
})
