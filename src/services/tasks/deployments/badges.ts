import { checkStatusDeploymentNew } from '../../codes.ts'
import {
  type AssignType,
  type DeploymentProgram,
  DeployProgramStatus,
  DeployTimeState,
  EDeployDetailStoreStatus as EStatus,
  STORE,
  type WorkAssignment,
} from './records.ts'

const red = '#FC625D'
const green = '#22C993'
const yellow = '#FDBD41'
const grey = '#D3D3D3'
const dark = '#212121'
const white = '#FFFFFF'

/** The states of a store's result that have a badge of their own, from 0 to 3. */
export const STATUS = ['CHƯA THỰC HIỆN', 'YÊU CẦU XỬ LÝ LẠI', 'ĐÃ HOÀN THÀNH', 'ĐÃ HOÀN THÀNH']
export const STATUS_COLOR = [grey, red, green, green]

/** What happened to a result, after "Kết quả đã được". */
export const STATUS_LOG: Record<number, string> = {
  [EStatus.Delete]: 'xoá',
  [EStatus.New]: 'giao',
  [EStatus.Reject]: 'yêu cầu xử lý lại',
  [EStatus.Completed]: 'hoàn thành',
  [EStatus.Update]: 'cập nhật',
  [EStatus.CompletedOnTime]: 'hoàn thành đúng hạn',
  [EStatus.CompletedLate]: 'hoàn thành trễ hạn',
  [EStatus.WaitingApprove]: 'gửi duyệt',
}
const readableGreen = '#1D7859'
const readableRed = '#C9302C'
const readableOrange = '#987127'
export const STATUS_COLOR_LOG: Record<number, string> = {
  [EStatus.Delete]: readableRed,
  [EStatus.New]: dark,
  [EStatus.Reject]: readableRed,
  [EStatus.Completed]: readableGreen,
  [EStatus.Update]: readableGreen,
  [EStatus.CompletedOnTime]: readableGreen,
  [EStatus.CompletedLate]: readableOrange,
  [EStatus.WaitingApprove]: readableOrange,
}

export type Badge = { text: string; background: string; color: string }

const waiting: Badge = { text: 'Chờ duyệt', background: yellow, color: dark }
const returned: Badge = { text: 'Yêu cầu xử lý lại', background: red, color: white }
const fixed = new Map<unknown, Badge>([
  [EStatus.WaitingApprove, waiting],
  [EStatus.Reject, returned],
])

/** Of one store's result. A state without a word gives a badge without text. */
export const storeBadge = (status: number): Badge =>
  fixed.get(status) ?? {
    text: STATUS[status] ?? '',
    background: STATUS_COLOR[status] ?? 'transparent',
    color: status === EStatus.New ? dark : white,
  }

/** Of a whole work, as the user sees it. A work without assignments has none. */
export function checkStatusAssigns(
  doneCount: number,
  myStoreDone: WorkAssignment | null | undefined,
  total: number,
  isStoreNotInWork: boolean,
  isRejected: boolean,
  isUserNamed: boolean,
  assignType: AssignType | number,
  doneChildCount?: number | null,
  childCount?: number | null,
  showsChildCount = false,
  status?: number | null,
): Badge | undefined {
  if (!total) return undefined
  const own = fixed.get(status)
  if (own) return own
  const isOutside = assignType === STORE && isStoreNotInWork
  // Whoever stands outside is shown the first store, which says nothing of the others.
  const isCompleted = (doneCount === total && !isRejected) || (!!myStoreDone && !isOutside)
  const isMine = isUserNamed && doneCount > 0 && !!myStoreDone

  const textOf = () => {
    if (isOutside && !isRejected) return `HOÀN THÀNH ${doneCount}/${total}`
    if (isCompleted) return 'ĐÃ HOÀN THÀNH'
    if (isRejected) return 'BỊ TỪ CHỐI'
    return showsChildCount ? `HOÀN THÀNH ${doneChildCount}/${childCount}` : 'CHƯA THỰC HIỆN'
  }
  const backgroundOf = () => {
    if (isCompleted || isMine) return green
    if (isRejected) return red
    return isOutside ? yellow : grey
  }
  const background = backgroundOf()
  return { text: textOf(), background, color: background === green || background === red ? white : dark }
}

const timeLabels = new Map([
  [DeployTimeState.notBegun as number, { text: 'Chưa diển ra', color: red }],
  [DeployTimeState.ended, { text: 'Đã kết thúc', color: red }],
])
const statusLabels = new Map([
  [DeployProgramStatus.none as number, { text: '--', color: undefined }],
  [DeployProgramStatus.waiting, { text: 'Chờ duyệt', color: '#F97D34' }],
  [DeployProgramStatus.refused, { text: 'Bị từ chối', color: red }],
])

/** The state of a programme in words; none while an issued one runs. */
export const programmeLabel = ({
  status,
  startDate,
  endDate,
}: Pick<DeploymentProgram, 'status' | 'startDate' | 'endDate'>): { text: string; color?: string } | undefined =>
  status === DeployProgramStatus.issued
    ? timeLabels.get(checkStatusDeploymentNew(startDate, endDate))
    : statusLabels.get(status)
