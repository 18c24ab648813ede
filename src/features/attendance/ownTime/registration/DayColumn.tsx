/*
 * Draws one day of the registration period as a column: a heading with the date and a count of
 * registered work, then one pressable card per time frame. It holds no state of its own; the
 * caller passes the picked frames in, and a press sends a frame's key back out. A card finds out
 * whether it is picked by object identity, so `picked` must hold the very objects found in
 * `day.frames`, not copies of them.
 */
import { StyleSheet, View } from 'react-native'
import { formatLocalTime } from '@/core/time/formatTime'
import { settupWeed } from '@/core/time/shiftHours'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { LeaveItem } from '@/record/leave/LeaveItem'
import { frameText } from '../frameHours'
import { canPick, countText, type DayFrames, EKind, hoursOf, type RegisterFrame } from './registerFrames'

/**
 * `onPick` takes the key and not the frame, because a reload builds new frame objects while their
 * keys stay the same.
 */
type DayColumnProps = { day: DayFrames; picked: RegisterFrame[]; onPick: (key: string) => void }

/** A day of the period with its time frames. */
export const DayColumn = ({ day, picked, onPick }: DayColumnProps) => (
  <View style={styles.column}>
    <View>
      <Text preset="App/Body/16 - Regular">
        <Text preset="App/Body/16 - Semi Bold" text={formatLocalTime(day.date, 'DD')} />
        {` / ${settupWeed(day.date).title}`}
      </Text>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={countText(day)} />
    </View>
    {day.frames.map(frame => (
      <FrameView key={frame.key} frame={frame} isPicked={picked.includes(frame)} onPress={() => onPick(frame.key)} />
    ))}
  </View>
)

function FrameView({ frame, isPicked, onPress }: { frame: RegisterFrame; isPicked: boolean; onPress: () => void }) {
  // Worked out again on each render against the current day, so a frame can close without new
  // data. A closed frame loses its checkbox mark and its press, but still shows its registration,
  // note and leave.
  const isOpen = canPick(frame)
  const registered = registeredLook(frame)
  return (
    <Pressable
      role="checkbox"
      aria-checked={isPicked}
      aria-label={[
        `${frame.nameShifts} ngày ${formatLocalTime(frame.date, 'DD/MM')}`,
        frameText(frame),
        registered?.text,
      ]
        .filter(Boolean)
        .join(', ')}
      disabled={!isOpen}
      onPress={onPress}
      style={[styles.frame, !isOpen && styles.closed, isPicked && styles.picked]}
    >
      <View style={styles.top}>
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} style={styles.name} text={frame.nameShifts} />
        {isOpen && <ChoiceMark type="checkbox" isOn={isPicked} />}
      </View>
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.secondary}
        text={`${frameText(frame)} · ${hoursOf([frame])} giờ`}
      />
      {frame.isDefault && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Ca mặc định" />}
      {registered && <StatusBadge {...registered} />}
      {!!frame.employeeNote && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          numberOfLines={3}
          text={frame.employeeNote}
        />
      )}
      <LeaveItem item={frame} />
    </Pressable>
  )
}

/**
 * Approval matters for work alone: a busy frame reads 'Bận' even when `isConfirmed` is true. Kind
 * 1 without approval gives 'Làm · Chờ duyệt' in orange.
 */
function registeredLook({ typeDistribution, isConfirmed }: RegisterFrame) {
  // Compared by value, since `EKind.none` is -1 and truthy while `EKind.busy` is 0 and falsy. The
  // undefined result drops both the badge and its part of the spoken label.
  if (typeDistribution === EKind.none) return undefined
  if (typeDistribution === EKind.busy) return { text: 'Bận', color: 'Red' }
  return isConfirmed ? { text: 'Làm · Đã duyệt', color: 'Green' } : { text: 'Làm · Chờ duyệt', color: 'Orange' }
}

/**
 * `frame` already has a transparent border of 2, so picking a card changes a colour and does not
 * shift its content.
 */
const styles = StyleSheet.create({
  column: { width: 170, gap: 8, paddingHorizontal: 4 },
  frame: {
    gap: 4,
    padding: 10,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
  closed: { backgroundColor: colors.background.tertiary },
  picked: { borderColor: colors.blue },
  top: { ...commonStyle.rowCenter, gap: 6 },
  name: { flex: 1 },
})
