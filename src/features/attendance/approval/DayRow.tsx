import { type ReactNode, useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { onCompanyClock } from '@/core/time/formatTime'
import { settupWeekDay } from '@/core/time/shiftHours'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Strip } from '@/kit/page/Strip'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ShiftGroup } from '@/services/hr/attendance/approval'
import { checkStatusShift, type DayGroup } from './dayGroups'

/** One day of the approval list, which folds open to its shifts. */
export function DayRow({ day, isOpen, onToggle }: { day: DayGroup; isOpen: boolean; onToggle: () => void }) {
  const { checkin, fullDate, shiftList } = day
  const weekday = settupWeekDay(onCompanyClock(fullDate).day())
  const goList = (data: ShiftGroup) =>
    open('WorkList', { data, name: data.name, fullDateString: `${weekday}, ${checkin}`, checkin })
  return (
    <View style={styles.day}>
      <Pressable aria-expanded={isOpen} onPress={onToggle} style={[styles.header, !isOpen && styles.closed]}>
        <View style={styles.grows}>
          <Text preset="App/Body/16 - Regular" style={styles.medium} text={weekday} />
          <Text color={colors.text.secondary} style={commonStyle.evenDigits} text={checkin} />
        </View>
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.secondary}
          text={`Đã duyệt ${shiftList.filter(checkStatusShift).length}/${shiftList.length} ca`}
        />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={22} color={colors.labels.tertiary} />
      </Pressable>
      <Fold isOpen={isOpen}>
        <Strip contentContainerStyle={styles.cards}>
          {shiftList.map(group => (
            <ShiftCard key={group.name} group={group} onPress={() => goList(group)} />
          ))}
        </Strip>
      </Fold>
    </View>
  )
}

function Fold({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const [share] = useState(() => new Animated.Value(Number(isOpen)))
  const [wasOpen, setWasOpen] = useState(isOpen)
  const [height, setHeight] = useState(cardHeight)
  useEffect(() => {
    if (isOpen) setWasOpen(true)
    else if (!wasOpen) return
    const motion = Animated.timing(share, { toValue: Number(isOpen), duration: 300, useNativeDriver: false })
    motion.start(({ finished }) => finished && setWasOpen(isOpen))
    return motion.stop
  }, [isOpen])
  if (!isOpen && !wasOpen) return null
  return (
    <Animated.View style={[styles.fold, { height: Animated.multiply(share, height) }]}>
      <View style={styles.folded} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  )
}

function ShiftCard({ group, onPress }: { group: ShiftGroup; onPress: () => void }) {
  const isHandled = checkStatusShift(group)
  const frame = group.timeframes?.[0]
  return (
    <Pressable onPress={onPress} style={[styles.card, isHandled && styles.handled]}>
      <View style={styles.line}>
        <Text
          preset="App/Body/16 - Regular"
          numberOfLines={1}
          color={isHandled ? '#1D7859' : undefined}
          style={[styles.grows, styles.medium]}
          text={group.name}
        />
        {isHandled && (
          <Labelled aria-label="Đã duyệt xong">
            <Svg_v2.icon_check_green />
          </Labelled>
        )}
      </View>
      <Fact icon="clock" text={frame?.checkInTime ? `${frame.checkInTime} - ${frame.checkOutTime}` : '--/--/--'} />
      <Fact icon="users" text={`${group.dataMember.length} nhân viên`} />
    </Pressable>
  )
}

const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={16} color={colors.labels.tertiary} />
    <Text color={colors.text.secondary} text={text} />
  </View>
)

const cardHeight = dimensions.scale(96)
const styles = StyleSheet.create({
  day: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  header: { ...commonStyle.rowCenter, gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  closed: { backgroundColor: colors.background.primary },
  grows: { flex: 1 },
  medium: { fontWeight: '500' },
  fold: { overflow: 'hidden' },
  folded: { position: 'absolute', top: 0, left: 0, right: 0 },
  cards: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  card: {
    width: dimensions.scale(272),
    minHeight: cardHeight,
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#E8EAED',
    backgroundColor: colors.background.primary,
  },
  handled: { borderColor: '#83DEBF' },
  line: { ...commonStyle.rowCenter, gap: 8 },
})
