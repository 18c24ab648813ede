import { checkStatusDeploymentNew } from '../../codes.ts'
import {
  type AssignType,
  type DeploymentProgram,
  DeployProgramStatus,
  DeployTimeState,
  STORE,
  type WorkAssignment,
} from './records.ts'
import { type Badge, resultLook } from './resultStatus.ts'

const red = '#FC625D'
const green = '#22C993'
const yellow = '#FDBD41'
const grey = '#D3D3D3'
const dark = '#212121'
const white = '#FFFFFF'

/** Of one store's result. A state without a word gives a badge without text. */
export const storeBadge = (status: number): Badge =>
  resultLook(status)?.badge ?? { text: '', background: 'transparent', color: white }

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
  const own = resultLook(status)
  if (own?.marksWork) return own.badge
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
