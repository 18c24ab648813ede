/*
 * Checks the ticket rules by calling them directly with plain objects: roles, rights, offered
 * stores, list scopes, dependent answers, saving and assignment. Where a table expects three
 * values, they stand in the order of `profiles`: maintenance, scm, iot. The people, units and
 * setting at the top are shared by several tables and their ids interlock, so changing one number
 * can shift expectations far below.
 */
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketAssigner, TicketFormField } from '@/services/tasks/ticketSetting'
import { inTimeZones } from '../../../../../tests/timeZones'
import { type Answer, type FieldRules, missingField, NOT_CHOSEN } from './answers'
import { get_assigner } from './assignment'
import { offeredStores } from './createRights'
import { completionFields } from './dependentFields'
import { checkFill, inChargeScope } from './listRules'
import { cardUpdate, detailUpdate } from './payload'
import { iotProfile as iot } from './profiles/iot'
import { maintenanceProfile as maintenance } from './profiles/maintenance'
import { scmProfile as scm } from './profiles/scm'
import { badgeOf } from './statuses'
import { candidatesOf, isAdministrator, isCancellable, isRatingExpired, mayHandle } from './ticketRights'

const profiles = [maintenance, scm, iot]
const at = (departmentId: number, jobtitleId: number) => ({
  departmentId,
  jobtitleId,
  departmentName: '',
  jobtitleName: '',
})
/**
 * Has a main position only; cases that need acting positions add them by spreading.
 */
const person = (zeniId: number, department: number, title: number) => ({ zeniId, mainPosition: at(department, title) })
const store = { id: 'a', type: 1, department_Id: 11, department_Path: '1,10', user_Ids: [1] }
/**
 * Units a and b both have 10 in their path and c has 20, which separates them in the scope test.
 * The space in "1, 10" makes sure that ids are trimmed. Unit d has the type 8 that the
 * offered-stores test passes as `unitType`.
 */
const units = [
  store,
  { id: 'b', type: 1, department_Id: 12, department_Path: '1, 10' },
  { id: 'c', type: 1, department_Id: 21, department_Path: '1,20' },
  { id: 'd', type: 8, department_Id: 30, user_Ids: [3] },
]
/**
 * In the rights tables title 5 and receiver 9 earn something, while title 4 and department 99
 * match nothing.
 */
const setting = { jobtitleIds: [5], assigner_Ids: [9] }

test.each([
  ['admin', [true, true, true]],
  ['ta_scm_admin', [false, true, false]],
  [
    ['employee', 'ta_iot_admin'],
    [false, false, true],
  ],
  [undefined, [false, false, false]],
])('the role %s', (role, expected) => {
  expect(profiles.map(profile => isAdministrator(profile, { role }))).toEqual(expected)
})

// Each row isolates one way to earn the button. Person 1 is named by store a but has title 4,
// which is enough for maintenance only; person 2 has title 5 in that store without being named,
// which is enough for the other two.
test.each([
  ['named by the store, without the title', person(1, 11, 4), [true, false, false]],
  ['in the store with the title, not named', person(2, 11, 5), [false, true, true]],
  ['with the title elsewhere', person(2, 99, 5), [true, true, true]],
  ['in a handling unit', person(3, 99, 4), [true, false, true]],
  ['a receiver', person(9, 99, 4), [true, true, true]],
  ['anybody', person(2, 99, 4), [false, false, false]],
])('the create button for somebody %s', (_, me, expected) => {
  expect(profiles.map(one => one.listRights({ me, units, setting, isAdministrator: false }).mayCreate)).toEqual(
    expected,
  )
})

// Two nulls mean that the list found out nothing, so the answer must come from the facts. For
// receiver 9 it is then the same as with `isAdmin` true.
test.each([
  [true, false, [false, true, false]],
  [false, true, [true, false, false]],
  [null, null, [false, true, false]],
])('all units for a receiver with isAdmin %s and isAdminDepart %s', (isAdmin, isAdminDepart, expected) => {
  const facts = { me: person(9, 99, 4), units, setting, isAdministrator: false }
  expect(profiles.map(one => one.formRights(facts, { isAdmin, isAdminDepart }).seesAllUnits)).toEqual(expected)
})

// In the first row the main title 5 in department 11 gives a and the acting title 5 in 21 gives c.
// The acting position in 12 has title 4, so b is not offered.
test.each([
  ['main and acting title', false, { ...person(2, 11, 5), actingPositions: [at(12, 4), at(21, 5)] }, 'a,c'],
  ['no title', false, person(1, 11, 4), ''],
  ['no title, but the right to create', true, person(1, 11, 4), 'a'],
  ['a handling unit', false, person(3, 99, 4), 'd'],
  ['a handler', false, person(7, 99, 4), 'a,b,c,d'],
])('offered stores: %s', (_, mayCreate, me, expected) => {
  const offered = offeredStores(
    { me, units, setting },
    { mayCreate, seesAllUnits: false, unitType: 8, handlers: [{ user_Id: 7 }] },
  )
  expect(offered.map(({ id }) => id).join()).toBe(expected)
})

// Scope 1 widens the own store a by units under the managed department 10, which adds b. Somebody
// from department 99 has no store of their own and gets undefined, even though the managed
// department is the same.
test.each([
  [0, 11, 'a'],
  [1, 11, 'a,b'],
  [1, 99, undefined],
  [undefined, 11, undefined],
])('scope %s from department %s', (scope, department, expected) => {
  expect(inChargeScope(person(1, department, 4), scope, units, [{ id: 'z', type: 1, department_Id: 10 }])).toBe(
    expected,
  )
})

// For sub-tab 1 the codes 5, 0, 4, -1 leave "5,0": finished ones go and the order stays. Settings
// with finished codes only give an empty text, while the fallback "0,1" applies only when there
// are no settings at all.
test.each([
  [1, [5, 0, 4, -1], '5,0'],
  [1, [4, -1, -2], ''],
  [1, [], '0,1'],
  [2, [0], '4'],
  [3, [0], '-1'],
])('sub-tab %s with the statuses %j', (fill, codes, expected) => {
  expect(
    checkFill(
      fill,
      codes.map(status => ({ status })),
      '0,1',
    ),
  ).toBe(expected)
})

test('only goods tickets know the status 5; tickets can be cancelled until work begins', () => {
  // The plain table has no 5, so `badgeOf` falls back to "--". The goods table gives a `badge` of
  // its own, which is shown without being put in capitals.
  expect(profiles.map(({ statuses }) => badgeOf(5, statuses).text)).toEqual(['--', 'Chờ xử lý', '--'])
  // Code 5 is cancellable although it is higher than completed, 4, so comparing with a single
  // limit would not do.
  expect([-2, -1, 0, 1, 2, 3, 4, 5].filter(isCancellable)).toEqual([0, 1, 2, 5])
})

test('candidates serve the store, once each; they and the handler may edit', () => {
  const serving = (user_Id: number, value: string) =>
    ({ user_Id, additionalInfo: [{ key: 'Departments', value }] }) as TicketAssigner
  // User 1 serves the store in two entries and must come out once. User 2 serves 111, which
  // contains the text "11" but is another id, so ids have to be compared whole.
  const candidates = candidatesOf({ ref_To_Entity: store }, [serving(1, '5,11'), serving(1, '11'), serving(2, '111')])
  expect(candidates.map(({ zeniId }) => zeniId)).toEqual([1])
  expect([1, 2, 3].map(zeniId => mayHandle(iot, { zeniId }, { assignTo: { id: 3, name: '' } }, candidates))).toEqual([
    true,
    false,
    true,
  ])
})

test.each([
  [0, false],
  [1, true],
])('%s ms after 72 hours from the first completion', (more, expected) => {
  // Counting starts at the first completion, 1 March, so the limit is 4 March at midnight; from
  // the second it would be 6 March. The exact limit is still in time. The logs carry no zone and
  // are expected to be read as UTC, like the limit.
  const logs = ['2031-03-01T00:00:00', '2031-03-03T00:00:00'].map(created_At => ({ value: 4, created_At }))
  expect(isRatingExpired({ ticket_Status: 4, logs } as never, Date.parse('2031-03-04T00:00:00Z') + more)).toBe(expected)
})

// Leaves out iot, whose rater test looks only at `isRequester`. An acting title 5 does not count
// for either type. `evaluateInStore` affects maintenance alone: without it maintenance refuses,
// while scm still accepts.
test.each([
  ['named, with the title', store, person(1, 11, 5), { type: 1 }, [true, true]],
  ['not named', store, person(2, 11, 5), { type: 1 }, [false, false]],
  ['the manager', units[1], person(2, 11, 5), { type: 1 }, [true, true]],
  ['with an acting title', store, { ...person(1, 11, 4), actingPositions: [at(11, 5)] }, { type: 1 }, [false, false]],
  ['with a title for rating', store, person(1, 11, 4), { type: 2, jobtitleIds: [4] }, [true, false]],
  ['where rating is not set up', store, person(1, 11, 5), undefined, [false, true]],
  ['the representative', units[3], person(8, 99, 4), { type: 1 }, [true, true]],
  ['another of that unit', units[3], person(3, 30, 5), { type: 1 }, [false, false]],
])('rates: %s', (_, ref_To_Entity, me, evaluateInStore, expected) => {
  // Department 12 is that of unit b, which makes the person its manager, and 30 is that of unit d,
  // represented by person 8.
  const facts = {
    me,
    positions: { jobtitleIds: [5], evaluateInStore },
    unitSettings: [{ departmentId: 30, personRepresentId: 8 }],
    managed: [{ id: 12 }],
  }
  expect([maintenance, scm].map(one => one.isRater({ ref_To_Entity }, facts))).toEqual(expected)
})

describe('dependent fields', () => {
  /** An option is written as the answers above it and its own value: "x.p". */
  const field = (id: string, parent: string, ...paths: string[]): TicketFormField => {
    // "x.p" becomes the value p with `depend` holding x under the parent's id. A path without a
    // dot gets an empty `depend`, so it is offered from the start.
    const options = paths.map(path => ({
      value: path.at(-1),
      depend: path
        .split('.')
        .slice(0, -1)
        .map(value => ({ id: parent, value })),
    }))
    return {
      id,
      title: id,
      type: 8,
      formType: parent ? 'select-depend' : 'select',
      is_Required: true,
      is_Show_On_Form: true,
      defaultData: JSON.stringify(options),
    }
  }
  const root = '647563d54240bf6587898d4a'
  // "x.p.1" and "y.p.3" share p, so matching only the answer directly above would wrongly offer 3
  // beside 1. Under y, B offers only r, for which C has no option.
  const chain = [
    field(root, '', 'x', 'y'),
    field('B', root, 'x.p', 'x.q', 'y.r'),
    field('C', 'B', 'x.p.1', 'x.q.2', 'y.p.3'),
  ]
  // Two independent pairs, to show that a change in the second leaves the first alone.
  const pairs = [...chain.slice(0, 2), field('D', '', 'm', 'n'), field('E', 'D', 'm.7', 'n.8')]
  // Plays one pick per character, so option values must be single characters. Each pick goes to
  // the first field that offers it under the answers so far; one that is not offered throws at
  // `picked!`.
  const play = (rules: FieldRules, fields: TicketFormField[], picks: string) =>
    [...picks].reduce<Answer[]>((answers, value) => {
      const [picked] = fields.flatMap(one =>
        rules
          .options(fields, answers, one)
          .filter(option => option.value === value)
          .map(option => ({ one, option })),
      )
      return rules.answer(fields, answers, picked!.one, picked!.option)
    }, [])

  // Picking y after x and p changes the first answer again. The maintenance form then drops the
  // answer below, while the detail page keeps its place with `NOT_CHOSEN`. The technical form
  // drops B but keeps the "1" of C.
  test.each([
    ['maintenance, nothing chosen', maintenance.formFields, chain.slice(0, 2), '', [], ''],
    ['maintenance form', maintenance.formFields, chain.slice(0, 2), 'xpy', ['y'], 'r'],
    ['maintenance detail', maintenance.detailFields, chain.slice(0, 2), 'xpy', ['y', NOT_CHOSEN], 'r'],
    ['goods detail', scm.detailFields, pairs, 'xpm7n', ['x', 'p', 'n', NOT_CHOSEN], '8'],
    ['technical form', iot.formFields, chain, 'xp', ['x', 'p'], '1'],
    ['technical form, begun again', iot.formFields, chain, 'xp1y', ['y', '1'], ''],
    ['technical detail', iot.detailFields, chain, 'xp1q', ['x', 'q', NOT_CHOSEN], '2'],
    ['technical detail, begun again', iot.detailFields, chain, 'xp1y', ['y', NOT_CHOSEN, NOT_CHOSEN], ''],
  ])('%s', (_, rules, fields, picks, values, lastOffers) => {
    const answers = play(rules, fields, picks)
    expect(answers.map(({ value }) => value)).toEqual(values)
    expect(
      rules
        .options(fields, answers, fields.at(-1)!)
        .map(({ value }) => value)
        .join(),
    ).toBe(lastOffers)
  })

  test('an answer that is no longer offered is missing, and empty on completing', () => {
    // The last pick changes p to q, and C keeps its "1" although only 2 is offered under q.
    const answers = play(iot.formFields, chain, 'xp1q')
    expect(missingField(iot.formFields, chain, answers)?.id).toBe('C')
    const fields = chain.map(one => ({ ...one, is_Required: one.id !== 'C' }))
    // `toMatchObject` also compares the length of arrays, so C has to be the only field returned.
    expect(completionFields(fields, answers)).toMatchObject([
      { field: { id: 'C' }, value: '', options: [{ value: '2' }] },
    ])
  })

  test('a required choice that offers nothing under the answer above isn’t missing', () => {
    const fields = [field(root, '', 'x', 'y'), field('B', root, 'x.p')]
    const missing = [maintenance, scm, iot].map(({ formFields }) =>
      ['', 'x', 'y'].map(pick => missingField(formFields, fields, play(formFields, fields, pick))?.id),
    )
    // For each type: with nothing picked the root is missing, after x it is B, and after y
    // nothing, because B has no option there.
    expect(missing).toEqual([1, 2, 3].map(() => [root, 'B', undefined]))
  })

  test('a typed answer between two choices takes no options from the second', () => {
    const [first, second, last] = chain.map(one => ({ ...one, is_Required: one.id !== 'C' }))
    const note: TicketFormField = { ...first!, id: 'N', formType: 'text' }
    const fields = [first!, second!, note, last!]
    // The typed answer N stands between q and the last field. The options of C must still follow
    // from x and q, which leaves 2.
    const answers = Object.entries({ [root]: 'x', B: 'q', N: 'Gấp' }).map(([key, value]) => ({ key, value }))
    const offered = completionFields(fields, answers).at(-1)?.options
    expect([offered, iot.detailFields.options(fields, answers, last!)]).toMatchObject([
      [{ value: '2' }],
      [{ value: '2' }],
    ])
  })
})

describe('saving', () => {
  const file = { name: 'a.png', url: 'a', size: 1, isConfig: true }
  const answer = { key: 'F', value: 'x' }
  const ticket = {
    name: 'Hỏng',
    content: 'Cũ',
    ticket_Status: 1,
    created_By: { id: 1 },
    plan_End_At: '2031-03-01T10:00:00Z',
    attachments: [{ ...file, __typename: 'File' }],
    additionalInfo: [
      { ...answer, __typename: 'Pair' },
      { key: 'F', value: 'y' },
    ],
  } as unknown as CampaignTicket
  // What is sent when nothing was edited: `__typename` is gone, the creator's id becomes
  // `owner_Id`, and of the two answers to F only the first stays. The deadline goes as null
  // although the ticket has one.
  const kept = {
    name: 'Hỏng',
    content: 'Cũ',
    owner_Id: 1,
    plan_End_At: null,
    attachments: [file],
    additionalInfo: [answer],
  }

  test('erases nothing that was not touched', () => {
    expect(cardUpdate(ticket, { ticket_Status: 3 })).toEqual({ ...kept, ticket_Status: 3 })
    // 17:00 at UTC+7 is the same moment as the ticket's 10:00Z, and an unchanged deadline is
    // expected as null. The null handler must not show up as an `assignTo_Id`.
    expect(detailUpdate(ticket, { date: '2031-03-01 17:00', handlerId: null })).toEqual({
      ...kept,
      ticket_Status: 1,
    })
  })
  test('an empty place among the answers replaces none that a colleague has given since; an erased one goes', () => {
    const additionalInfo = [{ key: 'F', value: '', isPlace: true as const }]
    const sent = (given: { key: string; value: string }[]) =>
      detailUpdate(ticket, {}, { value: '', listUrl: [], additionalInfo: given }).additionalInfo
    // Both values are empty, so only `isPlace` tells them apart: with it the ticket's own x is
    // sent, without it the empty text.
    expect([sent(additionalInfo), sent([{ key: 'F', value: '' }])]).toEqual([[answer], [{ key: 'F', value: '' }]])
  })
  test('sends a first handler, and the result before the other files', () => {
    const finish = { value: 'Xong', listUrl: [{ name: 'b', url: 'b' }], additionalInfo: [{ key: 'F', value: 'z' }] }
    // The result outranks the edits: the status goes from 1 to 4, and F is sent as z and not as
    // the x in `answers`. The result's file is marked with `isConfig`.
    expect(detailUpdate(ticket, { handlerId: 7, date: '2031-03-02 08:00', answers: [answer] }, finish)).toMatchObject({
      assignTo_Id: 7,
      ticket_Status: 4,
      content: 'Xong',
      additionalInfo: finish.additionalInfo,
      attachments: [{ url: 'b', isConfig: true }, file],
    })
  })
  inTimeZones(['UTC', 'America/New_York'], () =>
    test('a deadline is picked in local time', () => {
      // Month 2 is March, as months count from 0. The expected moment is 08:00Z in UTC but 13:00Z
      // in New York, so reading the text as UTC would fail in the second zone.
      expect(detailUpdate(ticket, { date: '2031-03-02 08:00' }).plan_End_At).toBe(new Date(2031, 2, 2, 8).toISOString())
    }),
  )
})

test.each([
  ['an accepted answer, in any store', { store: ['S1'], F: ['x'] }, { F: 'x' }, 'S2', 1],
  ['another answer', { store: ['S1'], F: ['x'] }, { F: 'y' }, 'S1', 2],
  ['the store', { store: ['S1'] }, { F: 'y' }, 'S1', 1],
  ['another store', { store: ['S1'], F: ['x'] }, {}, 'S2', 2],
  ['an answer without a rule', { F: ['x'] }, { F: 'x', G: 'x' }, 'S1', 2],
  ['a number', { F: [12] }, { F: '12' }, 'S1', 1],
  ['a zone', { zone: ['Z'] }, { F: 'x' }, 'S1', 1],
  ['nobody named', { assigner: [] }, {}, 'S1', null],
])('assignment by %s', (_, rules, answers, storeId, assignTo_Id) => {
  // A row's rules join the group of assigner 1, and an `assigner` in the row replaces that 1. No
  // row gives store S9, yet 2 is expected whenever the first group does not fit, so the last group
  // serves as the fallback.
  const groups = [
    { assigner: [1], ...rules },
    { assigner: [2], store: ['S9'] },
  ].map(group => Object.entries(group).map(([type, value]) => ({ type, value })))
  const given = Object.entries<string>(answers).map(([key, value]) => ({ key, value }))
  expect(get_assigner(JSON.stringify(groups), given, storeId)).toEqual({ error: false, assignTo_Id })
})

// Covers a missing setting, broken JSON, an entry that is no group, no groups, and a group without
// entries. All must come back as `error` and not throw.
test.each([undefined, '{', '[1]', '[]', '[[]]'])('no assignment from the setting %s', text => {
  expect(get_assigner(text, [], 'S1').error).toBe(true)
})
