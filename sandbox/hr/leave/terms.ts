/*
 * Answers what the leave form asks before it is sent: types, balances, shifts, approvers,
 * followers, the computed amount and whether salaries are locked. It stores nothing. Amounts and
 * balances come from the same functions that check the request itself, so the form shows the
 * figures by which it will be judged.
 */
import { removeAccents } from '../../../src/core/text/foldText.ts'
import { EEmployeeWorkingStatus } from '../../../src/services/hr/employee.ts'
import { leaveTermOperations as operations } from '../../../src/services/hr/leave/terms.ts'
import { type Person, people } from '../../company.ts'
import { answer } from '../../service.ts'
import { dayShift, departmentOf, officeShift } from '../attendance/shifts.ts'
import { lockOn } from '../salaryPeriod.ts'
import { amountOf, askedOf, balanceOf } from './amounts.ts'
import { approversOf, named } from './records.ts'
import { leaveTypesOf, sickTypes } from './types.ts'

// Drops the fields that `KeptLeaveType` adds, which the sandbox keeps for its own sums.
answer(operations.leaveTypeEdit)((_, me) => ({
  data: { data: leaveTypesOf(me).map(({ code: _, payType: __, unit: ___, allowance: ____, ...type }) => type) },
}))
answer(operations.getLeaveTypes)((_, me) => ({ data: leaveTypesOf(me).map(({ id, name }) => ({ id, name })) }))
answer(operations.getSickTypes)(() => ({ data: sickTypes }))

answer(operations.detailLeave)((_, me) => ({
  data: {
    data: leaveTypesOf(me).flatMap(type => {
      const usable = balanceOf(me.id, type)
      // Tests for undefined and not for zero: a used up type stays in the list with 0, while one
      // without a limit is left out.
      return usable === undefined
        ? []
        : { leaveTypeId: type.id, leaveTypeName: type.name, usable, leaveTypeUnit: type.unit }
    }),
  },
}))

// Stores get a default shift that can be changed, all others the office shift itself.
answer(operations.getshiftleave)((_, me) => ({
  data: departmentOf(me).isStore
    ? { shiftDefaultId: dayShift.id }
    : { shiftId: officeShift.id, shift: officeShift, shiftName: officeShift.name },
}))

const asApprover = ({ id, userId, fullName, mainPosition }: Person) => ({
  id,
  userId,
  fullName,
  mainPosition: { jobtitleName: mainPosition?.jobtitleName ?? '' },
})
answer(operations.userApproved)((_, me) => ({ data: approversOf(me, 'manager').map(asApprover) }))
// The Set is there for a person with both roles, whom both searches find.
answer(operations.hrApproved)((_, me) => ({
  data: [...new Set(['hr_api.admin', 'admin'].flatMap(role => approversOf(me, role)))].map(asApprover),
}))

answer(operations.getListFollower)(({ query }) => {
  // Accents are removed on both sides, so "binh" can match "bình". An empty query matches
  // everybody, and the cut to 50 bounds the answer.
  const wanted = removeAccents(query.trim())
  const found = people
    .all()
    .filter(one => !one.refused && one.mainPosition?.status !== EEmployeeWorkingStatus.notWorking)
    .filter(one => removeAccents(one.fullName).includes(wanted))
  return { data: { data: found.slice(0, 50).map(named) } }
})

// The values arrive as text, hence the conversions; just the text "true" means hourly. A bad
// period or shift is refused by `askedOf` here already.
answer(operations.getActualLeave)(({ from, to, shiftId, timeLeaveType, isHourly, leaveTypeUnit }) => ({
  data: {
    actuaLeave: amountOf(askedOf(from, to, shiftId, Number(timeLeaveType), isHourly === 'true', Number(leaveTypeUnit))),
  },
}))

answer(operations.checkLockSalary)(({ date }, me) => {
  // The message doubles as the flag: no message means that the day isn't locked.
  const messges = lockOn(me, date)
  return { data: { isLock: !!messges, messges } }
})
