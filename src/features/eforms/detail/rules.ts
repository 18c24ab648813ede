import { isSameId } from '@/core/isSameId'
import { type Eform, type EformAction, EformActionType, type EformBudget, EformStatus } from '@/services/eform/eform'
import { checkRoleWithUserPermission } from '@/services/permissions'

type Staged = Pick<Eform, 'approveds'>

/** An action with the place by which a decision names it. */
export type PlacedAction = EformAction & { roundIndex: number; actionIndex: number }

export const checkAdmin = (role?: string | string[]) =>
  checkRoleWithUserPermission([role ?? []].flat(), ['admin', 'ef_api.admin'])

export const checkDelete = ({ approveds, createdBy }: Staged & { createdBy?: number }, zeniId?: number) =>
  isSameId(createdBy, zeniId) && !!approveds?.[0]?.actions?.some(one => one.isCurrentWaiting)

export function mayDecide({ type, isCurrentWaiting, approved, forMe }: EformAction, isAdmin: boolean) {
  if (type === EformActionType.administration) return isAdmin
  const isOpen = !!approved && !approved.approvedByUser && !approved.rejectedByUser
  return type === EformActionType.approval && isCurrentWaiting && isOpen && (forMe || isAdmin)
}

/** Where a form stands, and what this user can decide. */
export function check_Approved({ approveds, status }: Staged & Partial<Pick<Eform, 'status'>>, isAdmin: boolean) {
  const isOver = status === EformStatus.done || status === EformStatus.rejected
  const stages = (approveds ?? []).map(({ actions }, roundIndex) =>
    (actions ?? []).map((action, actionIndex): PlacedAction => ({ ...action, roundIndex, actionIndex })),
  )
  const all = stages.flat()
  const isWaiting = (action: EformAction) => action.isCurrentWaiting
  const own = isOver ? [] : all.filter(one => mayDecide(one, isAdmin))
  return {
    parallel: stages
      .filter(actions => actions.length > 1)
      .flatMap(actions => actions.filter(one => isWaiting(one) && one.type === EformActionType.approval)),
    statusAction: all.findLast(isWaiting) ?? all.at(-1),
    rejection: all.findLast(one => one.approved?.rejectedByUser),
    // Steps of administrators are theirs at any time, but the one that the form waits on comes first.
    chosen: own.findLast(isWaiting) ?? own.at(-1),
  }
}

export type Verdict = 'clean' | 'warning' | 'deny' | 'setupError' | 'unknown'

/** Only "clean" lets an approval go on by itself, and only "warning" on the user's word. */
export function verdictOf({ data: rows, responseCode, messages }: EformBudget): Verdict {
  if (!rows) return responseCode === 802 ? 'setupError' : messages?.[0] ? 'deny' : 'unknown'
  if (responseCode !== 200 || !Array.isArray(rows)) return 'unknown'
  return rows.some(row => row.isOverDeny === true) ? 'deny' : rows.some(row => row.isOverWarning) ? 'warning' : 'clean'
}
