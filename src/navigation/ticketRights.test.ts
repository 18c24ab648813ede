import { TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from './menuRights'
import { mayOpenTickets } from './ticketRights'

const at = (departmentId: number, jobtitleId: number) => ({
  departmentId,
  departmentName: '',
  jobtitleId,
  jobtitleName: '',
})
/** Holds job title 1 in the store 11 and, for the time being, 2 in the zone 20. */
const me = { zeniId: 7, mainPosition: at(11, 1), actingPositions: [at(20, 2)] }
const store = (department_Id: number, department_Path = '') => ({ type: 1, department_Id, department_Path })
const naming = (type: number) => ({ type, user_Ids: [7] })

type Given = Omit<Parameters<typeof mayOpenTickets>[1], 'type' | 'setting'> & {
  titles?: number[]
  assigners?: number[]
}

test.each<[string, number, boolean, Given]>([
  ['no job title of theirs counts', TYPE_MAINTENANCE, false, { titles: [9], units: [store(11)] }],
  ['an assigner without such a title', TYPE_MAINTENANCE, false, { titles: [9], assigners: [7] }],
  ['an assigner with one', TYPE_MAINTENANCE, true, { titles: [1], assigners: [7] }],
  ['an assigner, whatever the title', TYPE_SCM, true, { assigners: [7] }],
  ['the own store, whatever the title', TYPE_SCM, true, { titles: [9], units: [store(11)] }],
  ['the own store, but no titles at all', TYPE_SCM, false, { units: [store(11)] }],
  ["another's store", TYPE_SCM, false, { titles: [1], units: [store(12)] }],
  ['a store below their zone', TYPE_SCM, true, { titles: [2], units: [store(12, '1,20')], zones: [store(20)] }],
  [
    'a store below a zone, by another title',
    TYPE_SCM,
    false,
    { titles: [1], units: [store(12, '1,20')], zones: [store(20)] },
  ],
  ['a store without a path', TYPE_SCM, false, { titles: [2], units: [store(12)], zones: [store(20)] }],
  ['named by a unit', TYPE_SCM, true, { titles: [9], units: [naming(6)] }],
  ['named by a unit of technical support', TYPE_IOT, true, { titles: [9], units: [naming(8)] }],
  ['named by a unit of another kind', TYPE_IOT, false, { titles: [9], units: [naming(6)] }],
  ['the own store by another title', TYPE_IOT, false, { titles: [9], units: [store(11)] }],
])('tickets for %s (type %i): %s', (_, type, expected, { titles, assigners, ...rules }) => {
  const setting = { jobtitleIds: titles ?? [], assigner_Ids: assigners ?? [] }
  expect(mayOpenTickets(me, { type, setting, ...rules })).toBe(expected)
})
