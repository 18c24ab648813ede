import { type DateValue, dayjs } from '@/core/time/day'
import { ECalendarKey, wheelLook } from '@/kit/dates/ranges/wheelLook'
import { Wheel, Wheels } from '@/kit/dates/Wheel'
import { settingApp } from '@/kit/settingApp'
import { useFollowed } from '@/kit/useFollowed'

type TimeItem = { label: string; value: number; index: number; key: string }
type PickerListItemProps = {
  isShow?: boolean
  /** The present time, and the first and last one on offer. */
  value?: DateValue
  minValue: DateValue
  maxValue: DateValue
  width?: number
  height?: number
  onchange?: (chosen: { item: TimeItem; index: number }) => void
}

/** Shifts begin and end on the whole or half hour. */
const step = 30

/** The times from the first to the last one, also over midnight. */
export function timesBetween(minValue: DateValue, maxValue: DateValue): TimeItem[] {
  const first = dayjs(minValue)
  const count = Math.floor(dayjs(maxValue).diff(first, 'minute') / step) + 1
  return Array.from({ length: Math.max(0, count || 0) }, (_, index) => {
    const time = first.add(index * step, 'minute')
    return { label: time.format('HH:mm'), value: time.valueOf(), index, key: ECalendarKey.hour }
  })
}

export function PickerListItem({
  isShow,
  value,
  minValue,
  maxValue,
  width = settingApp.width_30,
  height = 300,
  onchange,
}: PickerListItemProps) {
  const [time, setTime] = useFollowed(`${isShow} ${value && +dayjs(value)}`, () => +dayjs(value))
  if (!isShow) return null
  const items = timesBetween(minValue, maxValue)
  // An owner that only reads the label gives a time after midnight back on the day before.
  const label = dayjs(time).format('HH:mm')
  const shown = items.find(item => item.value === time) ?? items.find(item => item.label === label)
  const look = { ...wheelLook(Math.round(height / 7)), rows: 7 }
  return (
    <Wheels look={look} style={{ width }}>
      <Wheel
        look={look}
        label="Giờ"
        items={items}
        value={shown?.value ?? time}
        onChange={next => {
          setTime(next)
          const item = items.find(one => one.value === next)
          if (item) onchange?.({ item, index: item.index })
        }}
      />
    </Wheels>
  )
}
