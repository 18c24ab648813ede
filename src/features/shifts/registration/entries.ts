import { isSameId } from '@/core/isSameId'
import { merged } from '@/core/load/merged'
import { minutesIn, spanOn } from '@/core/time/workTime'
import { prefix_setting_shift } from '@/services/hr/attendance/schedule'
import type { Id } from '@/services/hr/employee'
import type { AssignDay, RegisterEntries, RegisterEntry, Registration, Slot } from '@/services/hr/shifts/registration'
import { companyClock, isOnDay, isoOf } from './campaignTime'

/* Every edit gives a new record and leaves the old one as it was. */

export type Author = { zeniId?: Id; newGuid: () => string }
export type EntryList = 'registerDay' | 'registerBusyShifts'

const codeOf = (slot: Slot) => prefix_setting_shift + slot.itemCode
const entryIn = (list: RegisterEntries[EntryList], slot: Slot) => list?.find(one => one.settingCode === codeOf(slot))

export const marksOf = (record: RegisterEntries, slot: Slot) => ({
  work: entryIn(record.registerDay, slot),
  busy: entryIn(record.registerBusyShifts, slot),
})

export const dayOffOn = (record: RegisterEntries, day: string) =>
  record.registerOffDays?.find(({ registerTime }) => isOnDay(registerTime?.timeFrom, day))

export const workOn = (record: RegisterEntries, day: string) =>
  (record.registerDay ?? []).filter(({ registerTime }) => isOnDay(registerTime?.timeFrom, day))

export const slotsOf = (day: AssignDay, jobtitleId: unknown) =>
  [...(day.assignJobtitleTimes?.find(one => isSameId(one.jobtitleId, jobtitleId))?.timeSettings ?? [])].sort(
    (one, other) => +companyClock(one.timeFrom) - +companyClock(other.timeFrom),
  )

export const slotTimes = ({ timeFrom, timeTo }: Slot) =>
  [timeFrom, timeTo].map(time => companyClock(time).format('HH:mm')).join(' - ')
export const slotName = (slot: Slot) => slot.shiftFixedName || slotTimes(slot)

/** What was registered and the planner has withdrawn since. The service takes nothing until it is cancelled. */
export function withdrawnFrom(record: Registration, jobtitleId: unknown): Slot[] {
  const offered = new Set((record.campagign?.assignDays ?? []).flatMap(day => slotsOf(day, jobtitleId)).map(codeOf))
  return [...(record.registerDay ?? []), ...(record.registerBusyShifts ?? [])].flatMap(entry => {
    const { settingCode, registerTime } = entry
    const { timeFrom, timeTo } = registerTime ?? {}
    const isGone = settingCode?.startsWith(prefix_setting_shift) && !offered.has(settingCode)
    if (!isGone || !timeFrom || !timeTo) return []
    return { ...entry, itemCode: settingCode.slice(prefix_setting_shift.length), timeFrom, timeTo }
  })
}

const signed = ({ zeniId }: Author) => ({ createdBy: zeniId, createdAt: new Date().toISOString() })

function entryOf(slot: Slot, description: string, author: Author): RegisterEntry {
  const { timeFrom, timeTo, shiftId, typeShift, relaxBeginTime, relaxEndTime } = slot
  const { shiftFixedId, shiftFixedName, shiftStatus } = slot
  return {
    id: Math.floor(Math.random() * 99999999),
    registerTime: { timeFrom, timeTo },
    isNightShift: !!slot.isNightShift,
    settingCode: codeOf(slot),
    itemCode: `register-shift-employee-${author.newGuid()}`,
    description,
    ...{ shiftId, typeShift, relaxBeginTime, relaxEndTime, shiftFixedId, shiftFixedName, shiftStatus },
    ...signed(author),
  }
}

/** A slot has one entry at most: a new one replaces that of the other list. */
export function toggleSlot<R extends RegisterEntries>(
  record: R,
  list: EntryList,
  slot: Slot,
  by: Author,
  text = '',
): R {
  const without = (name: EntryList) => (record[name] ?? []).filter(one => one.settingCode !== codeOf(slot))
  const cleared = { ...record, registerDay: without('registerDay'), registerBusyShifts: without('registerBusyShifts') }
  return entryIn(record[list], slot) ? cleared : { ...cleared, [list]: [...cleared[list], entryOf(slot, text, by)] }
}

export const withNote = <R extends RegisterEntries>(
  record: R,
  list: EntryList,
  slot: Slot,
  description: string,
): R => ({
  ...record,
  [list]: record[list]?.map(one => (one.settingCode === codeOf(slot) ? { ...one, description } : one)),
})

export function toggleDayOff<R extends RegisterEntries>(record: R, day: string, author: Author): R {
  const [old, all] = [dayOffOn(record, day), record.registerOffDays ?? []]
  if (old) return { ...record, registerOffDays: all.filter(one => one !== old) }
  const start = companyClock(day).startOf('day')
  const code = `day-off-register-employee-${author.newGuid()}`
  const entry: RegisterEntry = {
    id: author.newGuid(),
    // The service's days end on millisecond 59, not 999.
    registerTime: { timeFrom: isoOf(start), timeTo: isoOf(start.endOf('day').millisecond(59)) },
    isNightShift: false,
    settingCode: code,
    itemCode: code,
    ...signed(author),
  }
  return { ...record, registerOffDays: [...all, entry] }
}

const entryLists = ['registerDay', 'registerBusyShifts', 'registerOffDays'] as const
const dayOfEntry = ({ registerTime }: RegisterEntry) => companyClock(registerTime?.timeFrom).format('L')
const chosenIn = (record: RegisterEntries) =>
  entryLists.flatMap(list =>
    (record[list] ?? []).map(entry => ({
      list,
      entry,
      key: list === 'registerOffDays' ? dayOfEntry(entry) : entry.settingCode,
    })),
  )

/** The record with the choices that were made on an older state of it, and those of another device since. */
export function withChoicesOf<R extends RegisterEntries>(
  record: R,
  draft: RegisterEntries,
  before: RegisterEntries,
): R {
  const all = merged(chosenIn(draft), chosenIn(before), chosenIn(record), ({ key }) => key)
  const entriesOf = (wanted: string) => all.flatMap(({ list, entry }) => (list === wanted ? entry : []))
  return { ...record, ...Object.fromEntries(entryLists.map(list => [list, entriesOf(list)])) }
}

export const toSubmit = <R extends RegisterEntries>(record: R): R => ({
  ...record,
  registerBusyShifts: record.registerBusyShifts?.filter(one => one.registerTime?.timeFrom && one.registerTime.timeTo),
})

/** Equal for two records that ask for the same, whatever the order and the ids of their entries. */
export const choicesOf = ({ registerDay, registerBusyShifts, registerOffDays }: RegisterEntries) =>
  [
    ...(registerDay ?? []).map(one => `work ${one.settingCode} ${one.description ?? ''}`),
    ...(registerBusyShifts ?? []).map(one => `busy ${one.settingCode} ${one.description ?? ''}`),
    ...(registerOffDays ?? []).map(one => `off ${dayOfEntry(one)}`),
  ]
    .sort()
    .join('\n')

type Timed = Pick<RegisterEntry, 'registerTime' | 'relaxBeginTime' | 'relaxEndTime'>

function millisecondsOf({ registerTime, relaxBeginTime, relaxEndTime }: Timed) {
  const [start, end] = [companyClock(registerTime?.timeFrom), companyClock(registerTime?.timeTo)]
  const fullEnd = end.format('HH:mm') === '23:59' ? end.add(1, 'minute') : end
  const pause = relaxBeginTime && relaxEndTime ? minutesIn(spanOn(start, relaxBeginTime, relaxEndTime)) : 0
  return Math.abs(fullEnd.diff(start)) - pause * 60_000
}

/** Without the breaks, to two decimals. A shift to 23:59 counts to midnight. */
export const registeredHours = (entries?: Timed[] | null) =>
  Math.round((entries ?? []).reduce((sum, entry) => sum + millisecondsOf(entry), 0) / 36_000) / 100

export const slotHours = (slot: Slot) => registeredHours([{ ...slot, registerTime: slot }])
