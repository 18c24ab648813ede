/*
 * Shows forum topics as rows of a list and opens a topic's thread when its row is pressed. The
 * list's `changeData` travels with the topic, so the open thread can report back, and `withReport`
 * turns that report into a new array for the list. It copies the reported topic but keeps the
 * other objects as they were: the memoised row of the first draws again while the others can rest.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { timeSince } from '@/core/time/timeAgo'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import type { ForumThread } from '@/services/ic/thread'
import type { ChangeData } from './routes'

/** A list of topics after one of them has reported back. */
export const withReport = (topics: ForumThread[], reported: ForumThread, action?: string) =>
  action === 'delete'
    ? topics.filter(({ id }) => !isSameId(id, reported.id))
    : topics.map(topic => (isSameId(topic.id, reported.id) ? { ...reported } : topic))

export type TopicProps = { item: ForumThread; changeData: ChangeData }

/**
 * The topic goes along whole, not just its id: the thread's screen draws its head from it while
 * the rest loads.
 */
export const openTopic = ({ item, changeData }: TopicProps) =>
  openPlace({ route: 'DetailDiscuss', params: { dataItem: item, changeData } })

/** Group, title, author and age. */
export function TopicLines({ item: { groupName, name, isReaded, createdByName, createdAt } }: { item: ForumThread }) {
  // An empty age is left out below together with its "trước", and so is a missing author, so no
  // bullet stands alone.
  const age = timeSince(createdAt)
  return (
    <>
      {!!groupName && <Text numberOfLines={1} style={styles.group} text={groupName} />}
      <View style={styles.titleLine}>
        <Text numberOfLines={2} style={styles.title} text={name || ' '} />
        {!isReaded && <View role="img" aria-label="Chưa đọc" style={styles.unread} />}
      </View>
      <Text
        numberOfLines={1}
        style={styles.author}
        text={[createdByName, age && `${age} trước`].filter(Boolean).join('  •  ')}
      />
    </>
  )
}

/** A topic in a list. Keep `changeData` the same between drawings, and the row rests. */
export const TopicRow = memo(({ isInGroup, ...props }: TopicProps & { isInGroup?: boolean }) => (
  <Pressable onPress={() => openTopic(props)} style={styles.row}>
    <TopicLines item={isInGroup ? { ...props.item, groupName: undefined } : props.item} />
  </Pressable>
))

/**
 * `flexShrink` makes a long title wrap instead of pushing the unread dot out of the row.
 */
const styles = StyleSheet.create({
  row: {
    gap: 2,
    marginHorizontal: 15,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  group: { ...commonStyle.caption_12_Emphasized, color: colors.text.tertiary },
  titleLine: { flexDirection: 'row', gap: 8 },
  title: { ...commonStyle.heading_H3, flexShrink: 1 },
  unread: { width: 8, height: 8, marginTop: 8, borderRadius: 4, backgroundColor: settingApp.redLigth },
  author: { ...commonStyle.caption_12_Regular, color: colors.text.tertiary },
})
