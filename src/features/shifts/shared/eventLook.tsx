import { StyleSheet } from 'react-native'
import type { EventLook } from '@/kit/timeGrid/EventBox'
import { open } from '@/navigation/navigate'
import { scheduleBorderColor } from '@/services/hr/attendance/schedule'
import type { WorkingArea } from '@/services/hr/shifts/schedule'
import { isDayOff } from './eventHours'
import { type CardSize, GridCard } from './GridCard'
import type { ScheduleEvent } from './scheduleEvent'

export function openShiftDetail({ type, status, shiftInformation, dataOvertime }: ScheduleEvent) {
  open('rpzk_modalDetailShift', { type, status, shiftInformation: dataOvertime ?? shiftInformation ?? {} })
}

/** What a box or a list card has besides the event's own colour. */
export function boxStyle(event: ScheduleEvent) {
  if (isDayOff(event)) return styles.dayOff
  if (event.type === 'overtime') return styles.overtime
  return event.type === 'new' || event.type === 'inShift' ? styles.pale : undefined
}

/** How a grid draws and opens schedule events: `<DaysGrid {...eventLook(areas)} />`. */
export const eventLook = (areas?: WorkingArea[], size?: CardSize): EventLook<ScheduleEvent> => ({
  renderEvent: event => <GridCard event={event} listAreaWorkingSetting={areas} {...size} />,
  boxStyle,
  canPress: event => !isDayOff(event),
  onEventPress: openShiftDetail,
})

const styles = StyleSheet.create({
  dayOff: { borderWidth: 1, borderColor: '#EAECF0', backgroundColor: '#FFFFFF' },
  overtime: { borderWidth: 1, borderColor: '#7569BB' },
  pale: { borderWidth: 1, borderColor: scheduleBorderColor },
})
