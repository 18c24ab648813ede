/*
 * Draws the top of a thread from whatever fields are known, so the same component serves the
 * waiting screen and the loaded page. A missing banner takes no room, while missing texts stay
 * blank. Pressing the author shows that person, provided the id is known.
 */
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Picture } from '@/kit/media/Picture'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'
import type { ForumThread } from '@/services/ic/thread'

/** Banner, group, title and author: what a list knows already, so it stands there while the rest comes. */
export function ThreadHead({ thread }: { thread: Partial<ForumThread> }) {
  const { banner, groupName, name, createdBy, createdByName, createdAt } = thread
  // Looks the author up only when the thread brings an id without a name. The hook itself has to
  // be called every time, so the condition sits in its argument.
  const userCreate = useColleague(createdByName ? undefined : createdBy)
  // Stays empty until the lookup answers, and then the name appears.
  const author = createdByName || userCreate?.fullName || ''
  // An empty date is drawn as a space, which keeps the height of its line.
  return (
    <>
      {!!banner && <Picture from={[banner]} fit="contain" style={styles.banner} />}
      <View style={styles.head}>
        <Text selectable preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} text={groupName ?? ''} />
        <Text selectable role="heading" level={1} preset="App/Heading/H2" text={name ?? ''} />
        <Pressable disabled={!createdBy} onPress={() => createdBy && showPerson(createdBy)} style={styles.author}>
          <Avatar size={36} picture={createdBy ? getAvatarDefault(createdBy) : undefined} name={author} />
          <View style={styles.words}>
            <Text preset="App/Body/14 - Semi Bold" text={author} />
            <Text
              preset="App/Caption/12 - Regular"
              color={colors.text.tertiary}
              text={formatDate(createdAt, 'DD/MM/YYYY') || ' '}
            />
          </View>
        </Pressable>
      </View>
    </>
  )
}

/**
 * The fixed ratio reserves the banner's room before the picture has loaded, so the text below does
 * not jump. `alignSelf` keeps the pressable area as wide as the author, not the whole row.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.background.secondary },
  head: { gap: 4, paddingHorizontal: 16, paddingTop: 12 },
  author: { ...commonStyle.rowCenter, alignSelf: 'flex-start', gap: 8, paddingVertical: 6 },
  words: { flexShrink: 1 },
})
