/*
 * Keeps the picks for a new record and derives the rest from them on each render: shifts offered,
 * chosen shift, its option, then the approved time. Each setter replaces the picks whole, so what
 * it leaves out is reset.
 */
import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import type { Shift } from '@/services/hr/attendance/shift'
import type { Id } from '@/services/hr/employee'
import { type ApproveOption, approvedTime, frameOn, optionsOf, type Times } from '../../shared/approveOptions'

export const wrongOrder = 'Giờ ra phải lớn hơn giờ vào'

/**
 * `edited` holds both times, even when only one was changed.
 */
type Picks = { day: string; shiftId?: number; option?: ApproveOption; edited?: Times }

/** The day, shift and times of a new record. A new day or shift begins again with the shift's first option. */
export function useShiftInfo(departmentId: Id | undefined) {
  const [picks, setPicks] = useState<Picks>({ day: dayjs().format('YYYY-MM-DD') })
  const { day, shiftId } = picks
  const offered = useLoad(
    async () => (departmentId ? VelmoraHr.getShiftJob(day, departmentId) : { data: [] }),
    [day, departmentId],
  )
  const shifts = offered.value?.filter(one => frameOn(one, day)) ?? []
  const shift = shifts.find(({ id }) => id === shiftId)
  const frame = frameOn(shift, day)
  const options = optionsOf(shift)
  // Falls back to the shift's first option until one is picked.
  const option = shift && (picks.option ?? options[0])
  const time = frame && option && approvedTime(frame, day, option, picks.edited)
  const times = time && { checkIn: time.span.start.format('HH:mm'), checkOut: time.span.end.format('HH:mm') }
  return {
    day,
    offered,
    shifts,
    shift,
    options,
    option,
    time,
    times,
    // The same day changes nothing, so option and edited times survive.
    setDay: (next = day) => next !== day && setPicks({ day: next, shiftId }),
    setShift: ({ id }: Shift) => setPicks({ day, shiftId: id }),
    setOption(next: ApproveOption) {
      if (frame && !approvedTime(frame, day, next).total) ToastShow('error', wrongOrder)
      setPicks({ day, shiftId, option: next })
    },
    // Starts from the times shown: 08:00 - 17:00 with a new checkOut of 17:30 keeps 08:00.
    setTime: (key: keyof Times, value: string) => times && setPicks({ ...picks, edited: { ...times, [key]: value } }),
  }
}
