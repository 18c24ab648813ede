import { checkLockSalary } from '../../src/services/hr/salaryLock.ts'
import type { Person } from '../company.ts'
import { Refusal } from '../service.ts'

/** The food company pays from the 26th to the 25th. */
export const salarySettingsOf = (me: Person) => ({
  beginSalaryPeriod: me.selectedCompany === 12 ? 26 : 1,
  lockSalaryDay: me.selectedCompany === 12 ? 5 : 10,
  lockSalaryDataTime: '18:00',
})

/** Why nothing may change on a day "YYYY-MM-DD" any more; empty while its salary period is open. */
export const lockOn = (me: Person, day: string) =>
  checkLockSalary({ ...salarySettingsOf(me), fromDate: day, toDate: day })
    ? ''
    : `Kỳ lương của ngày ${day.split('-').reverse().join('/')} đã bị khóa. Vui lòng liên hệ phòng Nhân sự.`

export function refuseLocked(me: Person, day: string) {
  const reason = lockOn(me, day)
  if (reason) throw new Refusal(reason)
}
