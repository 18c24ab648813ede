import { people } from '../../company.ts'
import { service } from '../../service.ts'
import { dateAgo } from '../../time.ts'
import { dayShift, lateShift, nightShift } from '../attendance/shifts.ts'
import { assignment, distributions } from './rota.ts'

const storeId = 211
const turns = [dayShift, lateShift, dayShift, nightShift, lateShift]

/** The store in Lê Lợi grows to 60 people. The new ones work every day, from a week ago until in two weeks. */
export function addLargeStore() {
  const known = [...people.all()]
  const staff = known.filter(who => who.mainPosition?.departmentId === storeId)
  for (let i = 0; i < 60 - staff.length; i++) {
    const who = {
      ...staff[0]!,
      id: 71_000 + i,
      zeniId: 200000071000 + i,
      userId: `AP${71_000 + i}`,
      fullName: known[8 + (i % 50)]!.fullName,
    }
    people.all().push(who)
    for (let day = 0; day < 22; day++) {
      distributions.all().push(assignment(who, dateAgo(7 - day), turns[(i + day) % turns.length]))
    }
  }
}

service.post('/sandbox/attendance/largeStore', c => {
  addLargeStore()
  return c.redirect('/attendance', 303)
})
