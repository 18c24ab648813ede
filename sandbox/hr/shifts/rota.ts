import type { ShiftDistribution } from '../../../src/services/hr/attendance/ownTime.ts'
import type { Shift } from '../../../src/services/hr/attendance/shift.ts'
import { collection, newId } from '../../collection.ts'
import { departments, type Person, people, samplePeople } from '../../company.ts'
import { dateAgo } from '../../time.ts'
import { works } from '../attendance/records.ts'
import { dayShift, departmentOf, lateShift, nightShift } from '../attendance/shifts.ts'
import { employeeBy } from '../attendance/work.ts'

/** Without a shift, it is a day off. */
export type Assignment = ShiftDistribution & {
  workingAreaId?: number
  description?: string
  duty?: { name: string; icon: number }
}

export const workingAreas = [
  { id: 1, name: 'Quầy bán hàng' },
  { id: 2, name: 'Quầy thu ngân' },
  { id: 3, name: 'Kho hàng' },
]
const delivery = { name: 'Giao hàng', icon: 1 }
const training = { name: 'Đào tạo', icon: 4 }

/** Only the store in Lê Lợi works at night. */
export const worksAtNight = (departmentId: number) => departmentId === 211

const areaOf = (who: Person, shift: Shift) =>
  shift === nightShift ? 3 : who.mainPosition?.jobtitleName === 'Thu ngân' ? 2 : 1

/** A confirmed row for `distributions`: a shift on a day "YYYY-MM-DD", or that day off. */
export const assignment = (who: Person, day: string, shift?: Shift, more?: Partial<Assignment>): Assignment => ({
  id: newId(),
  employeeId: who.id,
  departmentId: departmentOf(who).id,
  applyDay: `${day}T00:00:00`,
  shiftId: shift?.id ?? 0,
  shiftName: shift?.name,
  shift,
  status: 2,
  typeDistribution: shift ? 1 : 0,
  workingAreaId: shift && areaOf(who, shift),
  ...more,
})

/** The stores are planned until the company's holiday. */
const plannedDays = 15
const turns = [dayShift, dayShift, lateShift, lateShift, nightShift, undefined, dayShift]

function turnsOf(who: Person, offset: number, firstDay: number) {
  return Array.from({ length: plannedDays + 1 - firstDay }, (_, i) => {
    const turn = turns[(firstDay + i + offset) % turns.length]
    const shift = turn === nightShift && !worksAtNight(departmentOf(who).id) ? lateShift : turn
    return assignment(who, dateAgo(-firstDay - i), shift)
  })
}

function seeds() {
  const staff = people.all().filter(who => departmentOf(who).isStore)
  const [an, binh] = staff as [Person, Person]
  const ofAn = (inDays: number, shift?: Shift, more?: Partial<Assignment>) =>
    assignment(an, dateAgo(-inDays), shift, more)
  return [
    ...works
      .all()
      .filter(work => work.checkinTrace && departments.find(work.departmentId)?.isStore)
      .map(work => assignment(employeeBy(work.employeeId)!, work.day, work.shift)),
    ...[-4, -1, 0].map(inDays => ofAn(inDays, dayShift)),
    ofAn(1, dayShift, { description: 'Trưng bày hàng khuyến mãi trước 9 giờ' }),
    ofAn(3, nightShift, { description: 'Kiểm kê cuối kỳ' }),
    ofAn(4),
    ofAn(5, lateShift, { duty: delivery }),
    ofAn(6, dayShift, { departmentId: 212 }),
    ofAn(8, lateShift, { status: 1 }),
    ofAn(8, nightShift, { status: 1, typeDistribution: 0, employeeNote: 'Đi học buổi tối' }),
    ofAn(9, dayShift, { duty: training }),
    ...turnsOf(an, 4, 10),
    ...[0, 1].map(inDays => assignment(binh, dateAgo(-inDays), dayShift)),
    ...turnsOf(binh, 6, 2),
    ...staff.slice(2).flatMap((who, i) => turnsOf(who, samplePeople().includes(who) ? 0 : i, 0)),
  ]
}

/** Who works which shift on which day. Check-in, calendars, schedules, registration and shift changes all use it. */
export const distributions = collection<Assignment>(seeds)

/** Shifts and days off that stand in the schedules: no wishes that wait, no busy marks. */
export const isPlanned = ({ status, typeDistribution, shift }: Assignment) =>
  status === 2 && (typeDistribution === 1 || !shift)
