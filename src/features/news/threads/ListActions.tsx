/*
 * Shows who reacted as a strip of avatars that opens the full list when pressed, and draws nothing
 * when nobody did. The avatars keep the order in which the users come.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { Reacted } from '@/record/comments/core/reactions'
import { getAvatar } from '@/services/avatars'
import { ReactionList } from '../comments/components/ReactionList'

/**
 * With 8 users, six avatars are followed by "+2"; with exactly 6 there is no counter.
 */
const most = 6
/**
 * One slot more than `most` leaves room for the counter. A width of 415 gives (415 - 65) / 7 = 50
 * a slot, thus circles of 45 with gaps of 5. It is worked out once, when the module loads, and
 * does not follow a later change of width.
 */
const slot = (dimensions.width - 65) / (most + 1)
const size = slot - 5

/** The first of those who reacted; a press lists them all. */
export function ListActions({ data: { action_users: users } }: { data: Reacted }) {
  // Stays above the early return: hooks must run in the same order in every drawing, also when the
  // list is empty.
  const [isOpen, setIsOpen] = useState(false)
  if (!users.length) return null
  return (
    <>
      <Pressable onPress={() => setIsOpen(true)} style={styles.strip}>
        <Text preset="App/Body/14 - Semi Bold" text="Người bày tỏ cảm xúc" />
        <View style={styles.slots}>
          {users.slice(0, most).map(({ id, name }) => (
            <Avatar key={id} name={name} picture={getAvatar(id)} size={size} fontSize={14} />
          ))}
          {users.length > most && (
            <View style={styles.more}>
              <Text preset="App/Body/14 - Semi Bold" color={settingApp.blueSky} text={`+${users.length - most}`} />
            </View>
          )}
        </View>
      </Pressable>
      <ReactionList isOpen={isOpen} onClose={() => setIsOpen(false)} users={users} />
    </>
  )
}

const styles = StyleSheet.create({
  strip: {
    gap: 8,
    marginBottom: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.separator.opaque,
  },
  slots: { flexDirection: 'row', gap: slot - size },
  more: { ...commonStyle.center, width: size, height: size, borderRadius: size / 2, backgroundColor: colors.blue10 },
})
