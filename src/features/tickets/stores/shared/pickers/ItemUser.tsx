/*
 * Draws one row of a radio group for a person: the name, then up to two caption lines, with an
 * avatar unless the row is brief. It keeps no state: the parent says through `isChosen` whether
 * the row is marked, and a press hands the whole item back through `checkUser`. A chosen row
 * changes its background and its text colours together, so altering one alone can make the text
 * unreadable.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { type Candidate, infoOf } from '../records'

type ItemUserProps = {
  item: Candidate
  isChosen: boolean
  /** Name and job title only. */
  isBrief?: boolean
  checkUser: (item: Candidate) => void
}

/** Somebody who can be given a ticket. */
export function ItemUser({ item, isChosen, isBrief, checkUser }: ItemUserProps) {
  const { zeniId, fullName = '', jobtitleName } = item
  // User id "E7" with the title "Cook" gives "E7 - Cook". `userId` steps in only when `user_Hr_Id`
  // is null or undefined, not when it is empty. A missing title or description is dropped by
  // `filter(Boolean)` below, so it leaves no blank line.
  const lines = isBrief
    ? [jobtitleName]
    : [`${item.user_Hr_Id ?? item.userId ?? ''} - ${jobtitleName ?? ''}`, infoOf(item, 'Description')]
  return (
    <Pressable
      role="radio"
      aria-checked={isChosen}
      onPress={() => checkUser(item)}
      style={[styles.row, isChosen && styles.chosen]}
    >
      {!isBrief && <Avatar size={24} name={fullName || 'AB'} picture={getAvatarDefault(zeniId)} />}
      <View style={styles.texts}>
        <Text preset="App/Body/16 - Regular" color={isChosen ? colors.baseWhite : undefined} text={fullName} />
        {lines.filter(Boolean).map(line => (
          <Text
            key={line}
            preset="App/Caption/12 - Regular"
            color={isChosen ? colors.baseWhite : colors.text.tertiary}
            text={line}
          />
        ))}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    minHeight: 80,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  chosen: { backgroundColor: settingApp.blueSky },
  texts: { flex: 1, gap: 2 },
})
