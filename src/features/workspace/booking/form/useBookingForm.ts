import { useState } from 'react'
import { sayFailure } from '@/core/load/sayFailure'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { formatDate } from '@/core/time/formatTime'
import { finish } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { BookingEvent, BookingModel } from '@/services/ic/booking'
import { isRepeated, once } from '@/services/ic/bookingRepeat'
import { boundActions } from '@/store'
import { configParams, isOver, withHour } from '../bookingTime'
import { movedRule } from '../repeatTexts'

const failure = 'Có lỗi xảy ra, vui lòng thử lại'

/** What the form holds, and how it is saved. */
export function useBookingForm({ dataEvent, ...given }: Routes['CreateNewEvent']) {
  const [dataTime, setDataTime] = useState(given.dataTime)
  const [itemSelect, setItemSelect] = useState(given.itemSelect)
  const [repeat, setRepeat] = useState(dataEvent?.repeat ?? once)
  const [guests, setGuests] = useState(dataEvent?.listGuests ?? [])
  const [note, setNote] = useState(dataEvent?.note ?? '')

  const filled = JSON.stringify([dataTime, itemSelect?.id, repeat, guests, note.trim()])
  const [begun] = useState(filled)

  const [isIncomplete, setIsIncomplete] = useState(false)

  const changeDate = (date: string) => {
    setDataTime({ ...dataTime, date })
    setRepeat(movedRule(repeat, dataTime.date, date))
  }
  /** `time` is "HH:mm". */
  const setTimePiker = (which: 'startHour' | 'endHour', time: string) => {
    const changed = withHour(dataTime, which, time)
    if (changed) setDataTime(changed)
    else ToastShow('error', 'Giờ bắt đầu phải nhỏ hơn giờ kết thúc')
  }

  // Somebody else has taken the room, or only the answer got lost.
  const showTaken = () => boundActions.ic.reloadCalenda(true)
  const outcome = { onFailed: sayFailure(failure), onRefusedOrLost: showTaken, onDone: finish }
  const createBooking = useAction(VelmoraIc.createBooking, {
    ...outcome,
    success: 'Đặt tài nguyên thành công',
    onSaved() {
      boundActions.ic.reloadCalenda(true)
      if (itemSelect) given.onBooked?.(itemSelect, dataTime.date)
    },
  })
  const updateBooking = useAction(
    (stored: BookingEvent, model: BookingModel, onlySelectingDate: boolean) =>
      VelmoraIc.updateBooking({
        model: {
          ...model,
          createdBy: stored.createdBy,
          id: stored.bookingId,
          selectingDate: formatDate(stored.startTime, 'DD/MM/YYYY'),
        },
        onlySelectingDate,
      }),
    {
      ...outcome,
      success: 'Cập nhật tài nguyên thành công',
      onSaved(_, stored, model, onlySelectingDate) {
        // One date alone can't change how the others repeat.
        const repeat = onlySelectingDate && isRepeated(stored.repeat) ? stored.repeat : model.repeat
        boundActions.ic.updateEvent({ ...stored, ...model, repeat, resourceName: itemSelect?.name ?? '' })
        boundActions.ic.reloadCalenda(true)
      },
    },
  )
  const model = configParams(dataTime, repeat, itemSelect, note, guests)
  /** Tells the user when something is missing. */
  const isReady = () => {
    setIsIncomplete(!model)
    // The note of a meeting that is over can still be changed.
    const isLate = isOver(dataTime) && !(dataEvent && dataTime === given.dataTime)
    if (!model) ToastShow('error', failure)
    else if (isLate) ToastShow('error', 'Thời gian này đã qua. Vui lòng chọn thời gian khác.')
    return !!model && !isLate
  }
  const save = (onlySelectingDate = true) =>
    model && (dataEvent ? updateBooking(dataEvent, model, onlySelectingDate) : createBooking(model))

  return {
    dataTime,
    changeDate,
    setTimePiker,
    itemSelect,
    setItemSelect,
    repeat,
    setRepeat,
    guests,
    setGuests,
    note,
    setNote,
    isReady,
    save,
    isIncomplete,
    isChanged: filled !== begun,
    isBusy: createBooking.isBusy || updateBooking.isBusy,
  }
}
