import { useRef, useState } from 'react'
import { PanResponder, Platform, StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '../buttons/Pressable'
import { BarButton } from '../page/TopBar'
import { useOwnSwipe } from '../page/useOwnSwipe'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import { useToday } from './useToday'

type WeekStripProps = {
  days: string[]
  selected: string
  isMarked?: (day: string) => boolean
  onSelect: (day: string) => void
  /** A swipe or an arrow: -1 is the week before, 1 the next. */
  onTurn: (weeks: number) => void
}

const blue = '#2979FF'

/** Seven days side by side, with a dot under those that hold something: `<WeekStrip days={daysOfPage(day, 7)} … />`. */
export function WeekStrip({ days, selected, isMarked, onSelect, onTurn }: WeekStripProps) {
  useOwnSwipe()
  const today = useToday()
  const turn = useRef(onTurn)
  turn.current = onTurn
  const [swipe] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > Math.max(12, Math.abs(dy)),
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > 30) turn.current(dx < 0 ? 1 : -1)
      },
    }),
  )
  return (
    <View {...swipe.panHandlers} style={styles.strip}>
      <BarButton icon="chevron_left" size={32} aria-label="Tuần trước" onPress={() => onTurn(-1)} />
      {days.map(day => {
        const date = dayjs(day)
        const isSelected = day === selected
        const ink = isSelected ? colors.baseWhite : day === today ? colors.blue : undefined
        return (
          <Pressable
            key={day}
            reach={40}
            aria-label={date.format('dd D [tháng] M')}
            {...{ [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isSelected }}
            onPress={() => onSelect(day)}
            style={[styles.day, isSelected && styles.selected]}
          >
            <Text preset="App/Caption/12 - Regular" color={ink ?? colors.text.tertiary}>
              {date.format('dd')}
              {/* Parts it from the number for those who hear both, and takes no room. */}
              <Text style={styles.blank} text=" " />
            </Text>
            <Text preset="App/Heading/H3" color={ink} text={date.format('D')} />
            <View style={[styles.dot, isMarked?.(day) && { backgroundColor: isSelected ? '#ffffff' : blue }]} />
          </Pressable>
        )
      })}
      <BarButton icon="chevron_right" size={32} aria-label="Tuần sau" onPress={() => onTurn(1)} />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    ...commonStyle.rowCenter,
    paddingVertical: 8,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
    userSelect: 'none',
  },
  day: { flex: 1, alignItems: 'center', paddingVertical: 6, borderRadius: borderRadius.card },
  selected: { backgroundColor: colors.blue },
  blank: { fontSize: 1 },
  dot: { width: 6, height: 6, marginTop: 2, borderRadius: 3 },
})
