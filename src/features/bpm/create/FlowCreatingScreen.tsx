/*
 * Loads a flow together with a new form or a draft, then shows the page for writing it or the
 * reason why it can't be written. `FlowContent` needs a session; while there is none, the plain
 * screen below covers loading, failure and refusal.
 */
import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import type { ScreenProps } from '@/navigation/routes'
import { FlowContent } from './FlowContent'
import { loadCreating, loadUnits } from './loading'

export default function FlowCreatingScreen({ route }: ScreenProps<'FlowCreatingScreen'>) {
  const { id = '', form: draft } = route.params
  const flowId = draft?.flowId ?? id
  /** The draft as a second device has saved it, in place of what was written here. */
  const [other, openOther] = useState<{ id: string }>()
  // `other` is a new object at each call, so opening the same id a second time still loads again.
  const load = useLoad(() => loadCreating(flowId, other?.id ?? draft?.id), [flowId, draft?.id, other])
  const units = useLoad(loadUnits, [])
  if (load.value?.session) {
    const { session } = load.value
    return (
      <FlowContent {...load.value} session={session} units={units} onOther={() => openOther({ id: session.form.id })} />
    )
  }
  return (
    <Screen title="Tạo phiếu" backIcon="x_close" isWhite>
      <LoadView load={load}>
        {({ flow, refusal }) => <StateView icon="lock" title={flow.title} text={refusal} />}
      </LoadView>
    </Screen>
  )
}
