import type { Colleague, Id } from '@/services/hr/employee'

/** The app lock. `passCode` is never the code itself. */
export type LockScreen = {
  passCode: string
  /** `time` in seconds. */
  autoLockTime?: { id: number; name: string; time: number }
  isBiometric?: boolean
}

/** Whose card the component library shows: somebody by user id, or a record that a screen holds. */
export type UserCard = { zeniId?: Id; colleague?: Partial<Colleague> }

/** Whose profile card is open. */
export type CardProfile = { zeniId?: number; dataUser?: Partial<Colleague> | null }

/** What the employee card shows in this organisation. */
export type CardConfig = Partial<
  Record<
    | 'isShowUserId'
    | 'isShowPhone'
    | 'isShowStartDate'
    | 'isShowDepartment'
    | 'isShowCompany'
    | 'isShowJobtitle'
    | 'isShowActing',
    boolean
  >
>

/** Asks the user to switch company and then opens `routerSub`, or warns of the kind `type`. */
export type GoBackCompany = {
  title?: string
  content?: string
  routerSub?: string
  subCompanyId?: Id
  type?: number
}

/** A child task that waits for its parent to be created. */
export type ChildTask = { idVirtual: string }

/** Why a face check didn't lead to a check-in; without a `type` it simply failed. */
export type CheckInError = { isVisible: boolean; type?: 'checkInFail' | 'notYetSetting' | 'is403' | 'cheating' }
