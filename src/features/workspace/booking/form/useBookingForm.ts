import { useState } from 'react'
import { answerOf, dataIfAny } from '@/core/load/result'
import { sayFailure } from '@/core/load/sayFailure'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { formatDate } from '@/core/time/formatTime'
import { finish } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { BookingEvent, BookingRepeat, Resource } from '@/services/ic/booking'
import { isRepeated, once } from '@/services/ic/bookingRepeat'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { configParams, type DataTime, isOver, timeOf, withHour } from '../bookingTime'
import { readAgain } from '../readAgain'
import { isOffRule, isSameRule, movedRule, repeatType } from '../repeatTexts'

const failure = 'Có lỗi xảy ra, vui lòng thử lại'

type Fields = {
  dataTime: DataTime
  itemSelect?: Resource
  /** As it was chosen, and for which day: it goes along when the booking moves to another. */
  rule: { repeat: BookingRepeat; day: string }
  guests: number[]
  note: string
}

const fieldsOf = (event: BookingEvent): Fields => {
  const dataTime = timeOf(event)
  return {
    dataTime,
    itemSelect: { id: event.resourceId, name: event.resourceName },
    rule: { repeat: event.repeat ?? once, day: dataTime.date },
    guests: event.listGuests ?? [],
    note: event.note ?? '',
  }
}

const repeatIn = ({ rule, dataTime }: Fields) => movedRule(rule.repeat, rule.day, dataTime.date)
const modelOf = (fields: Fields) =>
  configParams(fields.dataTime, repeatIn(fields), fields.itemSelect, fields.note, fields.guests)

const textOf = (fields: Fields) =>
  JSON.stringify([fields.dataTime, fields.itemSelect?.id, repeatIn(fields), fields.guests, fields.note.trim()])

/** What the form holds, and how it is saved. */
export function useBookingForm({ dataEvent, ...given }: Routes['CreateNewEvent']) {
  const [stored, setStored] = useState(dataEvent)
  useSignal(actions.ic.updateEvent, event => event.bookingId === stored?.bookingId && setStored(event))
  const [begun] = useState<Fields>({
    dataTime: given.dataTime,
    itemSelect: given.itemSelect,
    rule: { repeat: once, day: given.dataTime.date },
    guests: [],
    note: '',
  })
  const before = stored ? fieldsOf(stored) : begun
  const [changes, setChanges] = useState<Partial<Fields>>({})
  const change = (part: Partial<Fields>) => setChanges(now => ({ ...now, ...part }))
  const fields: Fields = { ...before, ...changes }
  const { dataTime, itemSelect, guests, note } = fields
  const repeat = repeatIn(fields)

  const [isIncomplete, setIsIncomplete] = useState(false)

  /** `time` is "HH:mm". */
  const setTimePiker = (which: 'startHour' | 'endHour', time: string) => {
    const changed = withHour(dataTime, which, time)
    if (changed) change({ dataTime: changed })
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
    async (shown: BookingEvent, onlySelectingDate: boolean) => {
      // What is saved for all dates was shown as a whole.
      const part = (event: BookingEvent) =>
        Object.entries({
          ...fieldsOf(event),
          itemSelect: event.resourceId,
          rule: repeatType(event.repeat ?? once),
        }).filter(([name]) => !onlySelectingDate || name in changes)
      const now = await stillAs(shown, readAgain(shown), part)
      const wanted = { ...fieldsOf(now), ...changes }
      const model = modelOf(wanted)!
      answerOf(
        await VelmoraIc.updateBooking({
          model: {
            ...model,
            createdBy: now.createdBy,
            id: now.bookingId,
            selectingDate: formatDate(now.startTime, 'DD/MM/YYYY'),
          },
          onlySelectingDate,
        }),
      )
      // One date alone can't change how the others repeat.
      const rule = onlySelectingDate && isRepeated(now.repeat) ? now.repeat : model.repeat
      return { data: { ...now, ...model, repeat: rule, resourceName: wanted.itemSelect?.name ?? '' } }
    },
    {
      ...outcome,
      success: 'Cập nhật tài nguyên thành công',
      onLost(shown) {
        showTaken()
        dataIfAny(readAgain(shown))
      },
      onSaved({ data }) {
        boundActions.ic.updateEvent(data)
        boundActions.ic.reloadCalenda(true)
      },
    },
  )
  const model = modelOf(fields)
  /** Tells the user when something is missing. */
  const isReady = () => {
    setIsIncomplete(!model)
    // The note of a meeting that is over can still be changed.
    const isLate = isOver(dataTime) && !(stored && !changes.dataTime)
    if (!model) ToastShow('error', failure)
    else if (isLate) ToastShow('error', 'Thời gian này đã qua. Vui lòng chọn thời gian khác.')
    return !!model && !isLate
  }
  const save = (onlySelectingDate = true) =>
    model && (stored ? updateBooking(stored, onlySelectingDate) : createBooking(model))

  return {
    dataTime,
    changeDate: (date: string) => change({ dataTime: { ...dataTime, date } }),
    setTimePiker,
    itemSelect,
    setItemSelect: (resource: Resource) => change({ itemSelect: resource }),
    repeat,
    setRepeat: (rule: BookingRepeat) => change({ rule: { repeat: rule, day: dataTime.date } }),
    /** Not only along with the day. */
    isRuleChanged: !isSameRule(repeat, repeatIn({ ...fields, rule: before.rule })),
    /** The rule of a series that this date doesn't follow. */
    strayedFrom: isOffRule(before.rule.repeat, before.rule.day) ? repeatType(before.rule.repeat) : undefined,
    guests,
    setGuests: (people: number[]) => change({ guests: people }),
    note,
    setNote: (text: string) => change({ note: text }),
    isReady,
    save,
    isIncomplete,
    isChanged: textOf(fields) !== textOf(before),
    isBusy: createBooking.isBusy || updateBooking.isBusy,
  }
}
