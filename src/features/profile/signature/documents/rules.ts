import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import {
  type EActions,
  type EKeyRender,
  E_SignatureGenerateStatus as Status,
  E_SignatureEntityStatus as Step,
} from '@/services/hr/eSignatureCodes'
import type { SignatureDocument, SignatureOrder } from '@/services/hr/signatureDocument'
import type { KeyTab } from './feature'

export type KeyRender = keyof typeof EKeyRender
export type DocumentAction = keyof typeof EActions

/** Somebody may stand in the order twice: this is the step that waits for them now. */
export const turnOf = ({ listOrder }: SignatureDocument, zeniId?: number) =>
  listOrder?.find(({ user, status }) => isSameId(user?.zeniId, zeniId) && status === Step.Processing)

const stepOf = (document: SignatureDocument, zeniId?: number) =>
  turnOf(document, zeniId) ?? document.listOrder?.find(({ user }) => isSameId(user?.zeniId, zeniId))

export const rejectedStepOf = ({ listOrder }: SignatureDocument) =>
  listOrder?.find(({ status }) => status === Step.Rejected)

const bySent: Record<number, KeyRender> = {
  [Status.Processing]: 'waitingHandle',
  [Status.Rejected]: 'userReject',
  [Status.Closed]: 'terminate',
  [Status.Completed]: 'finish',
}
const byStep: Record<number, KeyRender> = {
  [Step.WaitProcessing]: 'waitingSign',
  [Step.Processing]: 'waitingSign',
  [Step.Rejected]: 'reject',
  [Step.Completed]: 'signed',
}

/** How a document shows in a list; nothing for a status that we don't know. */
export function convertKeyRenderItem(document: SignatureDocument, zeniId: number | undefined, keyTab: KeyTab) {
  if (keyTab === 'sent') return bySent[document.status || Status.Processing]
  const status = stepOf(document, zeniId)?.status || Step.WaitProcessing
  if (status !== Step.Closed) return byStep[status]
  return document.status === Status.Rejected || document.status === Status.Closed ? 'stopSign' : 'terminate'
}

export const isRunning = (sent: SignatureDocument) => convertKeyRenderItem(sent, undefined, 'sent') === 'waitingHandle'

/** A document in a list: its state, the step that it speaks of, and what can be done with it from there. */
export function displayOf(document: SignatureDocument, zeniId: number | undefined, keyTab: KeyTab) {
  const state = convertKeyRenderItem(document, zeniId, keyTab)
  const isStopped = state === 'stopSign' || state === 'terminate'
  const subject = keyTab === 'sent' || isStopped ? rejectedStepOf(document) : stepOf(document, zeniId)
  const isMyTurn = state === 'waitingSign' && subject?.status === Step.Processing
  const actions = [
    isMyTurn && ('reject' as const),
    (state === 'waitingHandle' || state === 'finish') && ('remove' as const),
    state === 'waitingHandle' && ('remind' as const),
    'download' as const,
  ].filter(action => action !== false)
  return { state, subject, isMyTurn, actions }
}

export const progressOf = ({ listOrder }: SignatureDocument) => ({
  signed: listOrder?.filter(({ status }) => status === Step.Completed).length ?? 0,
  all: listOrder?.length ?? 0,
})

/** The viewer reads PDF alone, which an updated file may be whatever the first one was. */
export const canBeShown = ({ file }: SignatureDocument) =>
  !file?.fileExt || /^\.?pdf$/i.test(file.fileExt) || /\.pdf($|[?#])/i.test(file.fileUrlUpdate || file.fileUrl || '')

const instantOf = (time?: string) => (time ? dayjs.utc(time).valueOf() : Number.MAX_SAFE_INTEGER)

/** The steps by their deadlines, the earliest first and those without one last. */
export function getListOrderByDate({ listOrder }: SignatureDocument) {
  const groups: { date?: string; listOrder: (SignatureOrder & { index: number })[] }[] = []
  const sorted = [...(listOrder ?? [])].sort((one, other) => instantOf(one.duration) - instantOf(other.duration))
  for (const [index, step] of sorted.entries()) {
    const last = groups.at(-1)
    if (last && instantOf(last.date) === instantOf(step.duration)) last.listOrder.push({ ...step, index })
    else groups.push({ date: step.duration, listOrder: [{ ...step, index }] })
  }
  return groups
}

/** The places of a step, in the order of reading. */
export const positionsOf = ({ locations }: SignatureDocument, step?: SignatureOrder) =>
  (locations ?? [])
    .filter(({ itemCodeUser }) => step && itemCodeUser === step.itemCode)
    .sort((one, other) => one.page - other.page || one.y - other.y)

export type InfoPiece = [words: string, kind: 'time' | 'name' | 'text', value?: string]

/** What follows the status: when, by whom and why. */
export function getExtendInfo(document: SignatureDocument, zeniId?: number): InfoPiece[] {
  const { status, completedDate, closedDate, creator, reason } = document
  const ended = (at?: string, name?: string, why?: string): InfoPiece[] => [
    [' vào', 'time', at],
    [' bởi', 'name', name],
    [' với lý do', 'text', why],
  ]
  if (status === Status.Completed) return [[' vào', 'time', completedDate]]
  if (status === Status.Closed) return ended(closedDate, creator?.fullName, reason)
  if (status !== Status.Processing && status !== Status.Rejected) return []
  const steps = document.listOrder ?? []
  const own = stepOf(document, zeniId)
  if (status === Status.Processing && own && own.status !== Step.Processing) {
    const waiting = steps.filter(
      step =>
        step.status === Step.Processing ||
        (step.status === Step.WaitProcessing && !isSameId(step.user?.zeniId, zeniId)),
    )
    return [
      [' bởi', 'name', 'tôi'],
      [' và', 'name', `${waiting.length} người khác`],
    ]
  }
  const rejected = rejectedStepOf(document)
  return rejected ? ended(rejected.rejectDate, rejected.user?.name, rejected.reason) : []
}
