import { isSameId } from '@/core/isSameId'
import type { Colleague } from '@/services/hr/employee'
import { type ApproveRound, EOvertimeStatus, type OvertimeTicket } from '@/services/hr/overtime'

const { waiting, approved, rejected, cancelled } = EOvertimeStatus

const undecided = { borderColor: '#D9DCE1', bgColor: '#FFFFFF', textColor: '#021337', isApprove: true }
/** By the ticket's status. `isApprove`: a decision is still to come. */
export const ARRAY_STATUS = [
  { ...undecided, title: 'Chờ duyệt' },
  { ...undecided, title: 'Chờ duyệt' },
  { title: 'Đã duyệt', borderColor: '#83DEBF', bgColor: '#FFFFFF', textColor: '#1D7859', isApprove: false },
  { title: 'Từ chối', borderColor: '#FDA19E', bgColor: '#FFFFFF', textColor: '#B93F3B', isApprove: false },
  { title: 'Đã hủy', borderColor: '#E8EAED', bgColor: '#E8EAED', textColor: '#021337', isApprove: false },
  { ...undecided, title: 'Đã duyệt vòng 1' },
  { ...undecided, title: 'Đã duyệt vòng 2' },
]

export const STEP_ARRAY = [
  { type: 'waiting', icon: 'clock', bgColor: '#FDBD41', textColor: '#9A5B00', textContent: 'Đang chờ xét duyệt' },
  { type: 'none', icon: 'dot_fill', bgColor: 'transparent', textColor: '#9A5B00', textContent: '' },
  { type: 'check', icon: 'check', bgColor: '#30C894', textColor: '#1D7859', textContent: 'Đã duyệt' },
  { type: 'reject', icon: 'x_close', bgColor: '#FC625D', textColor: '#B93F3B', textContent: 'Đã từ chối' },
  { type: 'cancel', icon: 'slash_circle', bgColor: '#677187', textColor: '#4E5A73', textContent: 'Đã hủy' },
] as const
export type StepLook = Omit<(typeof STEP_ARRAY)[number], 'textContent'> & { textContent: string }

/** By the stage's `order`. */
export const ARRAY_TITLE_ROUND = ['', 'Quản lý trực tiếp duyệt', 'Quản lý cấp trên duyệt', 'Nhân sự xác nhận']
const titleOf = ({ configRound }: ApproveRound) => ARRAY_TITLE_ROUND[configRound?.order ?? 0] || configRound?.name || ''

/** One row of the timeline. */
export type ProcessItem = {
  titleRound: string
  zeniId: number | null
  jobTitleId: number | null
  /** Stands for a decision that isn't made. */
  processString: string
  time: string | null
  /** 1 not decided, 2 done, 3 rejected, 4 cancelled. */
  processStatus: number
  approveNote?: string | null
  isWaiting?: boolean
  configRoundId?: number
}
const INIT_PROCESS_ITEM = {
  titleRound: '',
  processString: '',
  zeniId: null,
  jobTitleId: null,
  time: null,
  processStatus: 1,
}

export const lookOf = (row: ProcessItem): StepLook => STEP_ARRAY[row.isWaiting ? 0 : row.processStatus] ?? STEP_ARRAY[1]

type Staged = Pick<OvertimeTicket, 'status' | 'approveRounds'>
const roundsOf = ({ approveRounds }: Staged) => approveRounds ?? []

/** Whose overtime it is: who signs up does so for themselves. */
export const ownerOf = ({ employee, createdBy }: Pick<OvertimeTicket, 'employee' | 'createdBy'>) =>
  employee?.zeniId ?? createdBy

/** The stage that a ticket stands at. One without a person passes after an approved one, whatever its order. */
export function getStatus(ticket: Staged): { statusObj: StepLook; itemProcess?: ApproveRound } {
  if (ticket.status === cancelled) return { statusObj: STEP_ARRAY[4] }
  const rounds = roundsOf(ticket)
  const refused = rounds.findLast(round => round.status === rejected)
  if (refused) return { statusObj: STEP_ARRAY[3], itemProcess: refused }
  const passed = rounds.filter(
    (round, index) =>
      round.status === approved ||
      (round.status === waiting && !round.approverId && rounds[index - 1]?.status === approved),
  ).length
  if (passed < rounds.length) return { statusObj: STEP_ARRAY[0], itemProcess: rounds[passed] }
  return { statusObj: { ...STEP_ARRAY[2], textContent: 'Đã xác nhận' }, itemProcess: rounds.at(-1) }
}

/** The timeline. At most one row waits, and only for a person; only the upper manager's stage is ever skipped. */
export function createProcessArray(ticket: OvertimeTicket): ProcessItem[] {
  const event = (titleRound: string, zeniId: number, time: string, processStatus: number) => ({
    ...INIT_PROCESS_ITEM,
    ...{ titleRound, zeniId, time, processStatus },
  })
  const rows: ProcessItem[] = [event('Tạo phiếu đăng ký', ticket.createdBy, ticket.createdAt, approved)]
  let hasEnded = ticket.status === cancelled
  if (hasEnded) rows.push(event('Đã hủy', ticket.updatedBy, ticket.updatedAt, cancelled))
  let approvals = 0
  for (const round of roundsOf(ticket)) {
    const { status, approverId, approver, configRound } = round
    const isSkipped = approvals === 1 && !approverId && configRound?.order === 2
    rows.push({
      titleRound: titleOf(round),
      processStatus: isSkipped ? approved : status,
      processString: isSkipped ? '' : hasEnded ? 'Không tiến hành' : 'Chưa tiến hành',
      zeniId: approver?.id ? approver.zeniId : null,
      time: round.approverDate || null,
      approveNote: round.approverNote,
      jobTitleId: configRound?.jobtitleId ?? null,
      configRoundId: configRound?.order,
      isWaiting: status === waiting && !!approverId && !hasEnded && !rows.some(row => row.isWaiting),
    })
    if (status === rejected) hasEnded = true
    if (status === approved) approvals++
  }
  return rows
}

/** Who stands for a stage: until somebody has decided HR's, all who hold its job title. */
export type Who = { zeniId?: number | null; name?: string; jobtitleId?: number | null }
export const whoOf = ({ zeniId, jobTitleId, configRoundId, processStatus }: ProcessItem): Who =>
  configRoundId === 3 && jobTitleId && (processStatus === waiting || !zeniId) ? { jobtitleId: jobTitleId } : { zeniId }

export type Standing = { title: string; look: StepLook; text: string; who: Who }

const stageRows = (ticket: OvertimeTicket) => createProcessArray(ticket).slice(ticket.status === cancelled ? 2 : 1)
/** HR's stage has no person to wait for, so both rules would call it done too early. */
const isStillOpen = (ticket: Staged) =>
  ARRAY_STATUS[ticket.status]?.isApprove && roundsOf(ticket).at(-1)?.status === waiting

/** The status line as the owner reads it. */
export function ownStanding(ticket: OvertimeTicket): Standing {
  const { statusObj, itemProcess: round } = getStatus(ticket)
  const owner = { zeniId: ticket.createdBy, name: ticket.employee?.fullName }
  if (!round) {
    // Without its stages a ticket has only its own status to show.
    const { title, isApprove } = ARRAY_STATUS[ticket.status] ?? ARRAY_STATUS[0]!
    const look = isApprove ? STEP_ARRAY[0] : (STEP_ARRAY[ticket.status] ?? statusObj)
    return { title, look, text: '', who: ticket.status === cancelled ? owner : {} }
  }
  const look = statusObj.type === 'check' && isStillOpen(ticket) ? STEP_ARRAY[0] : statusObj
  const who = whoOf(stageRows(ticket)[roundsOf(ticket).indexOf(round)]!)
  return {
    title: titleOf(round),
    look,
    text: round.configRound?.order ? look.textContent : '',
    who: who.jobtitleId ? who : round.approver ? { ...who, name: round.approver.fullName } : owner,
  }
}

/** The status line as an approver reads it. */
export function approverStanding(ticket: OvertimeTicket): Standing {
  if (ticket.status === cancelled || !roundsOf(ticket).length) return ownStanding(ticket)
  const rows = createProcessArray(ticket)
  const marked = rows.find(row => row.isWaiting || row.processStatus === rejected)
  const row = marked ?? rows.at(-1)!
  const look = marked ? lookOf(marked) : STEP_ARRAY[isStillOpen(ticket) ? 0 : 2]
  return { title: row.titleRound, look, text: look.textContent, who: whoOf(row) }
}

type User = Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'>

/** Whether the user may approve, for where the service doesn't say. */
export function checkShowButtonApprove(ticket: Staged | undefined, user: User | null | undefined) {
  if (ticket?.status !== waiting || !user) return false
  const rounds = roundsOf(ticket)
  if (rounds.some(({ status, approver }) => status === waiting && isSameId(approver?.zeniId, user.zeniId))) return true
  const count = rounds.filter(({ status, approver }) => status === (approver ? rejected : waiting)).length
  const wanted = rounds.at(-1)?.configRound?.jobtitleId
  const positions = [user.mainPosition, ...(user.actingPositions ?? [])]
  return count === rounds.length - 1 && positions.some(position => isSameId(position?.jobtitleId, wanted))
}

/** The owner may edit or cancel until the first stage is decided, and again after a rejection. */
export function isChangeable(ticket: Staged) {
  const [first] = roundsOf(ticket)
  return !!first && ticket.status !== cancelled && (first.status === waiting || ticket.status === rejected)
}
