import { timeOn } from '@/core/time/formatTime'
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { MediaItem } from '@/kit/media/mediaItem'
import {
  ARRAY_TIME_UNIT,
  type OvertimeConfig,
  type OvertimeTicket,
  overtimeTotal,
  plannedWork,
} from '@/services/hr/overtime'
import { clockText, dateOf, dayOf, endDayFor, formatSecond, movedTime } from '../shared/period'

/** The form's record. Break and total aren't kept: they follow from the period and the day's configuration. */
export type Draft = Pick<OvertimeTicket, 'scheduleId' | 'signDate' | 'relaxTime' | 'reasonDetail' | 'note'> & {
  from: string | null
  to: string | null
  typeReason: number | null
  followers: Choice[]
  files: MediaItem[]
}

export const INIT_CREATE = (): Draft => ({
  ...{ scheduleId: 1, signDate: formatSecond(new Date()).toISOString(), from: null, to: null, relaxTime: 0 },
  ...{ typeReason: null, reasonDetail: '', note: '', followers: [], files: [] },
})

export function draftOf(ticket: OvertimeTicket): Draft {
  const { scheduleId, signDate, from, to, relaxTime, typeReason, reasonDetail, note, files } = ticket
  const followers = (ticket.followers ?? []).flatMap(({ employeeId, employee }) =>
    employee ? { id: employeeId ?? employee.id, name: employee.fullName } : [],
  )
  const texts = { reasonDetail: reasonDetail ?? '', note: note ?? '' }
  return {
    scheduleId,
    signDate,
    from,
    to,
    relaxTime,
    typeReason: Number(typeReason),
    ...texts,
    followers,
    files: files ?? [],
  }
}

/** Signing up again after a cancellation: the same work, at a time still to be chosen. */
export const againOf = (ticket: OvertimeTicket): Draft => ({
  ...draftOf(ticket),
  ...{ signDate: INIT_CREATE().signDate, from: null, to: null, relaxTime: 0 },
})

export const isComplete = ({ from, to, scheduleId, signDate, typeReason, reasonDetail }: Draft) =>
  !!(from && to && scheduleId && signDate && typeReason && (typeReason === plannedWork || reasonDetail.trim()))

/** On another day. The times go along. */
export function onDay(draft: Draft, day: string): Partial<Draft> {
  const moved = (time: string | null) => time && movedTime(time, dayOf(draft.signDate), day)
  return { signDate: timeOn(day, clockText(draft.signDate, 'HH:mm')), from: moved(draft.from), to: moved(draft.to) }
}

/** An end that was chosen first, and now lies before the start, moves behind it. */
export function startingAt({ to }: Pick<Draft, 'to'>, from: string) {
  const time = clockText(to, 'HH:mm')
  return { from, to: to && dateOf(to) < dateOf(from) ? timeOn(endDayFor(from, time), time) : to }
}

const wholeMinute = (time: string) => formatSecond(dateOf(time))

export const isInOrder = ({ from, to }: Pick<Draft, 'from' | 'to'>) =>
  !from || !to || wholeMinute(from) < wholeMinute(to)

export const totalOf = ({ from, to, relaxTime }: Draft, config: OvertimeConfig | undefined) =>
  from && to
    ? overtimeTotal(wholeMinute(from), wholeMinute(to), config?.configTimeRelax, relaxTime, 2)
    : { relaxTime, total: 0 }

/** Of a complete draft, its files still as they were picked. */
export function bodyOf(draft: Draft, config: OvertimeConfig) {
  const { relaxTime, total } = totalOf(draft, config)
  return {
    ...draft,
    employeeId: config.employeeId,
    from: wholeMinute(draft.from!).toISOString(),
    to: wholeMinute(draft.to!).toISOString(),
    typeReason: draft.typeReason!,
    relaxTime,
    actualTotal: total,
    followers: draft.followers.map(({ id }) => ({ employeeId: Number(id) })),
  }
}

/** The day has its tickets already, and takes no further one. */
export const isBlocking = ({ registers, isCreateOverTime }: OvertimeConfig) => !!registers?.length && !isCreateOverTime

export const mostMegabytes = 25
export const fitsSize = (files: MediaItem[]) =>
  files.reduce((sum, { size = 0 }) => sum + size, 0) <= mostMegabytes * 2 ** 20

/** The quota only informs. Reaching it exactly isn't using it up. */
export function quotaOf({ configTime, total: signedUp }: Pick<OvertimeConfig, 'configTime' | 'total'>) {
  if (!configTime) return undefined
  const total = signedUp ?? 0
  const { maxHour, timeUnit } = configTime
  // Without a limit nothing is left or used up.
  if (typeof maxHour !== 'number') return undefined
  const unit = (ARRAY_TIME_UNIT.find(({ id }) => id === timeUnit) ?? ARRAY_TIME_UNIT[0]!).name
  const plain = (hours: number) => Math.round(hours * 100) / 100
  const start = `Tổng thời gian làm thêm của bạn là ${maxHour} giờ/ `
  return total > maxHour
    ? { isUsedUp: true, text: `${start}${unit.toLowerCase()}, bạn đã đăng ký hết ${maxHour} giờ` }
    : {
        isUsedUp: false,
        text: `${start}${unit}, bạn đã đăng ký ${plain(total)} giờ, còn lại ${plain(maxHour - total)} giờ`,
      }
}
