/*
 * Answers the salary and bonus operations of the app. Each answer finds a period, takes that
 * period's entries from the ledger and only groups, sums or labels them, so a payslip, its details
 * and the bonus pages agree. Nothing is stored here: entries are computed again on every call.
 * Importing the module also registers the dashboard pages.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { formatNumber } from '../../../src/core/text/formatNumber.ts'
import {
  type BonusOverview,
  salaryOperations as operations,
  type SalaryTable,
} from '../../../src/services/hr/salary.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { daysAgo, now } from '../../time.ts'
import { bonusKindOf, type Formula, formulaGroups, formulasOf } from './formulas.ts'
import {
  countOf,
  type Entry,
  entriesOf,
  findPeriod,
  groupsOf,
  noteOf,
  type Period,
  periodOf,
  periodsOf,
  startOfDay,
  sumOf,
} from './ledger.ts'
import './dashboardPage.ts'

/**
 * A function, so that each refusal is a new error with its own stack.
 */
const noAccess = () => new Refusal('Bạn không có quyền truy cập trang này', { cause: { status: 403 } })
/** Lan's store hands out payslips on paper. */
const refuseUnpublished = (me: Person) => {
  // The match is on the full name, so renaming this person in the company's data lifts the
  // refusal.
  if (me.fullName === 'Bùi Thị Lan') throw noAccess()
}

const recordOf = ({ id, name, fromDate, toDate }: Period) => ({ id, salaryPeriodName: name, fromDate, toDate })

// Periods of more than a year ago are archived: they have neither status 1 nor 2.
answer(operations.getPeriodsAll)(({ status }, me) => ({
  data: periodsOf(me)
    .slice(0, status ? 13 : undefined)
    .map(recordOf),
}))
answer(operations.getAllSalaryPeriods)((_, me) => ({ data: periodsOf(me).map(recordOf) }))
answer(operations.getSalaryFormulagroups)(() => ({
  data: { data: formulaGroups.map(({ id, name }) => ({ id, name })) },
}))

/**
 * Keeps the formula objects themselves, which the bonus operations below compare with those in the
 * entries.
 */
const bonusesOf = (me: Person) => formulasOf(me).filter(({ bonus }) => bonus)
answer(operations.getSalaryFormulaSetting)((_, me) => ({ data: { bonuses: bonusesOf(me).map(bonusKindOf) } }))

/**
 * Shared by the payslip and its details, so the rate has the same name and type in both.
 */
const rateVariable = { name: 'Đơn giá', reportType: 2 }

answer(operations.getMeSalary)(({ salaryPeriodId }, me) => {
  refuseUnpublished(me)
  const period = findPeriod(me, salaryPeriodId)
  // An unknown period gives no entries instead of an error, and the answer is then an empty list.
  const entries = entriesOf(me, period)
  const salaries = groupsOf(entries)
    .flatMap(({ items }) => items)
    .map(({ formula: { id, name, groupId, description, counted }, total }) => ({
      formulaId: id,
      formulaName: name,
      total,
      formula: {
        formulaGroupId: groupId,
        description,
        expression: `${counted} × Đơn giá`,
        variables: [{ name: counted, reportType: 0 }, rateVariable],
      },
    }))
  return { data: { data: period ? [{ note: noteOf(period), totalSalary: sumOf(entries), salaries }] : [] } }
})

/** The orders behind a day's sales bonus. */
const ordersOf = ({ day, count, rate }: Entry): SalaryTable => ({
  title: 'Đơn hàng được tính thưởng',
  columns: [
    { key: 'code', title: 'Mã đơn' },
    { key: 'revenue', title: 'Doanh thu' },
    { key: 'bonus', title: 'Thưởng' },
  ],
  data: Array.from({ length: count }, (_, index) => ({
    code: `DH${day.slice(5).replace('-', '')}-${101 + index * 3}`,
    revenue: 185_000 + ((index * 7 + count) % 13) * 64_000,
    bonus: rate,
  })),
  totalColumn: 'bonus',
})

answer(operations.getDetailSalary)(({ salaryPeriodId, employeeId, formulaId, page }, me) => {
  refuseUnpublished(me)
  if (!isSameId(employeeId, me.id)) throw noAccess()
  // The first page already holds everything. Later pages are empty, which tells a client that
  // loads page by page to stop.
  const entries = Number(page) > 1 ? [] : entriesOf(me, findPeriod(me, salaryPeriodId))
  return {
    data: entries
      .filter(({ formula }) => isSameId(formula.id, formulaId))
      .map(entry => ({
        id: `${formulaId}-${entry.day}`,
        salaryDay: startOfDay(entry.day),
        jobtitleName: me.mainPosition?.jobtitleName,
        total: entry.total,
        values: [
          { name: entry.formula.counted, reportType: 0, value: entry.count },
          { ...rateVariable, value: entry.rate },
        ],
        tables: entry.formula.bonus?.code === 'sales' ? [ordersOf(entry)] : [],
      })),
  }
})

answer(operations.getMeCurrentIncome)((_, me) => {
  // The latest period that has begun is the running one, so it is there for everybody. When
  // periods begin in mid-month, it may bear the name of the next month.
  const period = periodsOf(me)[0]!
  const { id, name, fromDate, toDate } = period
  // Figures count as refreshed at midnight and at 06:00: at 05:30 the last run is midnight, at
  // 09:00 it is 06:00.
  const lastRun = daysAgo(0, '06:00') < now() ? daysAgo(0, '06:00') : daysAgo(0, '00:00')
  const total = sumOf(entriesOf(me, period))
  return { data: { salaryPeriodId: id, fromDate, toDate, monthName: name.toLowerCase(), total, lastRun } }
})

const incomeOf = ({ id, name, fromDate }: Period, entries: Entry[]) => ({
  salaryPeriodId: id,
  month: name,
  fromDate,
  total: sumOf(entries),
})

// Leaves out the running period, which getMeCurrentIncome reports, and periods that came to
// nothing.
answer(operations.getMeMonthIncomes)((_, me) => ({
  data: periodsOf(me)
    .slice(1)
    .map(period => incomeOf(period, entriesOf(me, period)))
    .filter(({ total }) => total),
}))

answer(operations.getMeMonthSalary)(({ salaryPeriodId, month }, me) => {
  // A month takes precedence over an id. It can name a period outside those of periodsOf, so only
  // an unknown id is refused here.
  const period = month ? periodOf(me, month) : findPeriod(me, salaryPeriodId)
  if (!period) throw new Refusal('Không tìm thấy kỳ lương.')
  // Looked up again among the listed periods: a month too old or still to come has none there, and
  // so gives a total of 0 and no groups.
  const entries = entriesOf(me, findPeriod(me, period.id))
  const groups = groupsOf(entries).map(({ name, kind, total, items }) => ({
    name,
    kind,
    total,
    items: items.map(({ formula, count, total }) => ({
      name: formula.name,
      total,
      description: formula.isDaily ? `${count} ${formula.counted.toLowerCase()}` : '',
    })),
  }))
  // Formula 11 has one entry for each day with approved hours, so their number is the days worked.
  const workDays = entries.filter(({ formula }) => formula.id === 11).length
  return { data: { ...incomeOf(period, entries), toDate: period.toDate, workDays, note: noteOf(period), groups } }
})

const money = (amount: number) => `${formatNumber(amount)} đ`

/**
 * Expects entries of this one formula, possibly from several periods.
 */
function overviewOf({ name, counted, isDaily }: Formula, entries: Entry[]): BonusOverview {
  const rate = entries[0]?.rate
  // A price for one unit is shown only if it held throughout. A monthly bonus in the running
  // period has a scaled rate, such as 125,000 beside 250,000, and then the price is left out.
  const hasOneRate = !!rate && entries.every(entry => entry.rate === rate)
  const count = {
    name: counted,
    value: formatNumber(countOf(entries)),
    ...(hasOneRate && { description: `1 ${counted.toLowerCase()}`, descriptionValue: money(rate) }),
  }
  const best = {
    name: isDaily ? 'Ngày cao nhất' : 'Tháng cao nhất',
    value: money(Math.max(...entries.map(({ total }) => total))),
  }
  // The best day or month says something only beside others. This also keeps out the -Infinity
  // that Math.max gives for no entries.
  return { bonusName: name, value: money(sumOf(entries)), bonusElements: entries.length > 1 ? [count, best] : [count] }
}

answer(operations.getMeBonuses)(({ salaryPeriodId }, me) => {
  const period = findPeriod(me, salaryPeriodId)
  if (!period) throw new Refusal('Không tìm thấy kỳ lương.')
  const entries = entriesOf(me, period)
  // Bonuses without entries stay in the list with a total of 0.
  const bonuses = bonusesOf(me).map(formula => {
    const own = entries.filter(entry => entry.formula === formula)
    return { kind: bonusKindOf(formula), total: sumOf(own) }
  })
  // Plain days, the form in which getMeBonusDetail compares the range.
  const range = { fromDate: period.first, toDate: period.last }
  return { data: { month: period.name, range, total: sumOf(bonuses), bonuses } }
})

answer(operations.getMeBonusDetail)(({ code, fromDate, toDate }, me) => {
  const formula = bonusesOf(me).find(({ bonus }) => bonus?.code === code)
  if (!formula) return { data: { overview: {}, rows: [] } }
  // Days written as YYYY-MM-DD sort as text in the order of time, and both ends are included.
  const isAsked = (day: string) => day >= fromDate && day <= toDate
  // The range may touch several periods. These come latest first while entries run forward, so
  // each period's are reversed to make all rows newest first. A monthly bonus belongs to the range
  // if its period's last day does; its own day is merely the last one counted so far.
  const entries = periodsOf(me)
    .filter(({ first, last }) => first <= toDate && last >= fromDate)
    .flatMap(period => entriesOf(me, period).reverse())
    .filter(entry => entry.formula === formula && isAsked(formula.isDaily ? entry.day : entry.period.last))
  const rows = entries.map(({ day, total, period }) => ({
    date: day,
    total,
    month: period.name,
    salaryPeriodId: period.id,
  }))
  return { data: { overview: overviewOf(formula, entries), rows } }
})
