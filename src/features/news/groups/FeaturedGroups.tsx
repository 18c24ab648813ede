import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { lottie } from '@/kit/lottie'
import { Strip } from '@/kit/page/Strip'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ForumGroup } from '@/services/ic/group'
import { GroupPicture } from '../shared/groupVocabulary'
import { Counts, Privacy } from './GroupParts'

export const FeaturedGroups = memo(({ groups, isFirst }: { groups?: ForumGroup[]; isFirst: boolean }) => {
  if (!isFirst && !groups?.length) return null
  return (
    <>
      <Text role="heading" style={styles.title} text="Nhóm nổi bật" />
      {isFirst ? (
        <View aria-busy style={[styles.cards, styles.waiting]}>
          <lottie.listNewItemLoad style={styles.card} />
          <lottie.listNewItemLoad style={styles.card} />
        </View>
      ) : (
        <Strip contentContainerStyle={styles.cards}>
          {groups?.map(group => (
            <Pressable
              key={group.id}
              onPress={() => open('DetailGroups', { data: group })}
              style={[styles.card, styles.content]}
            >
              <GroupPicture group={group} size={70} />
              <View style={styles.texts}>
                <Privacy group={group} />
                <Text numberOfLines={2} color={colors.text.secondary}>
                  <Text preset="App/Body/14 - Semi Bold" text={group.name || 'Đang lấy được dữ liệu...'} />
                  {group.description ? ` - ${group.description}` : ''}
                </Text>
              </View>
              <Counts group={group} />
            </Pressable>
          ))}
        </Strip>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  title: { marginHorizontal: 15, fontSize: 20, lineHeight: 30, fontWeight: '600' },
  cards: { flexDirection: 'row', gap: 12, paddingHorizontal: 15, paddingVertical: 12 },
  waiting: { overflow: 'hidden' },
  card: {
    width: settingApp.width * 0.6,
    minHeight: 210,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
    ...settingApp.shadow,
  },
  content: { padding: 16, gap: 8 },
  texts: { flexGrow: 1, gap: 2, marginTop: 4 },
})
