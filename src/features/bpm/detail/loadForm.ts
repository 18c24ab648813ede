import { dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraTavro } from '@/services/tavro'
import type { FormControl } from '@/services/tavro/control'
import { store } from '@/store'
import { isApiList } from '../controls/options/sources'
import { controlsOf } from '../engine/controls'
import { openForm } from '../engine/session'
import { sourceOf } from '../engine/urls'
import { ownRounds } from './rules'

const readFlow = (id: string) => dataIfAny(VelmoraTavro.getFlowDetail(id))

export async function loadForm(id: string, flowId?: string) {
  const colleague = store.getState().app.colleague!
  const asked = VelmoraTavro.getAllAPI()
  const known = flowId && readFlow(flowId)
  const [form, listed] = await Promise.all([VelmoraTavro.getFormDetail(id).then(dataOf), dataIfAny(asked)])
  // A form is read without its data sources, but not filled in: a price would not follow its item.
  const apis = ownRounds(form, colleague.zeniId).length ? dataOf(await asked) : listed
  // The flow tells who else may see every section, and which sources it was designed with beside the company's.
  const isOwn = (control: FormControl) => isApiList(control) && !sourceOf(control, apis)
  const needsFlow = !form.hasFormPermission || controlsOf(form).some(isOwn)
  const flow = needsFlow ? await (known || readFlow(form.flowId)) : undefined
  return { data: openForm({ form, flow, apis, colleague }) }
}
