import { useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import type { useSelection } from '@/core/load/useSelection'
import { Pressable } from '@/kit/buttons/Pressable'
import { CheckBox } from '@/kit/fields/CheckBox'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'
import type { StaffEntry } from '@/services/ic/learning/report'

export const zeniIdOf = ({ student, studentId }: StaffEntry) => student?.zeniId ?? studentId

/** A card shrinks and fades as it leaves at the top. */
function leaving(scrolled: Animated.Value, place: number, pitch: number) {
  const fall = (within: number) =>
    scrolled.interpolate({
      inputRange: [pitch * place, pitch * (place + within)],
      outputRange: [1, 0],
      extrapolate: 'clamp',
    })
  return { opacity: fall(0.5), transform: [{ scale: fall(2) }] }
}

type StudentListsProps = { studentLists: StaffEntry[]; selection: ReturnType<typeof useSelection<Id>> }

export function StudentLists({ studentLists, selection }: StudentListsProps) {
  const [scrolled] = useState(() => new Animated.Value(0))
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrolled } } }], { useNativeDriver: Platform.OS !== 'web' }),
  )
  /** From one card to the next. All are equally high, so that each knows when it reaches the top. */
  const pitch = 96.8 * Math.max(1, useFontScale())
  const free = studentLists.filter(entry => !entry.classroomId).map(zeniIdOf)
  // Ticks that a search hides stay as they are.
  const tickAll = (isOn: boolean) =>
    selection.set(ids => [...ids.filter(id => !free.includes(id)), ...(isOn ? free : [])])
  return (
    <>
      <View style={styles.top}>
        <Text preset="App/Heading/H3" text="Danh sách nhân viên" />
        <CheckBox
          aria-label="Chọn tất cả"
          disabled={!free.length}
          active={free.length > 0 && free.every(selection.has)}
          onChange={tickAll}
        />
      </View>
      <Animated.FlatList
        data={studentLists}
        keyExtractor={({ studentId }, place) => `${studentId}-${place}`}
        initialNumToRender={8}
        scrollEventThrottle={16}
        onScroll={onScroll}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item, index }) => (
          <Animated.View style={[{ height: pitch }, leaving(scrolled, index, pitch)]}>
            <StaffCard
              entry={item}
              isTicked={selection.has(zeniIdOf(item))}
              onPress={() => selection.toggle(zeniIdOf(item))}
            />
          </Animated.View>
        )}
      />
    </>
  )
}

function StaffCard({ entry, isTicked, onPress }: { entry: StaffEntry; isTicked: boolean; onPress: () => void }) {
  const { fullName, zeniId, mainPosition } = entry.student ?? {}
  const person = (
    <>
      <Avatar size={30} fontSize={12} name={fullName} picture={zeniId ? getAvatarDefault(zeniId) : undefined} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} text={fullName} />
        <Text numberOfLines={1} style={styles.note} text={mainPosition?.departmentName} />
        <Text numberOfLines={1} style={styles.note} text={mainPosition?.jobtitleName} />
      </View>
    </>
  )
  return entry.classroomId ? (
    <View style={styles.card}>
      {person}
      <View style={styles.joined}>
        <Icon name="check" size={16} color="#1D7859" />
        <Text preset="App/Caption/12 - Semi Bold" color="#1D7859" text="Đã tham gia" />
      </View>
    </View>
  ) : (
    <Pressable
      role="checkbox"
      aria-checked={isTicked}
      onPress={onPress}
      style={[styles.card, isTicked && styles.ticked]}
    >
      {person}
      <ChoiceMark type="checkbox" isOn={isTicked} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.flexRowCenterBetween, minHeight: 52, paddingLeft: 16, paddingRight: 28 },
  card: {
    ...commonStyle.rowCenter,
    ...topShadow.sm,
    gap: 12,
    flex: 1,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 14,
    borderRadius: borderRadius.card,
    borderWidth: 1.5,
    borderColor: colors.baseWhite,
    backgroundColor: colors.baseWhite,
  },
  ticked: { borderColor: colors.blue },
  texts: { flex: 1 },
  note: { ...commonStyle.caption_12_Regular, color: colors.labels.tertiary },
  joined: { alignItems: 'center' },
})
