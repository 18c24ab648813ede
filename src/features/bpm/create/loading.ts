import { onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataOf, isLost, isRefused, ServiceFailure } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTavro } from '@/services/tavro'
import type { BpmForm } from '@/services/tavro/form'
import { boundActions, store } from '@/store'
import { controlsOf, isSubmitted } from '../engine/controls'
import { startForm } from '../engine/session'
import { obstacleOf, refusalOf, unitsOf } from './rules'

/** Asks once for each person and company; after a failure or an empty list, again the next time. */
function kept<Data>(ask: () => Promise<ApiResult<{ data: Data }>>) {
  let known: { data?: Data } = {}
  onPersonChange(() => {
    known = {}
  })
  return async () => {
    const mine = known
    const data = mine.data ?? dataOf(await ask())
    if (!Array.isArray(data) || data.length) mine.data = data
    return { data }
  }
}

const loadSetting = kept(() => VelmoraTavro.getSetting())
const loadApis = kept(() => VelmoraTavro.getAllAPI())

/** The units that the user may propose a form from. */
export const loadUnits = kept(async () => {
  const own = unitsOf(store.getState().app.colleague!)
  const found = own.length ? dataOf(await VelmoraHr.getDepartmentByIds(own.map(unit => unit.departmentId))) : []
  return { data: own.filter(unit => found.some(({ id, status }) => isSameId(id, unit.departmentId) && status !== 0)) }
})

/** As `dataOf`, with a text of our own where the service gives no reason. */
export function dataOr<Data>(text: string, result: ApiResult<{ data: Data }>) {
  if (result && !result.message && (result.error || !result.data)) throw new ServiceFailure(text)
  return dataOf(result)
}

/** A form opens without what the service keeps back. Without a connection it would open with lists that never load. */
const unlessLost = <Data>(asked: Promise<{ data: Data }>) =>
  asked.then(
    ({ data }) => data,
    caught => {
      if (isLost(caught)) throw caught
      return undefined
    },
  )

export const tellDrafts = () => boundActions.tavro.setReload(true, 'formDraftList')

/** Deleted from another device, for example. */
function tellOfMissing(caught: unknown): never {
  if (isRefused(caught)) tellDrafts()
  throw caught
}

/** Sent from another device, or with an answer that got lost. */
export function refusalOfSent(draft: BpmForm) {
  if (!isSubmitted(draft)) return undefined
  tellDrafts()
  return 'Bản nháp này đã được gửi.'
}

/** A new form of the flow, or the draft. Whatever can't be written gives its reason instead. */
export async function loadCreating(flowId: string, draftId?: string) {
  const [flow, draft, systemSetting, apis] = await Promise.all([
    VelmoraTavro.getFlowDetail(flowId, { is_create: true }).then(dataOf),
    draftId
      ? VelmoraTavro.getFormDetail(draftId)
          .then(result => dataOr('Đã có lỗi xảy ra.', result))
          .catch(tellOfMissing)
      : undefined,
    unlessLost(loadSetting()),
    unlessLost(loadApis()),
  ])
  const refusal = draft ? refusalOfSent(draft) : refusalOf(flow)
  const colleague = store.getState().app.colleague!
  const session = refusal ? undefined : startForm({ flow, draft, systemSetting, apis, colleague })
  const obstacle = session && draft ? obstacleOf(flow, draft) : undefined
  // Nobody should type into what can't be sent.
  if (session && obstacle) for (const control of controlsOf(session.form)) control.isReadOnly = true
  return { data: { flow, session, refusal, obstacle } }
}
