import { isSameId } from '../../../src/core/isSameId.ts'
import { dayjs } from '../../../src/core/time/day.ts'
import type { Person } from '../../company.ts'
import { dateAgo } from '../../time.ts'
import { dayOf } from '../attendance/shifts.ts'
import { basePayOf } from '../profile.ts'
import { salarySettingsOf } from '../salaryPeriod.ts'
import { approvedIn } from './approved.ts'
import { type Formula, formulaGroups, formulasOf } from './formulas.ts'

export const startOfDay = (day: string) => new Date(`${day}T00:00:00+07:00`).toISOString()

/** The period named after a month "YYYY-MM": the one in which it ends. This month's has the id 500, the one before 499. */
export function periodOf(me: Person, month: string) {
  const named = dayjs.utc(`${month}-01`)
  const { beginSalaryPeriod } = salarySettingsOf(me)
  const begin = beginSalaryPeriod === 1 ? named : named.add(-1, 'month').date(beginSalaryPeriod)
  const [first, last] = [dayOf(begin), dayOf(begin.add(1, 'month').add(-1, 'day'))]
  return {
    id: 500 + named.diff(dayjs.utc(dateAgo(0)).date(1), 'month'),
    name: named.format('[Tháng] MM/YYYY'),
    first,
    last,
    fromDate: startOfDay(first),
    toDate: new Date(`${last}T23:59:59+07:00`).toISOString(),
    isRunning: last >= dateAgo(0),
  }
}
export type Period = ReturnType<typeof periodOf>

/** The running period and those before it, the latest first. */
export const periodsOf = (me: Person) =>
  Array.from({ length: 21 }, (_, back) =>
    periodOf(
      me,
      dayjs
        .utc(dateAgo(0))
        .add(1 - back, 'month')
        .format('YYYY-MM'),
    ),
  ).filter(({ first }) => first <= dateAgo(0))

export const findPeriod = (me: Person, id: unknown) => periodsOf(me).find(period => isSameId(period.id, id))

export type Entry = { formula: Formula; period: Period; day: string; count: number; rate: number; total: number }

export const sumOf = (rows: { total: number }[]) => rows.reduce((sum, { total }) => sum + total, 0)

const luckOf = (...seeds: number[]) =>
  Math.floor(Math.abs(Math.sin(seeds.reduce((mixed, seed) => mixed * 31 + seed))) * 1e6) % 100

/**
 * Everything that somebody has earned or owes in a period so far, day by day. Every figure of every page is a sum of
 * these, so they all agree. What is paid once in a period grows with its days.
 */
export function entriesOf(me: Person, period: Period | undefined): Entry[] {
  if (!period) return []
  const dates = Array.from({ length: 31 }, (_, index) => dayjs.utc(period.first).add(index, 'day'))
  const days = dates.map(dayOf).filter(day => day <= period.last)
  const workDays = days.filter((_, index) => dates[index]!.day() !== 0)
  const today = dateAgo(0)
  const counted = days.filter(day => day <= today && day >= (me.startWorkingDate ?? ''))
  // A second company pays for part of the time.
  const base = basePayOf(me) * (isSameId(me.subCompanyId, me.selectedCompany) ? 1 : 0.25)
  const approvedOn = approvedIn(me, period.first, period.last, workDays)
  const daysFor = ({ isDaily, isRecorded }: Formula) =>
    isRecorded ? counted : isDaily ? counted.filter(day => workDays.includes(day)) : counted.slice(-1)
  return formulasOf(me).flatMap(formula =>
    daysFor(formula).flatMap(day => {
      const luck = luckOf(
        me.id,
        formula.id,
        Number(period.last.replaceAll('-', '')),
        formula.isDaily ? days.indexOf(day) : 0,
      )
      const facts = { ...approvedOn(day), base, luck, workDays: workDays.length }
      const count = formula.count(facts)
      const rate = Math.round(formula.rate(facts) * (formula.isDaily ? 1 : counted.length / days.length))
      return count ? [{ formula, period, day, count, rate, total: Math.round(count * rate) }] : []
    }),
  )
}

export const countOf = (entries: Entry[]) => Math.round(entries.reduce((sum, { count }) => sum + count, 0) * 100) / 100

/** The entries by group and formula, without those that came to nothing. */
export const groupsOf = (entries: Entry[]) =>
  formulaGroups
    .map(group => {
      const own = entries.filter(({ formula }) => formula.groupId === group.id)
      const items = [...new Set(own.map(({ formula }) => formula))].map(formula => {
        const days = own.filter(entry => entry.formula === formula)
        return { formula, count: countOf(days), total: sumOf(days) }
      })
      return { ...group, items, total: sumOf(own) }
    })
    .filter(({ items }) => items.length)

export const noteOf = ({ isRunning, last }: Period) =>
  isRunning
    ? 'Số liệu tạm tính đến hôm nay, có thể thay đổi khi chốt kỳ lương.'
    : `Ngày chi lương: ${dayjs.utc(last).add(10, 'day').format('DD/MM/YYYY')}. Nếu có thắc mắc, vui lòng liên hệ Tổ Tiền lương.`
