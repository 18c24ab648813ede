/*
 * Builds route parameters from sandbox data, for the samples of the three screens and for the
 * tests. `membersOf` and `overTimeMembers` join sandbox rows with fields of their employees, and
 * `listOf` wraps such rows as the parameters of the list.
 */
import { overtimes, works } from '../../../../../sandbox/hr/attendance/records.ts'
import { employeeBy, shown } from '../../../../../sandbox/hr/attendance/work.ts'
import { dateAgo } from '../../../../../sandbox/time.ts'
import { dayjs } from '../../../../core/time/day.ts'
import { settupWeed } from '../../../../core/time/shiftHours.ts'
import type { Routes, Samples } from '../../../../navigation/routes'
import type { OverTimeMember, TimekeepingMember, WorkMember } from '../../../../services/hr/attendance/approval.ts'

const store = 211

/** Who worked a shift in Bình's store so many days ago. */
export const membersOf = (shiftName: string, ago: number): TimekeepingMember[] =>
  works
    .all()
    .filter(work => work.shiftName === shiftName && work.day === dateAgo(ago) && work.departmentId === store)
    .map(work => ({ ...shown(work), zeniId: employeeBy(work.employeeId)!.zeniId }))

/**
 * Each id has to exist in the sandbox, or reading its employee throws.
 */
export const overTimeMembers = (...ids: number[]): OverTimeMember[] =>
  ids.map(id => {
    const entry = overtimes.find(id)!
    const { zeniId, fullName, userId } = employeeBy(entry.employeeId)!
    // Copied one level deeper, so that a test can change the check-out of its row without changing
    // the sandbox.
    const overTimeCheckIn = { ...entry.overTimeCheckIn! }
    return { ...entry, overTimeCheckIn, zeniId, employeeName: fullName, employeeUserId: userId }
  })

/**
 * Rows that are passed in are taken as they are; `ago` then sets only the date in the title.
 */
export function listOf(name: string, ago: number, dataMember: WorkMember[] = membersOf(name, ago)): Routes['WorkList'] {
  const date = dayjs(dateAgo(ago)).format('DD/MM/YYYY')
  const fullDateString = `${settupWeed(dateAgo(ago)).title}, ${date}`
  return { data: { name, date, dataMember }, name, fullDateString, checkin: date }
}

/**
 * Evaluated when the module loads, not when a sample is opened.
 */
const yesterday = membersOf('Ca ngày', 1)
const overTime = overTimeMembers(801, 802)

export const samples: Samples = {
  WorkList: { as: 'Bình', params: listOf('Ca ngày', 1) },
  ApprovedDetail: { as: 'Bình', params: { item: yesterday.find(work => work.checkinNote)!, list: yesterday } },
  ApprovedOverTime: { as: 'Bình', params: { item: overTime[0]!, list: overTime } },
}
