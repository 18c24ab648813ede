import { dataIfAny, dataOf, isLost } from '@/core/load/result'
import { VelmoraTavro } from '@/services/tavro'
import type { FormControl } from '@/services/tavro/control'
import { store } from '@/store'
import { isApiList } from '../controls/options/sources'
import { controlsOf } from '../engine/controls'
import { openForm } from '../engine/session'
import { sourceOf } from '../engine/urls'

const readFlow = (id: string) => dataIfAny(VelmoraTavro.getFlowDetail(id))

export async function loadForm(id: string, flowId?: string) {
  const colleague = store.getState().app.colleague!
  const asked = VelmoraTavro.getAllAPI()
  const known = flowId && readFlow(flowId)
  const [form, listed] = await Promise.all([VelmoraTavro.getFormDetail(id).then(dataOf), dataIfAny(asked)])
  // The flow tells who else may see every section, and which sources it was designed with beside the company's.
  const isOwn = (control: FormControl) => isApiList(control) && !sourceOf(control, listed)
  const needsFlow = !form.hasFormPermission || controlsOf(form).some(isOwn)
  const flow = needsFlow ? await (known || readFlow(form.flowId)) : undefined
  const session = openForm({ form, flow, apis: listed, colleague })
  // Without a connection nobody fills in what follows a source: a price would stay behind its item.
  const isFollowing = (control: FormControl) =>
    isApiList(control) && !sourceOf(control, session.apis) && session.cell(control.id).isEditable
  if (!listed && controlsOf(session.form).some(isFollowing)) {
    await asked.then(dataOf).catch(caught => {
      if (isLost(caught)) throw caught
    })
  }
  return { data: session }
}
