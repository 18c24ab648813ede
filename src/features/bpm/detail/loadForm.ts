import { allOf, dataIfAny } from '@/core/load/result'
import { VelmoraTavro } from '@/services/tavro'
import { store } from '@/store'
import { openForm } from '../engine/session'

export async function loadForm(id: string) {
  const { form, apis } = (await allOf({ form: VelmoraTavro.getFormDetail(id), apis: VelmoraTavro.getAllAPI() })).data
  // The flow only tells who else may see every section.
  const flow = form.hasFormPermission ? undefined : await dataIfAny(VelmoraTavro.getFlowDetail(form.flowId))
  return { data: openForm({ form, flow, apis, colleague: store.getState().app.colleague! }) }
}
