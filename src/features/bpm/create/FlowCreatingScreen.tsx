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
  const load = useLoad(() => loadCreating(flowId, draft?.id), [flowId, draft?.id])
  const units = useLoad(loadUnits, [])
  if (load.value?.session) return <FlowContent {...load.value} session={load.value.session} units={units} />
  return (
    <Screen title="Tạo phiếu" backIcon="x_close" isWhite>
      <LoadView load={load}>
        {({ flow, refusal }) => <StateView icon="lock" title={flow.title} text={refusal} />}
      </LoadView>
    </Screen>
  )
}
