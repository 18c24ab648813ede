import { dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraTavro } from '@/services/tavro'
import { store } from '@/store'
import { openForm } from '../engine/session'
import { ownRounds } from './rules'

const readFlow = (id: string) => dataIfAny(VelmoraTavro.getFlowDetail(id))

export async function loadForm(id: string, flowId?: string) {
  const colleague = store.getState().app.colleague!
  const asked = VelmoraTavro.getAllAPI()
  const known = flowId && readFlow(flowId)
  const [form, listed] = await Promise.all([VelmoraTavro.getFormDetail(id).then(dataOf), dataIfAny(asked)])
  // A form is read without its data sources, but not filled in: a price would not follow its item.
  const apis = ownRounds(form, colleague.zeniId).length ? dataOf(await asked) : listed
  // The flow only tells who else may see every section.
  const flow = form.hasFormPermission ? undefined : await (known || readFlow(form.flowId))
  return { data: openForm({ form, flow, apis, colleague }) }
}
