import type { Dayjs } from 'dayjs'
import { useState } from 'react'
import { Animated, Platform, StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { BarButton } from '../page/TopBar'
import { Text } from '../text/Text'
import { usePageSwipe } from '../timeGrid/usePageSwipe'
import { colors, commonStyle } from '../tokens'
import { type DayLook, MonthGrid } from './MonthGrid'
import { useToday } from './useToday'
import type { WheelLook } from './Wheel'
import { WheelCalendar } from './WheelCalendar'

const { labels } = colors

type DayState = 'default' | 'current' | 'selected' | 'current-selected' | 'disabled'

export type DayLooks = Record<DayState, DayLook>

const usualLooks: DayLooks = {
  default: { text: { color: labels.primary } },
  current: { text: { color: colors.blue } },
  selected: { box: { backgroundColor: colors.blue10 }, text: { color: labels.accent, fontWeight: '600' } },
  'current-selected': { box: { backgroundColor: colors.blue70 }, text: { color: labels.white, fontWeight: '500' } },
  disabled: { box: { opacity: 0.5 }, text: { color: labels.disabled } },
}

/**
 * On phones a touch on a closed day would go to the sheet around the calendar, and the calendar would never hear of the
 * swipe that follows.
 */
const touched = Platform.OS !== 'web' && { onStartShouldSetResponder: () => true }

type CalendarProps = {
  /** All days are texts "YYYY-MM-DD". */
  selectedDay?: string
  /** A day of the month to begin with. */
  initialMonth?: string
  onChange?: (day: string) => void
  disableChangeMonth?: boolean
  /** Days that begin before this moment can't be chosen. */
  minDate?: string
  maxDate?: string
  looks?: DayLooks
  wheels?: WheelLook
}

/** A month in which one day is chosen. A swipe turns to the next month, a press on its name to any. */
export function Calendar({
  selectedDay,
  initialMonth,
  onChange,
  disableChangeMonth,
  minDate,
  maxDate,
  looks = usualLooks,
  wheels,
}: CalendarProps) {
  const [month, setMonth] = useState(() => {
    const given = dayjs(initialMonth || selectedDay || undefined)
    const start = given.isValid() ? given : dayjs()
    if (minDate && start.isBefore(minDate)) return dayjs(minDate)
    return maxDate && start.isAfter(maxDate) ? dayjs(maxDate) : start
  })
  const [isChoosingMonth, setIsChoosingMonth] = useState(false)

  const { handlers, slide, isHeld } = usePageSwipe({
    page: month.format('YYYY-MM'),
    isFirst: disableChangeMonth,
    isLast: disableChangeMonth,
    onTurn: by => setMonth(old => old.add(by, 'month')),
  })

  const today = useToday()
  const lookOf = (day: Dayjs): DayLook => {
    if ((minDate && day.isBefore(minDate)) || (maxDate && day.isAfter(maxDate))) {
      return { ...looks.disabled, disabled: true }
    }
    const text = day.format('YYYY-MM-DD')
    const [isToday, isChosen] = [text === today, text === selectedDay]
    return {
      ...looks[isChosen ? (isToday ? 'current-selected' : 'selected') : isToday ? 'current' : 'default'],
      isChosen,
    }
  }

  return (
    <View style={styles.calendar}>
      <View style={styles.header}>
        <Pressable
          aria-expanded={isChoosingMonth}
          disabled={disableChangeMonth}
          onPress={() => setIsChoosingMonth(!isChoosingMonth)}
          style={styles.month}
        >
          <Text preset="App/Heading/H3" text={month.format('[Tháng] M, YYYY')} />
          {!disableChangeMonth && (
            <Icon name={isChoosingMonth ? 'chevron_up' : 'chevron_down'} size={20} color={labels.accent} />
          )}
        </Pressable>
        {!disableChangeMonth && !isChoosingMonth && (
          <View style={commonStyle.rowCenter}>
            <BarButton
              icon="chevron_left"
              aria-label="Tháng trước"
              onPress={() => setMonth(old => old.add(-1, 'month'))}
            />
            <BarButton
              icon="chevron_right"
              aria-label="Tháng sau"
              onPress={() => setMonth(old => old.add(1, 'month'))}
            />
          </View>
        )}
      </View>
      {isChoosingMonth ? (
        <WheelCalendar
          isHideDay
          look={wheels}
          value={month.format('DD/MM/YYYY')}
          onChange={value => setMonth(dayjs(value.split('/').reverse().join('-')))}
        />
      ) : (
        <View {...handlers} style={styles.days}>
          <Animated.View {...touched} style={[slide, isHeld && styles.held]}>
            <MonthGrid month={month} lookOf={lookOf} onPress={day => onChange?.(day)} />
          </Animated.View>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  calendar: { backgroundColor: colors.background.primary, paddingVertical: 4 },
  header: { ...commonStyle.flexRowCenterBetween, minHeight: 48, paddingLeft: 16 },
  month: { ...commonStyle.rowCenter, gap: 4, paddingVertical: 12 },
  days: { paddingHorizontal: 8, overflow: 'hidden', userSelect: 'none' },
  held: { pointerEvents: 'none' },
})
