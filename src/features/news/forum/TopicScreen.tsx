import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { idOf, withoutRepeats } from '@/kit/lists/PagedList'
import { RowList } from '@/kit/lists/RowList'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { sayNotLoaded } from '@/kit/messages/shownToast'
import { Screen } from '@/kit/page/Screen'
import { scale } from '@/kit/scale'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraIc } from '@/services/ic'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { forumBody } from '../shared/forumBody'
import { PillTabs } from '../shared/PillTabs'
import type { ChangeData } from '../shared/routes'
import { TopicRow, withReport } from '../shared/TopicRow'
import { LivelyTopics } from './LivelyTopics'
import { topicFilters, useTopics } from './useTopics'

const kinds = [
  { key: 'cares', title: 'Quan tâm' },
  { key: 'discovery', title: 'Khám phá' },
] as const

/** The week's lively topics over those of the reader's groups, or of the other groups. All of it scrolls as one. */
export function TopicScreen({ isInFront }: { isInFront: boolean }) {
  const lively = usePagedList(async () => {
    const listData = dataOf(await VelmoraIc.GetListInteresting(await forumBody())).listData ?? []
    return { data: { data: listData, totalCount: listData.length } }
  }, [])
  const lists = { cares: useTopics('cares'), discovery: useTopics('discovery') }
  const all = [lively, lists.cares, lists.discovery]
  const [kind, setKind] = useState<keyof typeof lists>('cares')
  const [isChoosing, setIsChoosing] = useState(false)
  const list = lists[kind]
  const { rows, failure } = list

  // A topic may stand among the lively ones and in a list.
  const [changeData] = useState<ChangeData>(
    (): ChangeData => (topic, action) => {
      for (const { setRows } of all) setRows(topics => withReport(topics, topic, action))
    },
  )
  const reload = () => Promise.all(all.map(one => one.reload()))
  const update = () => Promise.all(all.map(one => one.update()))
  useSignal(actions.discuss.loadTopicList, update)
  // Meanwhile the reader may have joined, left or deleted a group.
  const wasBehind = useRef(false)
  useEffect(() => {
    if (isInFront && wasBehind.current) update()
    wasBehind.current = !isInFront
  }, [isInFront])
  useEffect(() => {
    if (failure && rows.length) sayNotLoaded(failure.message)
  }, [failure])

  return (
    <Screen title="Diễn đàn" isWhite>
      <RowList
        rows={withoutRepeats(rows, idOf)}
        keyOf={idOf}
        firstCount={5}
        renderRow={item => <TopicRow item={item} changeData={changeData} />}
        header={
          <View>
            <LivelyTopics topics={lively.rows} isFirst={lively.isLoading} changeData={changeData} />
            <PillTabs tabs={kinds} value={kind} onChange={setKind} width={scale(113)} />
            {!list.isLoading && (
              <Pressable onPress={() => setIsChoosing(true)} style={styles.filter}>
                <Text color={colors.blue} text={list.filter.name} />
                <Icon name="chevron_down" size={14} color={colors.blue} />
              </Pressable>
            )}
          </View>
        }
        footer={
          list.isLoading ? (
            <RowPlaceholders count={5} />
          ) : rows.length || list.hasMore ? (
            <More {...list} />
          ) : (
            <StateView
              failure={failure}
              onRetry={reload}
              {...(!failure && { title: 'Không có chủ đề nào', icon: 'message_text_square' })}
            />
          )
        }
        isRefreshing={list.isRefreshing}
        onRefresh={reload}
      />
      <ChoiceSheet
        title="Hiển thị"
        isOpen={isChoosing}
        onClose={() => setIsChoosing(false)}
        items={topicFilters}
        chosen={list.filter}
        onChoose={list.setFilter}
      />
    </Screen>
  )
}

const More = ({ hasMore, isLoadingMore, loadMore }: ReturnType<typeof useTopics>) => (
  <View style={styles.end}>
    {isLoadingMore && <ActivityIndicator aria-label="Đang tải thêm" color={colors.blue} />}
    {hasMore && !isLoadingMore && (
      <Pressable onPress={loadMore} style={styles.more}>
        <Text color={colors.blue} text="Xem thêm" />
      </Pressable>
    )}
  </View>
)

const styles = StyleSheet.create({
  filter: { ...commonStyle.flexRowCenter, alignSelf: 'center', gap: 4, minHeight: 30, paddingHorizontal: 16 },
  end: { ...commonStyle.center, height: 60 },
  more: { ...commonStyle.center, minHeight: 44, paddingHorizontal: 24 },
})
