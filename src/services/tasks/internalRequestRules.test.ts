/*
 * Checks who is in charge at each status, and what a request looks like when it is written back.
 * Both tests call the rules directly with small literal records, so no service is involved.
 */
import type { Colleague } from '../hr/employee'
import { inCharge, toTFTicketInput } from './internalRequestRules'

const me = { zeniId: 7, mainPosition: { departmentId: 120 } } as Colleague
const named = { user_Id: 7 }
const departmentHandling = { department_Id: 120, department_Name: 'CNTT' }

// The row with '7' pins that a text id matches a numeric one; the last row, that creating or
// following a request puts nobody in charge.
test.each([
  [{ personInChargeIds: [named] }, [2, 3]],
  [{ receiver: named }, [3]],
  [{ receiver: { user_Id: '7' as never } }, [3]],
  [{ handlerIds: [named] }, [4, 5]],
  [{ departmentHandling }, [4, 5]],
  [{ createdBy: 7, followers: [7] }, []],
])('%j puts me in charge at the statuses %j', (request, statuses) => {
  expect([1, 2, 3, 4, 5, 6, 20, 21].filter(status => inCharge({ ...request, status }, me))).toEqual(statuses)
})

test('a request goes back bare, and without what was never read', () => {
  const file = { name: 'a.png', url: 'u' }
  const held = {
    id: '1',
    activities: [],
    userCreate: me,
    receiver: { ...named, mainPosition: me.mainPosition },
    handler: named,
    departmentHandling: { ...departmentHandling, managers: [me] },
    originalContent: { __typename: 'Content', content: 'x', attachments: [{ ...file, __typename: 'File' }] },
  }
  // The strict comparison also fails on a key holding undefined, so `activities`, `userCreate` and
  // unread fields such as `followers` must be absent.
  expect(toTFTicketInput(held, { handler: null })).toStrictEqual({
    id: '1',
    receiver: named,
    handler: null,
    departmentHandling,
    originalContent: { content: 'x', attachments: [file] },
  })
})
