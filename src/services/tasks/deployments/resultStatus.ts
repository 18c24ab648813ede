import { EDeployDetailStoreStatus as EStatus, type ResultStatus } from './records.ts'

export type Badge = { text: string; background: string; color: string }

/** All that depends on the state of a store's or person's result. */
type StatusLook = {
  /** On the result in a list. What only the history tells has none. */
  badge: Badge | undefined
  /** The whole work has the same badge, whatever was counted. */
  marksWork: boolean
  /** In the box under the result, which says what became of it. */
  box: Badge | undefined
  /** What happened, after "Kết quả đã được". */
  log: { text: string; color: string }
  /** The step that an entry of the history stands for. */
  step: 'completed' | 'waiting' | 'returned' | undefined
  /** In the filter of a work's stores. */
  filterName: string | undefined
  /** The tab of the user's own works. One that waits for its approval is out of their hands. */
  tab: 'todo' | 'done' | undefined
  hasResult: boolean
  isDone: boolean
}

const onlyInHistory = { badge: undefined, marksWork: false, box: undefined, filterName: undefined, tab: undefined }

export const resultLooks: Record<ResultStatus, StatusLook> = {
  [EStatus.New]: {
    badge: { text: 'CHƯA THỰC HIỆN', background: '#D3D3D3', color: '#212121' },
    marksWork: false,
    box: undefined,
    log: { text: 'giao', color: '#212121' },
    step: undefined,
    filterName: 'Chưa thực hiện',
    tab: 'todo',
    hasResult: false,
    isDone: false,
  },
  [EStatus.WaitingApprove]: {
    badge: { text: 'Chờ duyệt', background: '#FDBD41', color: '#212121' },
    marksWork: true,
    box: { text: 'Chờ duyệt', background: '#FFF8EC', color: '#987127' },
    log: { text: 'gửi duyệt', color: '#987127' },
    step: 'waiting',
    filterName: 'Chờ duyệt',
    tab: 'done',
    hasResult: true,
    isDone: false,
  },
  [EStatus.Reject]: {
    badge: { text: 'Yêu cầu xử lý lại', background: '#FC625D', color: '#FFFFFF' },
    marksWork: true,
    box: { text: 'Yêu cầu xử lý lại', background: '#F8E9E9', color: '#CE2732' },
    log: { text: 'yêu cầu xử lý lại', color: '#C9302C' },
    step: 'returned',
    filterName: 'Yêu cầu xử lý lại',
    tab: 'todo',
    hasResult: true,
    isDone: false,
  },
  [EStatus.Completed]: {
    badge: { text: 'ĐÃ HOÀN THÀNH', background: '#22C993', color: '#FFFFFF' },
    marksWork: false,
    box: { text: 'Đã duyệt', background: '#EAFAF4', color: '#1D7859' },
    log: { text: 'hoàn thành', color: '#1D7859' },
    step: 'completed',
    filterName: 'Đã hoàn thành',
    tab: 'done',
    hasResult: true,
    isDone: true,
  },
  [EStatus.Update]: {
    badge: { text: 'ĐÃ HOÀN THÀNH', background: '#22C993', color: '#FFFFFF' },
    marksWork: false,
    box: undefined,
    log: { text: 'cập nhật', color: '#1D7859' },
    step: 'completed',
    filterName: 'Đã hoàn thành, có cập nhật',
    tab: 'done',
    hasResult: true,
    isDone: true,
  },
  [EStatus.CompletedOnTime]: {
    ...onlyInHistory,
    log: { text: 'hoàn thành đúng hạn', color: '#1D7859' },
    step: 'completed',
    hasResult: true,
    isDone: false,
  },
  [EStatus.CompletedLate]: {
    ...onlyInHistory,
    log: { text: 'hoàn thành trễ hạn', color: '#987127' },
    step: 'completed',
    hasResult: true,
    isDone: false,
  },
  [EStatus.Delete]: {
    ...onlyInHistory,
    log: { text: 'xoá', color: '#C9302C' },
    step: undefined,
    hasResult: false,
    isDone: false,
  },
}

/** In the order in which filters show them. */
export const resultStatuses = Object.values(EStatus)

/** Nothing for a status that this application doesn't know yet. */
export const resultLook = (status: number | null | undefined): StatusLook | undefined =>
  resultLooks[status as ResultStatus]

type Stated = { status: ResultStatus }
export const isDone = ({ status }: Stated) => !!resultLook(status)?.isDone
/** Nobody is asked to report again over a state that came later than this application. */
export const hasResult = ({ status }: Stated) => resultLook(status)?.hasResult ?? status > EStatus.New
