import { use, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { useRenewal } from '@/core/load/useRenewal'
import { Refresh } from '@/kit/lists/Refresh'
import { EndSpace } from '@/kit/page/EndSpace'
import { IsTabInFront } from '@/kit/page/TabPages'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { VelmoraTask } from '@/services/tasks'
import type { OnDemandCount } from '@/services/tasks/servicePoints/checkList'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { ItemLoads } from '../shared/ItemLoad'
import { TopVotesCreator } from './TopVotesCreator'

const boxes: [title: string, period: keyof OnDemandCount][] = [
  ['Tất cả', 'all'],
  ['Tháng này', 'month'],
  ['Tuần này', 'week'],
  ['Hôm nay', 'toDay'],
]

/** How much the user has graded without being told to, and who has most. Stores and employees count alike. */
export function ReportIssues({ endSpace }: { endSpace: number }) {
  const counts = useLoad(VelmoraTask.getOnDemandByCreator, [])
  const [period, setPeriod] = useState(1)
  const ranking = useLoad(() => VelmoraTask.getTopVotesCreator(period), [period])
  const [isRefreshing, setIsRefreshing] = useState(false)
  const reload = () => Promise.all([counts.reload(), ranking.reload()])
  const refresh = async () => {
    setIsRefreshing(true)
    await reload()
    setIsRefreshing(false)
  }
  useSignal(actions.task.goBackDetailAcceptPoint, ({ id }) => id && reload())
  // It loads with the other tabs, and is drawn from the first look at it.
  const isInFront = use(IsTabInFront)
  const wasSeen = useRef(false)
  wasSeen.current ||= isInFront
  // Until then nothing stands there that could see to it.
  useRenewal(wasSeen.current ? undefined : reload)
  if (!wasSeen.current) return null
  return (
    <LoadView load={{ ...counts, reload: async () => void (await reload()) }} waiting={<ItemLoads />}>
      {found => (
        <ScrollView
          refreshControl={<Refresh refreshing={isRefreshing} onRefresh={refresh} />}
          contentContainerStyle={[styles.page, { paddingBottom: 16 + endSpace }]}
        >
          <Text role="heading" preset="App/Heading/H3" text="Số phiếu đã chấm của bạn" />
          <View style={styles.boxes}>
            {boxes.map(([title, name]) => (
              <View key={name} style={styles.box}>
                <Text color={colors.text.tertiary} text={title} />
                <Text preset="App/Heading/H1" style={commonStyle.evenDigits} text={String(found[name] || 0)} />
              </View>
            ))}
          </View>
          <TopVotesCreator ranking={ranking} period={period} onPeriod={setPeriod} />
          <EndSpace />
        </ScrollView>
      )}
    </LoadView>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginBottom: 12 },
  box: {
    flexGrow: 1,
    width: '40%',
    gap: 4,
    padding: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
})
