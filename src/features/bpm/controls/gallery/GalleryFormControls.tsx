import { useRef } from 'react'
import type { ScrollViewInstance } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTavro } from '@/services/tavro'
import { store } from '@/store'
import { openForm, startForm } from '../../engine/session'
import { FormSections, type FormSectionsHandle } from '../FormSections'

/** The controls alone, in either variant. Nothing is sent. */
export default function GalleryFormControls({ route }: ScreenProps<'GalleryFormControls'>) {
  const { formId, flowId = 'event', onOpened } = route.params ?? {}
  const scrollRef = useRef<ScrollViewInstance>(null)
  const sections = useRef<FormSectionsHandle>(null)
  const load = useLoad(async () => {
    const given = { colleague: store.getState().app.colleague!, apis: dataOf(await VelmoraTavro.getAllAPI()) }
    const session = formId
      ? openForm({ ...given, form: dataOf(await VelmoraTavro.getFormDetail(formId)) })
      : startForm({ ...given, flow: dataOf(await VelmoraTavro.getFlowDetail(flowId)) })
    onOpened?.(session)
    return { data: session }
  }, [formId, flowId])
  const check = () => {
    const [first] = load.value?.validate() ?? []
    if (first) sections.current?.focusErrorControl(first)
  }
  return (
    <Screen
      title="Các trường của phiếu"
      scrolls
      scrollRef={scrollRef}
      footer={<Button text="Kiểm tra" onPress={check} />}
    >
      <LoadView load={load}>
        {session => <FormSections session={session} ref={sections} scrollRef={scrollRef} />}
      </LoadView>
    </Screen>
  )
}
