import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '../buttons/Pressable'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import type { GridEvent } from './placeEvents'

/** How the owner of a grid wants its events. Each function gets the whole event, also for a piece of it. */
export type EventLook<Event> = {
  /** The inside of a box; without it, the hours and the description. `isContinued`: it began on an earlier day. */
  renderEvent?: (event: Event, isContinued: boolean) => ReactNode
  /** Over the event's own `color`: a border, another background. */
  boxStyle?: (event: Event) => StyleProp<ViewStyle>
  onEventPress?: (event: Event) => void
  onEventLongPress?: (event: Event) => void
  /** Every event, unless this says otherwise. */
  canPress?: (event: Event) => boolean
}

type EventBoxProps<Event> = EventLook<Event> & {
  event: Event
  isContinued?: boolean
  position?: StyleProp<ViewStyle>
}

export function EventBox<Event extends GridEvent>({
  event,
  isContinued = false,
  position,
  renderEvent = plainCard,
  boxStyle,
  onEventPress,
  onEventLongPress,
  canPress,
}: EventBoxProps<Event>) {
  const style = [styles.box, { backgroundColor: event.color ?? colors.blue }, boxStyle?.(event), position]
  if (!(onEventPress || onEventLongPress) || canPress?.(event) === false)
    return <View style={style}>{renderEvent(event, isContinued)}</View>
  return (
    <Pressable
      reach={0}
      style={style}
      onPress={() => onEventPress?.(event)}
      onLongPress={onEventLongPress && (() => onEventLongPress(event))}
    >
      {renderEvent(event, isContinued)}
    </Pressable>
  )
}

const plainCard = ({ startDate, endDate, description }: GridEvent) => (
  <View style={styles.card}>
    <Text
      preset="App/Caption/12 - Semi Bold"
      color={colors.baseWhite}
      text={`${Number(dayjs(endDate).diff(startDate, 'hour', true).toFixed(2))}h`}
    />
    <Text preset="App/Caption/10 - Regular" color="#FFFFFFE6" text={description ?? ''} />
  </View>
)

const styles = StyleSheet.create({
  box: { borderRadius: 2, overflow: 'hidden' },
  card: { paddingVertical: 4, paddingHorizontal: 3 },
})
