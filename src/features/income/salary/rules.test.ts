import { changeOf, filterMonths, getFirstDateSalary, getYearNow, limitsOf } from './dashboard/ranges'
import { formatMoney } from './money'
import { checkRole, payslipOf, periodDays, periodsPath, setReportType, tableTotal } from './payslip/rules'
import { asksToClose, withoutToken } from './webDashboard'

test.each([
  [['admin'], true, false],
  [['admin', 'employee'], false, false],
  [['employee', 'hr_api.emp.write'], false, false],
  [['hr_api.signature.admin'], false, true],
  [undefined, false, true],
])('roles %j: all periods %s, isPermission %s', (roles, seesAll, isPermission) => {
  expect(periodsPath(roles)).toBe(seesAll ? 'salaryPeriods/getall' : 'salaryPeriods/getall?status=1&status=2')
  expect(checkRole(roles)).toBe(isPermission)
})

test('a payslip of several records', () => {
  const item = (formulaId: number, formulaGroupId: number | string) => ({
    formulaId,
    formulaName: '',
    formula: { formulaGroupId },
  })
  const { note, total, groups } = payslipOf(
    [
      { note: 'a', totalSalary: 5, salaries: [item(1, '2'), item(2, 9), item(3, 1)] },
      { totalSalary: -7, salaries: [item(4, 2)] },
      { note: 'last', totalSalary: 100, salaries: [] },
    ],
    [1, 2, 2, 3].map(id => ({ id, name: '' })),
  )
  expect([note, total]).toEqual(['last', -2])
  expect(groups.map(({ list }) => list.map(one => one.formulaId))).toEqual([[3], [1, 4]])
})

test('what is missing has its own words', () => {
  expect([0, 8, 9, undefined].map(setReportType)).toEqual(['Tổng', 'Giá trị cuối cùng khác không', 'Tổng', 'Tổng'])
  expect(periodDays({})).toBe('--/-- - --/--')
  expect(['1234.50', '1234.00', 'NaN'].map(formatMoney)).toEqual(['1,234.50', '1,234', ''])
  const data = [{ a: '2' }, { a: 3 }, { a: 'x' }]
  const tables = [{ data, totalColumn: 'a' }, { data }, { data: [], totalColumn: 'a' }]
  expect(tables.map(table => tableTotal({ title: '', ...table }))).toEqual([5, undefined, undefined])
  expect([changeOf(110, 100), changeOf(100, 100), changeOf(5, 0)]).toEqual([10, 0, undefined])
})

test.each([
  [['2022-03-01', '2021-06-01'], '2019-01-10', 2021],
  [['2022-03-01', '2021-06-01'], '2022-01-10', 2022],
  [[], '2019-01-10', 2019],
  [[], undefined, getYearNow() - 10],
])('periods %j and a first day %s offer the years from %s', (dates, firstDay, minYear) => {
  const periods = dates.map(fromDate => ({ id: 1, salaryPeriodName: '', fromDate }))
  expect(limitsOf(getFirstDateSalary(periods, firstDay) ?? null).minYear).toBe(minYear)
})

test('a period from 26 December counts to the new year', () => {
  const months = ['2030-12-25T17:00:00', '2030-11-30T17:00:00'].map(fromDate => ({
    fromDate,
    month: '',
    salaryPeriodId: 1,
  }))
  expect(filterMonths(months, 'ByYear', 2031)).toEqual([months[0]])
})

test.each([
  ['{"isBack":true}', true],
  ['{"isBack":"yes"}', true],
  ['{"isBack":false}', false],
  ['null', false],
  ['isBack', false],
])('the message %s closes the web page: %s', (message, closes) => expect(asksToClose(message)).toBe(closes))

test.each([
  ['https://a.example/x?access_token=old&b=1', 'https://a.example/x?b=1'],
  ['https://a.example/x#access_token=old', 'https://a.example/x'],
  ['https://a.example/x?from=page%3Ft%3Ds%2Bcret', 'https://a.example/x?from=page%3Ft%3D'],
])('%s leaves without the token', (address, left) => expect(withoutToken(address, 's+cret')).toBe(left))
