import { type ReactNode, useRef, useState } from 'react'
import { Keyboard, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { scrollerOf } from '@/kit/page/scrollerOf'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { EControlType } from '@/services/tavro/enums'
import { dayPattern, firstDayOf, partsOf, subStringDateTime } from '../../values/dates'
import { type FieldProps, presetOf } from '../field'
import { useSheet } from '../sheets/useSheet'
import { shownText } from '../shownText'
import { ValueRow } from './ValueRow'

const DateSheet = lazily(() => import('../sheets/DateSheet'))
const Calendar = lazily(async () => ({ default: (await import('@/kit/dates/Calendar')).Calendar }))
const TimePicker = lazily(async () => ({ default: (await import('@/kit/dates/TimePicker')).TimePicker }))

/** A day, or a day with its time. */
export const ControlDate = ({ field }: FieldProps) =>
  field.variant.dates === 'panel' && !field.inTable ? <WithPanel field={field} /> : <WithSheet field={field} />

function WithSheet({ field }: FieldProps) {
  const { control, data } = field
  const sheet = useSheet(field)
  return (
    <>
      <ValueRow
        field={field}
        text={shownText(control, data)}
        placeholder={dayPattern(control) + (control.type === EControlType.dateTime ? ' HH:mm' : '')}
        icon="calendar"
        onClear={() => field.onChangeValue('')}
        onPress={sheet.open}
      />
      {sheet.props && <DateSheet {...sheet.props} />}
    </>
  )
}

type Mode = 'date' | 'time'

function WithPanel({ field }: FieldProps) {
  const { control, data, name, onChangeValue } = field
  const hasTime = control.type === EControlType.dateTime
  const [mode, setMode] = useState<Mode>()
  // With the panel gone, the next field comes under the finger that has picked a day.
  useNoSecondTap(mode)
  /** Picked before any day, so not stored yet. */
  const [earlyTime, setEarlyTime] = useState<string>()
  const { day, time = earlyTime } = partsOf(data)
  const show = (next?: Mode) => {
    // It would cover the panel.
    if (next) Keyboard.dismiss()
    setMode(next)
    field.setIsFocus(!!next)
  }
  const toggle = (part: Mode) => () => show(mode === part ? undefined : part)
  const pattern = dayPattern(control)
  const color = day ? undefined : colors.labels.placeholder
  const shownDay = day ? dayjs(day).format(pattern) : pattern
  return (
    <>
      {hasTime ? (
        <View style={styles.row}>
          <Pressable aria-label={`${name}, ngày: ${shownDay}`} aria-expanded={mode === 'date'} onPress={toggle('date')}>
            <Text preset={presetOf(field)} color={color} text={shownDay} />
          </Pressable>
          <View style={styles.time}>
            <ValueRow
              field={{ ...field, name: `${name}, giờ` }}
              text={day ? (time ?? '') : ''}
              placeholder={time ?? 'HH:mm'}
              icon="calendar"
              isActive={!!mode}
              onClear={() => {
                setEarlyTime(undefined)
                onChangeValue('')
              }}
              onPress={toggle('time')}
            />
          </View>
        </View>
      ) : (
        <ValueRow
          field={field}
          text={shownText(control, data)}
          placeholder={pattern}
          icon="calendar"
          isActive={!!mode}
          onClear={() => onChangeValue('')}
          onPress={toggle('date')}
        />
      )}
      {mode === 'date' && (
        <Panel style={styles.wide}>
          <Calendar
            selectedDay={day}
            minDate={firstDayOf(control)}
            onChange={picked => {
              onChangeValue(subStringDateTime(picked, hasTime ? time : '00:00'))
              show(hasTime && !time ? 'time' : undefined)
            }}
          />
        </Panel>
      )}
      {mode === 'time' && (
        <Panel>
          <TimePicker
            value={time}
            onChange={picked => (day ? onChangeValue(subStringDateTime(day, picked)) : setEarlyTime(picked))}
          />
        </Panel>
      )}
    </>
  )
}

/** Under the last field in sight it would open unseen, so the page moves up to its end. */
function Panel({ style, children }: { style?: ViewStyle; children: ReactNode }) {
  const panel = useRef<ViewInstance>(null)
  function show() {
    const page = panel.current && scrollerOf(panel.current)
    if (!panel.current || !page) return
    const [{ top, bottom }, shown] = [panel.current.getBoundingClientRect(), page.getBoundingClientRect()]
    const distance = Math.min(bottom - shown.bottom, top - shown.top)
    if (distance > 0) page.scrollTo({ y: page.scrollTop + distance, animated: true })
  }
  return (
    <View ref={panel} onLayout={show} style={style}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 16 },
  time: { flex: 1 },
  wide: { marginHorizontal: -16 },
})
