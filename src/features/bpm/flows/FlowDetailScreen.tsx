/*
 * Shows one flow on two pages, its facts and its steps, with a button that starts a form. The
 * route brings an id and perhaps a title; the title can stand in the bar while the full flow is
 * loaded by id. The tab number is shared by the bar, the swipe and the choice of page, and both
 * pages draw from the same load.
 */
import { useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { failureTexts, ServiceFailure } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { LoadView } from '@/kit/states/LoadView'
import { usePageSwipe } from '@/kit/timeGrid/usePageSwipe'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTavro } from '@/services/tavro'
import { FlowInfo } from './FlowInfo'
import { FlowProcess } from './FlowProcess'

/**
 * The key is the position, so 0 picks the facts and 1 the steps where the page is chosen.
 */
const tabs = ['Thông tin', 'Quy trình xử lý'].map((title, key) => ({ key, title }))

export default function FlowDetailScreen({ route }: ScreenProps<'FlowDetailScreen'>) {
  const { id = '', title } = route.params?.flow ?? {}
  const detail = useLoad(async () => {
    // Without an id there is nothing to ask for, so the load fails here before a request is made.
    if (!id) throw new ServiceFailure(failureTexts.usual)
    return VelmoraTavro.getFlowDetail(id)
  }, [id])
  const [tab, setTab] = useState(0)
  // The ends are written for two tabs: another one needs a new isLast and a new choice of page.
  const swipe = usePageSwipe({ page: tab, isFirst: tab === 0, isLast: tab === 1, onTurn: by => setTab(tab + by) })
  return (
    <Screen
      title={title ?? detail.value?.title ?? ''}
      tools={<SegmentedBar tabs={tabs} value={tab} onChange={setTab} style={styles.tabs} />}
      footer={<Button text="Tạo phiếu" onPress={() => open('FlowCreatingScreen', { id: detail.value?.id ?? id })} />}
      isWhite={!detail.value}
      scrolls
    >
      <Animated.View {...swipe.handlers} style={[styles.page, swipe.slide]}>
        <LoadView load={detail}>{flow => (tab ? <FlowProcess flow={flow} /> : <FlowInfo flow={flow} />)}</LoadView>
      </Animated.View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginVertical: 12 },
  page: { flexGrow: 1 },
})
