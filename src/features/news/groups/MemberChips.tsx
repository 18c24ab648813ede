import type { Dispatch, SetStateAction } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { NoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useAppState } from '@/store'
import { type GroupMemberEntry, isEmployee, keyOf, shownName, without } from './members'

type MemberChipsProps = { members: GroupMemberEntry[]; onChange: Dispatch<SetStateAction<GroupMemberEntry[]>> }

/** The chosen people in two columns, in a box that scrolls. */
export function MemberChips({ members, onChange }: MemberChipsProps) {
  const ownId = useAppState(state => state.app.colleague?.zeniId)
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      style={styles.box}
      contentContainerStyle={styles.chips}
    >
      {members.map(entry => {
        const name = (!isEmployee(entry) && entry.subName) || shownName(entry, ownId)
        return (
          <View key={keyOf(entry)} style={styles.chip}>
            <NoSecondTap />
            <Text numberOfLines={1} ellipsizeMode="head" style={styles.name} text={name} />
            <Icon
              name="x_close"
              size={23}
              color={colors.text.accent}
              aria-label={`Bỏ ${name}`}
              onPress={() => onChange(old => without(old, entry))}
            />
          </View>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  box: { maxHeight: 100, flexGrow: 0 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 6 },
  chip: {
    ...commonStyle.rowCenter,
    width: '49%',
    minHeight: 34,
    gap: 4,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: 8,
    backgroundColor: colors.blue10,
  },
  name: {
    ...commonStyle.caption_12_Regular,
    flex: 1,
    color: colors.text.accent,
    // People are called by their last word. A browser cuts only at the end of a line, so there it runs the other way.
    ...(Platform.OS === 'web' && { writingDirection: 'rtl', textAlign: 'left' }),
  },
})
