import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { lottie } from '@/kit/lottie'
import { Picture } from '@/kit/media/Picture'
import { Strip } from '@/kit/page/Strip'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { ForumThread } from '@/services/ic/thread'
import type { ChangeData } from '../shared/routes'
import { openTopic, TopicLines, type TopicProps } from '../shared/TopicRow'

type LivelyTopicsProps = { topics: ForumThread[]; isFirst: boolean; changeData: ChangeData }

export const LivelyTopics = memo(({ topics, isFirst, changeData }: LivelyTopicsProps) => {
  if (isFirst) {
    return (
      <View aria-busy style={[styles.cards, styles.waiting]}>
        <lottie.listNewItemLoad style={styles.card} />
        <lottie.listNewItemLoad style={styles.card} />
      </View>
    )
  }
  if (!topics.length) return null
  return (
    <>
      <Text role="heading" style={styles.title} text="Sôi động trong tuần" />
      <Strip contentContainerStyle={styles.cards}>
        {topics.map((item, index) => (
          <LivelyCard key={`${index}-${item.id}`} item={item} changeData={changeData} />
        ))}
      </Strip>
    </>
  )
})

const LivelyCard = memo(({ item, changeData }: TopicProps) => (
  <Pressable onPress={() => openTopic({ item, changeData })} style={styles.card}>
    {item.banner ? (
      <Picture from={[item.banner]} style={styles.picture} />
    ) : (
      <View style={[styles.picture, styles.noPicture]}>
        <Icon name="message_text_square" size={40} color={colors.blue40} />
      </View>
    )}
    <View style={styles.lines}>
      <TopicLines item={item} />
    </View>
  </Pressable>
))

const round = borderRadius.card
const styles = StyleSheet.create({
  title: { marginHorizontal: 15, marginTop: 8, fontSize: 20, lineHeight: 30, fontWeight: '600' },
  cards: { flexDirection: 'row', gap: 12, paddingHorizontal: 15, paddingVertical: 12 },
  // With the room of the title, so that the tabs stay where they are.
  waiting: { paddingTop: 50, overflow: 'hidden' },
  card: {
    width: settingApp.width * 0.8,
    minHeight: 260,
    borderRadius: round,
    backgroundColor: colors.baseWhite,
    ...settingApp.shadow,
  },
  picture: { height: 148, borderTopLeftRadius: round, borderTopRightRadius: round },
  noPicture: { ...commonStyle.center, backgroundColor: colors.blue10 },
  lines: { flexGrow: 1, justifyContent: 'space-between', padding: 12, gap: 2 },
})
