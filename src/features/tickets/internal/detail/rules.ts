import { isSameId } from '@/core/isSameId'
import { type DateValue, dayjs } from '@/core/time/day'
import { formatTime, readUtc } from '@/core/time/formatTime'
import type { Colleague } from '@/services/hr/employee'
import type { TFActivity, TFTicket } from '@/services/tasks/internalRequest'
import { inCharge, isOneOf, TFTicketStatus as Status, TFActionType } from '@/services/tasks/internalRequestRules'

type Request = Partial<TFTicket>
type Reader = Pick<Colleague, 'zeniId' | 'mainPosition'> | null | undefined

export const timeOf = (time: DateValue) => formatTime(time, 'DD/MM/YYYY HH:mm', true) || '--'

/** The result of the handling comes later than the answer given on acceptance, and takes its place. */
export const feebBackOf = ({ resultContent, feedbackContent }: Request) =>
  [resultContent, feedbackContent].find(block => block?.content)

/** What this person may do with the request as it stands. */
export function rightsOf(request: Request, me: Reader, roles: string[] = []) {
  const { status, receiver, handler, hiddenBox, personInChargeIds, handlerIds } = request
  const isAdmin = roles.includes('admin')
  const myCreate = !!me && isSameId(request.createdBy, me.zeniId)
  const hasStep = inCharge(request, me)
  const isNamed = isOneOf(me, [receiver, ...(personInChargeIds ?? []), ...(handlerIds ?? [])])
  // Whoever has had the request in hand looks after it, also when the next step is somebody else's.
  const checkReject = isAdmin || isNamed || isOneOf(me, [handler])
  return {
    myCreate,
    inCharge: hasStep,
    editType: status === Status.waiting && (isAdmin || isOneOf(me, personInChargeIds)),
    actionsFollow: myCreate || isNamed,
    canCancel: myCreate && status === Status.waiting,
    canHide: !hiddenBox && (hasStep || checkReject),
    canChangeHandler: (status === Status.assigned || status === Status.handling) && (hasStep || checkReject),
  }
}

export type Rights = ReturnType<typeof rightsOf>

export const actorOf = ({ actionType, from, createdBy }: TFActivity) =>
  (actionType === TFActionType.move && from?.status === Status.draft && from.operatorId) || createdBy

/** The department that a step gave the request to. */
export const departmentOf = ({ actionType, to }: TFActivity) =>
  actionType === TFActionType.transfer || to?.status === Status.assigned ? { id: to?.operatorId } : undefined

/** The person that a step gave the request to. */
export const handlerOf = ({ actionType, to }: TFActivity) =>
  actionType === TFActionType.changeHandler && to?.status === Status.handling ? { id: to.operatorId } : undefined

const moves: Record<number, { title: string; textEnd?: string }> = {
  [Status.draft]: { title: 'Đã lưu nháp' },
  [Status.waiting]: { title: 'Đã gửi', textEnd: 'phiếu góp ý' },
  [Status.accepted]: { title: 'Đã tiếp nhận', textEnd: 'phiếu' },
  [Status.assigned]: { title: 'Đã gán bộ phận xử lý' },
  [Status.handling]: { title: 'Đã nhận xử lý', textEnd: 'phiếu' },
  [Status.complete]: { title: 'Đã hoàn tất', textEnd: 'phiếu' },
  [Status.cancelled]: { title: 'Đã hủy', textEnd: 'phiếu' },
  [Status.rejected]: { title: 'Đã từ chối', textEnd: 'phiếu' },
}

/** How a step reads in the history. One that `isChange` follows "đã " and has no status colour. */
export function getStatusHistory({ actionType, to }: TFActivity): { title: string; textEnd?: string; isChange?: true } {
  switch (actionType) {
    case TFActionType.transfer:
      return {
        isChange: true,
        title: to?.status === Status.waiting ? 'chuyển tiếp nhận' : 'chuyển xử lý',
        textEnd: 'đến',
      }
    case TFActionType.changeCategory:
      return { isChange: true, title: 'thay đổi chủ đề', textEnd: 'của phiếu' }
    case TFActionType.changeHandler:
      return { isChange: true, title: 'giao xử lý', textEnd: 'cho' }
    default:
      return (to && moves[to.status]) ?? { title: 'Đã cập nhật', textEnd: 'phiếu' }
  }
}

/** The creator may rate for 72 hours after the last step. `left` is days, or on the last day the time when it ends. */
export function checkStarContent(lastStepAt: DateValue, now: DateValue = new Date()) {
  const start = lastStepAt ? readUtc(lastStepAt) : dayjs(now)
  const hours = dayjs(now).diff(start, 'hour', true)
  const isExpired = hours > 72
  if (hours < 48) return { isExpired, isLastDay: false, left: hours < 24 ? '2 ngày' : '1 ngày' }
  const end = start.add(72, 'hour')
  return {
    isExpired,
    isLastDay: true,
    left: `${end.format('HH:mm')} ${end.isAfter(now, 'day') ? 'ngày mai' : 'hôm nay'}`,
  }
}
