/*
 * Whole sessions are driven here the way a user would drive them: a form is started or handled,
 * cells are filled, and values, errors and lines are read back. `purchase` with `filled` is the
 * example that many tests share, and the first block runs each of its tests both for the creator
 * and for the confirmer. The later blocks follow what `finish` does to table lines, how currencies
 * and defaults travel between fields, and how answers from data sources arrive. Tests with pending
 * answers await `flush` before they read. The last test counts which cells React draws again.
 */
import type { ApiConfig } from '@/services/tavro/control'
import {
  EDataListType,
  EDepartmentListType,
  EEmployeeListType,
  EFlowStatus,
  EFormStatus,
  EFormValidationErrorType,
  EOperator,
  ESourceType,
  ESystemFieldIds,
} from '@/services/tavro/enums'
import { draw, drawn } from '../../../../../tests/draw'
import { callAs } from '../../../../../tests/services'
import { getControlFromSection } from '../controls'
import { namesWithCurrency } from '../equation'
import { createJobs } from '../jobs'
import { type FormSession, openForm, startForm } from '../session'
import { useCell } from '../useForm'
import {
  cellOf,
  computed,
  confirmer,
  field,
  fill,
  flowOf,
  handle,
  me,
  read,
  shownIf,
  start,
  submitted,
  table,
  uses,
} from './forms'

/**
 * Returned by a function so that each session gets controls of its own. `amount` is worked out per
 * line, `total` adds the column up, and `tax` reads that same column from another table, where it
 * also stands for the sum. `why` depends on its own line and `reason` on the total, which puts two
 * steps between a quantity and the field it reveals.
 */
const purchase = () => [
  field('note', 'textBox'),
  table('t', 2, [
    field('qty', 'number', {}, { isRequired: true }),
    field('price', 'currency'),
    field('amount', 'currency', computed('qty * price')),
    field('why', 'textBox', shownIf('qty', 'greater', '5')),
  ]),
  field('total', 'currency', computed('amount')),
  field('reason', 'textBox', shownIf('total', 'greater', '100'), { isRequired: true }),
  table('other', 1, [field('tax', 'number', computed('amount / 10'))]),
]
/**
 * The lines give 2 * 10 = 20 and 9 * 1000 = 9000, as the comma in the price is read as a thousands
 * separator. The total is 9020 and the tax 902.
 */
const filled = { 'qty.0': '2', 'price.0': '10', 'qty.1': '9', 'price.1': '1,000', 'why.1': 'Gấp', reason: 'Cần' }

// The opener decides where in a test the form changes hands: around `start` it hands over an empty
// form, around `fill` one that already has its entries.
describe.each([
  ['creating', (session: FormSession) => session],
  ['handling', handle],
])('%s', (_, open) => {
  test('sums and conditions follow a cell; what is hidden is empty, and comes back as it was', () => {
    const session = fill(open(start(purchase())), filled)
    expect(['amount', 'total', 'tax', 'why', 'reason'].map(id => read(session, id))).toEqual([
      ['20', '9000'],
      '9020',
      ['902'],
      ['', 'Gấp'],
      'Cần',
    ])
    expect(session.cell(...cellOf(session, 'why.0')).isHidden).toBe(true)
    // One cell hides two fields: with 0 pieces `why` loses its condition in the same line, and the
    // total drops to 20, which hides `reason` outside the table.
    fill(session, { 'qty.1': '0' })
    expect([read(session, 'why'), read(session, 'reason'), session.cell('reason').isHidden]).toEqual([
      ['', ''],
      '',
      true,
    ])
    // Nothing is typed into `why` or `reason` again; their texts come back because the session
    // kept them while the fields were hidden.
    fill(session, { 'qty.1': '9' })
    expect([read(session, 'why'), read(session, 'reason')]).toEqual([['', 'Gấp'], 'Cần'])
  })

  test('lines come and go with their entries, count and sums, and an editor can take it all back', () => {
    const session = open(fill(start(purchase()), filled))
    // The checkpoint has to be taken before the first change to the table, as `undo` returns to
    // this moment.
    const undo = session.checkpoint('t')
    // The new line comes after the one at index 0, so `qty.1` is now the new line and the old
    // second line has moved to index 2. The amounts are then 20, 5 and 9000.
    session.insertLine('t', 0)
    fill(session, { 'qty.1': '1', 'price.1': '5', note: 'Đến muộn' })
    expect([read(session, 'amount'), read(session, 'total')]).toEqual([['20', '5', '9000'], '9025'])
    // Without the 9000 the total is 25, below the 100 that `reason` needs, so this removal empties
    // a field outside the table.
    session.deleteLine('t', 2)
    expect([session.control('t')?.totalRow, read(session, 'total'), read(session, 'reason')]).toEqual([2, '25', ''])
    session.deleteAllLines('t')
    expect([session.control('t')?.lineIds, read(session, 'total')]).toEqual([[], '0'])
    undo()
    // Undoing brings back the table and what hangs on it, but the note, which was written after
    // the checkpoint and outside the table, stays as it is.
    expect(['total', 'reason', 'note'].map(id => read(session, id))).toEqual(['9020', 'Cần', 'Đến muộn'])
    expect(session.editedIds.has('t')).toBe(false)
  })

  test('a hidden section is empty, and sums elsewhere follow', () => {
    const second = [table('t', 3, [field('cost')]), field('double', 'number', computed('a * 2'))]
    const first = [field('a'), field('on'), field('sum', 'number', computed('cost + double'))]
    const session = open(
      fill(start(first, { second, secondConfig: shownIf('on', 'hasNoValue') }), {
        a: '4',
        'cost.0': '1',
        'cost.2': '2',
      }),
    )
    // The costs give 1 + 2 and `double` gives 4 * 2, together 11.
    expect(read(session, 'sum')).toBe('11')
    // Hiding the section takes both parts out of the sum, the entered costs as well as the
    // computed `double`. The table of three lines then reads as a single blank one.
    expect([read(fill(session, { on: '1' }), 'sum'), read(session, 'cost')]).toEqual(['0', ['']])
    expect(read(fill(session, { on: '' }), 'sum')).toBe('11')
  })

  test('a half-typed number costs no other field its value', () => {
    const ifLong = shownIf('days', 'greater', '5')
    const items = table('t', 1, [field('cost'), field('why', 'textBox', shownIf('cost', 'hasValue'))], ifLong)
    const fields = [field('days'), field('cover', 'textBox', ifLong), items]
    const session = open(start([...fields, field('sum', 'number', computed('cost'))]))
    fill(session, { days: '10' }).insertLine('t')
    fill(session, { cover: 'Bình', 'cost.0': '1', 'cost.1': '2', 'why.1': 'Gấp' })
    const values = () => ['cover', 'cost', 'why', 'sum'].map(id => read(session, id))
    // `type` stands for single keystrokes, in contrast to `fill`. On the way from 10 to 12 the
    // field holds 1 and then nothing, and either of these hides whatever needs more than 5.
    const type = (text: string) => session.type('days', text)
    type('1')
    expect(values()).toEqual(['', [''], [''], '0'])
    type('')
    type('12')
    // The second line, which was added by hand, has to return along with its entries, and so does
    // `why`, whose condition lies inside the hidden table.
    expect(values()).toEqual(['Bình', ['1', '2'], ['', 'Gấp'], '3'])
  })

  test('an error goes when its own cell is mended', () => {
    const session = fill(open(start(purchase())), { 'price.0': '5', 'price.1': '5' })
    session.setCurrency('price', { code: 'USD' })
    // The currency was set on `price` and reaches `total` by way of `amount`.
    expect(session.cell('total').currency).toEqual({ code: 'USD' })
    expect(session.validate().map(error => error.controlId)).toEqual(['qty', 'qty'])
    // A lone minus sign is no number, so the second line keeps its error while the first one loses
    // its own.
    fill(session, { 'qty.0': '1', 'qty.1': '-' })
    expect(session.errors.map(error => error.lineId)).toEqual([cellOf(session, 'qty.1')[1]])
  })
})

test.each([
  ['the line that it names', [2], [false, true]],
  ['the empty lines', [], [true, false]],
])('a budget check marks %s, until it is changed', (_, orderLines, marked) => {
  // The second line gets a quantity so that the first is the empty one, which the case without
  // order lines has to find.
  const session = fill(start(purchase()), { 'qty.1': '9' })
  const marks = () => [0, 1].map(line => session.cell(...cellOf(session, `qty.${line}`)).isBudgetError)
  // Order lines count from 1, so 2 means the line at index 1.
  session.setErrorBudget({ code: null, controlIds: ['qty'], orderLines, errorCostControlInTable: [] })
  expect([marks(), session.cell('t').isBudgetError]).toEqual([marked, true])
  // Changing the marked cell clears its mark and, as no other is left, that of the table too.
  fill(session, { [`qty.${marked.indexOf(true)}`]: '3' })
  expect([marks(), session.cell('t').isBudgetError]).toEqual([[false, false], false])
})

test('lines that come without the list of their ids stay when one more comes', () => {
  const form = submitted(fill(start([table('t', 2, [field('qty')])]), { 'qty.0': '1', 'qty.1': '2' }))
  // The ids of the lines are taken away from the form as if they had come without them. The
  // insertion must then find the two existing lines by other means, or their values would be lost.
  getControlFromSection('t', form)!.lineIds = null
  const session = openForm({ form, colleague: confirmer })
  session.insertLine('t')
  expect(read(session, 'qty')).toEqual(['1', '2', ''])
})

test('a half-way sum hides nothing', () => {
  const [gap, kept] = [
    field('gap', 'number', computed('a - same')),
    field('kept', 'textBox', shownIf('gap', 'less', '1')),
  ]
  // The layout is the reverse of the order of calculation. When `a` goes from 1 to 50, working out
  // `gap` before `same` would give 50 - 1 = 49 and hide `kept`, although the final result is 0
  // again.
  const session = start([kept, gap, field('same', 'number', computed('a')), field('a')])
  expect(read(fill(fill(session, { a: '1', kept: 'Giữ' }), { a: '50' }), 'kept')).toBe('Giữ')
})

test('a field that one line asks for survives the editing of another', () => {
  const session = start([table('t', 2, [field('qty')]), field('why', 'textBox', shownIf('qty', 'greater', '5'))])
  // `why` stands outside the table, so one line with more than 5 is enough to show it. The 1 in
  // the second line must not decide alone.
  expect(read(fill(session, { 'qty.0': '9', why: 'Gấp', 'qty.1': '1' }), 'why')).toBe('Gấp')
})

test('a slip of the confirmer costs the creator no answer, nor a unit that was chosen for its person', () => {
  const ifLarge = shownIf('amount', 'greater', '100')
  const fields = [
    field('guarantee', 'textBox', ifLarge),
    field('who', 'employee', ifLarge),
    field('unit', 'department', ifLarge),
  ]
  const usedBy = [uses('unit', 'who', 'controlDeptConfig')]
  const written = fill(start(fields, { second: [field('amount')], usedBy }), { amount: '500' })
  const who = { text: 'An', value: me.zeniId, userId: '' }
  // The person goes in first and the unit in a second step. Choosing the person can set the unit,
  // so the other order could overwrite the 30 that is chosen by hand.
  fill(fill(written, { guarantee: 'Có', who }), { unit: { text: 'Kho B', value: 30 } })
  const session = handle(written)
  session.selectRounds(['r2'])
  const values = () => fields.map(({ id }) => read(session, id))
  const before = values()
  expect(before[0]).toBe('Có')
  // 50 is below the limit of 100, so the confirmer's entry hides three fields in the section of
  // the creator.
  fill(session, { amount: '50' })
  expect(values()).toEqual(['', '', ''])
  fill(session, { amount: '500' })
  // The unit has to be the chosen one again. Restoring the person must not count as a new choice
  // that sets the unit afresh.
  expect(values()).toEqual(before)
})

describe('tables', () => {
  const isRequired = true
  // A new line already holds a person and the amount 5 * 2 = 10. `what` is required and has no
  // default, so it tells a line that was begun from one that merely exists.
  const columns = () => [
    field('what', 'textBox', {}, { isRequired }),
    field('who', 'employee', { employeeConfig: { listType: EEmployeeListType.all } }),
    field('note', 'textBox'),
    field('amount', 'number', computed('5 * 2')),
  ]
  const fixed = { tableConfig: { editTableDataSetting: { isAllowAddRow: false } } }
  // The columns after the name are changes to the table, entries, fields asked for and lines left.
  // The entry in the second line makes both lines ask for `what`, whereas a complete first line
  // lets the untouched second one go. Where adding lines isn't allowed, the blank one stays and
  // asks for nothing.
  test.each([
    ['a line of defaults is none', {}, {}, [], 0],
    ['a line that was begun is one', {}, { 'note.1': 'Gấp' }, ['what', 'what'], 2],
    ['a whole line stays alone', {}, { 'what.0': 'Ghế' }, [], 1],
    ['a table that needs a line asks for one', { isRequired }, {}, ['what'], 2],
    ['where no line can be added, all stay', { controlConfig: fixed }, { 'what.0': 'Ghế' }, [], 2],
  ])('%s', (_, more, values, asked, left) => {
    const session = fill(start([{ ...table('t', 2, columns()), ...more }]), values)
    // `finish` does two things: it returns the errors and removes the lines that don't count. The
    // number of lines is therefore read after it.
    expect(session.finish().map(({ controlId }) => controlId)).toEqual(asked)
    // Defaults alone don't count as input, so `hasInputData` is true just in the rows where the
    // test enters something.
    expect([session.control('t')?.lineIds?.length, session.hasInputData]).toEqual([
      left,
      Object.keys(values).length > 0,
    ])
  })

  test('a line counts if what came by itself is all that it needs', () => {
    const session = start([table('t', 1, columns().slice(1))])
    session.finish()
    // Without `what` nothing in the line is required, so the defaults suffice and the line stays,
    // unlike the first row of the table above.
    expect(read(session, 'who')).toEqual([expect.stringContaining('An')])
  })

  // This changes the session, since `finish` removes lines. In the arrays below it comes before
  // `read`, so the values are those after the removal.
  const asked = (session: FormSession) => session.finish().map(({ controlId }) => controlId)

  test('whoever was added to a list, or stands before others, is asked for and not left out', () => {
    const who = { ...columns()[1]!, isRequired }
    const fields = [table('t', 1, [who, field('nights', 'number', {}, { isRequired })])]
    const binh = { text: 'Bình', value: 9, userId: '' }
    const first = start(fields)
    first.insertLine('t')
    // The first line holds nothing but its default person, yet it stands before a complete one, so
    // its nights are asked for instead of the line being dropped.
    expect(asked(fill(first, { 'who.1': binh, 'nights.1': '2' }))).toEqual(['nights'])

    const last = fill(start(fields), { 'who.0': binh, 'nights.0': '2' })
    // The form is handed over before `last` gets its second line, so `round` begins with one
    // complete line and adds another of its own.
    const round = handle(last)
    last.insertLine('t')
    // The added line has just the person it began with. Once it has been saved in a draft and
    // opened again, it counts as an entry, and its nights are missing.
    expect(asked(startForm({ flow: flowOf(fields), draft: last.snapshot(), colleague: me }))).toEqual(['nights'])
    round.insertLine('t')
    // The person is `me`, but entered by the confirmer, so the line was begun on purpose and can't
    // be left out.
    expect(asked(fill(round, { 'who.1': { text: 'An', value: me.zeniId, userId: '' } }))).toEqual(['nights'])
  })

  test('where nothing is required the lines of the form keep their places, and an empty one that was added goes', () => {
    const session = fill(start([table('t', 4, [field('month')])]), { 'month.0': '1', 'month.2': '3' })
    session.insertLine('t')
    // Five lines go in and four remain. The blanks at index 1 and 3 belong to the original form
    // and keep their place, while the one added at the end is removed.
    expect([asked(session), read(session, 'month')]).toEqual([[], ['1', '', '3', '']])
  })

  test('a budget check finds no empty lines after the last, but in a forgotten table something to mark', () => {
    const round = handle(start([{ ...table('t', 2, [field('cost')]), isCostControlField: true }]))
    // An untouched table keeps both blank lines, so that a failed check has cells to mark.
    expect([asked(round), read(round, 'cost')]).toEqual([[], ['', '']])
    // As soon as one line has a cost, the blank one after it goes.
    expect([asked(fill(round, { 'cost.0': '5' })), read(round, 'cost')]).toEqual([[], ['5']])
  })

  test('an empty table is left out by its writer, and stays as it came for whoever only confirms', () => {
    const session = start([table('t', 2, [field('month')])])
    // The round is opened before the writer finishes, so it still has both blank lines.
    const round = handle(session)
    expect([asked(session), read(session, 'month')]).toEqual([[], []])
    expect([asked(round), read(round, 'month')]).toEqual([[], ['', '']])
  })

  test('a table that was hidden brings its line back also after an attempt to send', () => {
    const session = start([field('has'), table('t', 1, [field('cost')], shownIf('has', 'hasValue'))])
    fill(fill(session, { has: '1' }), { 'cost.0': '5' })
    // The attempt to send is made while the table is hidden. It must not discard the line that is
    // kept for the table's return.
    expect(asked(fill(session, { has: '' }))).toEqual([])
    expect(read(fill(session, { has: '1' }), 'cost')).toEqual(['5'])
  })

  test('a table that is left out adds 0, so what hangs on its sum stays', () => {
    const why = field('why', 'textBox', shownIf('sum', 'less', '100'), { isRequired })
    const session = start([table('t', 1, columns()), field('sum', 'number', computed('amount')), why])
    // The line of defaults is dropped, and the sum goes from 10 to 0. It has to be 0 and not
    // empty, because an empty number isn't less than 100 and `why` would be hidden along with its
    // text.
    expect([asked(fill(session, { why: 'Tự lo' })), read(session, 'sum'), read(session, 'why')]).toEqual([
      [],
      '0',
      'Tự lo',
    ])
  })

  // The first line has its required person by default, so it is complete as it stands and isn't
  // fresh. The second has a required field that `a` keeps hidden, so there is nothing in it yet
  // and it can take the next entry.
  test.each([
    ['complete by itself', [{ ...columns()[1]!, isRequired }, field('note', 'textBox')], false],
    [
      'empty, while what it must have is hidden',
      [field('why', 'textBox', shownIf('a', 'hasValue'), { isRequired })],
      true,
    ],
  ])('whether a line is offered for the next entry: %s', (_, controls, isOffered) => {
    const session = start([field('a'), table('t', 1, controls)])
    expect(session.isFreshLine('t', session.control('t')!.lineIds![0]!)).toBe(isOffered)
  })

  test('a line that was added by mistake costs no question where it need not name the person that it begins with', async () => {
    const session = fill(start([table('t', 1, columns())]), { 'what.0': 'Ghế' })
    for (const one of [session, handle(session)]) {
      one.insertLine('t')
      // The default person may still be on its way after the insertion, so the session is flushed
      // before the two persons are counted.
      await one.flush()
      expect(read(one, 'who')).toHaveLength(2)
      // The person isn't required here, so the default doesn't hold the added line, and it goes
      // without a question about `what`.
      expect([asked(one), read(one, 'what')]).toEqual([[], ['Ghế']])
    }
  })

  test('until something is filled in, a line is offered again, whomever it begins with', () => {
    const who = { ...columns()[1]!, isRequired }
    const session = fill(start([table('t', 1, [columns()[0]!, who])]), { 'what.0': 'Ghế' })
    const added = session.insertLine('t')
    // The line has its required person already, but it came by itself. Only the entry in `what`
    // below ends the freshness.
    expect(session.isFreshLine('t', added)).toBe(true)
    expect(fill(session, { 'what.1': 'Bàn' }).isFreshLine('t', added)).toBe(false)
  })

  test('lines that come into sight ask for nothing that is hidden in them', () => {
    const which = field('which', 'textBox', shownIf('kind', 'equal', '3'), { isRequired })
    const guests = table('t', 2, [field('kind'), which, field('cost')], shownIf('has', 'hasValue'))
    const session = fill(start([field('has'), guests]), { has: '1' })
    // `which` is required but needs a `kind` of 3, and `kind` is empty in both lines. Showing the
    // table must apply the conditions inside it as well.
    expect(asked(fill(session, { 'cost.0': '5', 'cost.1': '5' }))).toEqual([])
  })
})

test('nobody is asked for what they can’t type, nor for a day that passed while others decided', () => {
  const after = {
    isActive: true,
    autoType: ESourceType.controlData,
    operator: EOperator.plus,
    leftField: { fieldId: 'from' },
  }
  const fields = [
    field('from', 'date', { dateConfig: { isAllowPast: true } }),
    field('to', 'date', { autoInput: { ...after, rightAddByValue: { days: 1 } } }, { isRequired: true }),
    field('sum', 'number', computed('5 / none'), { isRequired: true }),
    field('due', 'date', {}, { data: '2020-01-01T00:00:00.000Z' }),
  ]
  const written = start(fields)
  // `to` is empty because its start is, and `due` lies in the past. The sum is required too, but
  // its equation names an unknown field and nobody could type a result, so it isn't reported.
  expect(written.validate().map(({ controlId }) => controlId)).toEqual(['to', 'due'])
  // The confirmer handles the same values and is asked for neither: the missing day can't be typed
  // in this round, and the old date was the creator's.
  expect(handle(written).validate()).toEqual([])
  // Emptying `due` is enough to end its error, as the field isn't required.
  expect(fill(written, { due: '' }).errors.map(({ controlId }) => controlId)).toEqual(['to'])
})

test('what the service refused is marked until it is changed', () => {
  const session = start([table('t', 2, [field('qty')]), field('a')])
  const [, lineId] = cellOf(session, 'qty.1')
  const refused = { id: 'e', controlId: 'qty', lineId, type: EFormValidationErrorType.none }
  session.setErrors([refused])
  fill(session, { a: '1', 'qty.0': '1' })
  // Neither the change to another field nor the one in the same column but another line touches
  // the refusal. It belongs to a control together with a line id.
  expect(session.errors).toEqual([refused])
  expect(fill(session, { 'qty.1': '1' }).errors).toEqual([])
})

test('a draft keeps no verdict that its writer had put into a reviewer’s section', () => {
  const flow = flowOf([field('a')], { second: [field('verdict'), field('double', 'number', computed('verdict * 2'))] })
  const session = fill(startForm({ flow, colleague: me }), { a: '1', verdict: '2' })
  // The section is closed to the creator after the session has filled it in. The draft below
  // therefore holds a verdict that its writer has no longer the right to give.
  flow.permission!.permissionCreator!.inputSectionIds = ['s1']
  const draft = { ...session.snapshot(), permission: flow.permission, status: EFormStatus.draft }
  const opened = startForm({ flow, draft, colleague: me })
  // The verdict is emptied on opening, and `double`, which was 4, has to follow it instead of
  // keeping a sum without its source.
  expect(['a', 'verdict', 'double'].map(id => read(opened, id))).toEqual(['1', '', ''])
  expect(opened.hasInputData).toBe(false)
})

test('an older choice has an id and a name, and is one', () => {
  const data = JSON.stringify({ id: 'a', name: 'Kho' })
  const session = start([field('where', 'singleCheck', {}, { isRequired: true, data })])
  // The stored option has `id` and `name` where the other tests have `value` and `text`. It must
  // pass as a choice, or the required field would be reported as empty.
  expect(session.validate()).toEqual([])
})

test('a sum over two currencies is refused until they agree, or one of the amounts is gone', () => {
  const [vnd, usd] = [{ code: 'VND' }, { code: 'USD' }]
  const session = start([
    field('kind', 'textBox'),
    field('a', 'currency', { currencyConfig: vnd }),
    field('b', 'currency', { currencyConfig: usd, ...shownIf('kind', 'hasNoValue') }),
    field('x', 'currency', computed('a + b')),
  ])
  // Validating comes first in the array, so the currency is read from the state after it.
  const seen = () => [session.validate().map(({ type }) => type), session.cell('x').currency?.code]
  expect(seen()[0]).toEqual([])
  fill(session, { b: '5' })
  // `a` has VND set but no amount, so it has no say, and the sum takes the USD of `b`.
  expect(seen()).toEqual([[], 'USD'])
  fill(session, { a: '7' })
  // With both amounts present there is no common currency, so the sum has none and the error names
  // its two sources.
  expect(seen()).toEqual([[EFormValidationErrorType.mixedCurrency], undefined])
  expect(namesWithCurrency(session.errors[0]!.relativeControls, session.form)).toBe('a (VND), b (USD)')
  // Filling `kind` hides `b`, which removes its amount from the sum and leaves VND alone.
  fill(session, { kind: 'Trong nước' })
  expect([seen(), session.errors]).toEqual([[[], 'VND'], []])
  fill(session, { kind: '' })
  // `b` is visible again with its 5 USD, so the conflict would return if its currency weren't
  // changed before validating.
  session.setCurrency('b', vnd)
  expect(seen()).toEqual([[], 'VND'])
})

test('an amount without a currency has the usual one', () => {
  const vnd = { code: 'VND' }
  const amounts = [field('a', 'currency'), field('b', 'currency', { currencyConfig: vnd })]
  const session = start([...amounts, field('x', 'currency', computed('a + b'))])
  session.setProps({ systemSetting: { currencySetting: { currencies: [vnd], defaultCurrency: 'VND' } } })
  expect(session.validate()).toEqual([])
})

test('a confirmer’s currency must also agree with a sum in a closed section', () => {
  const amount = (id: string) => field(id, 'currency', { currencyConfig: { code: 'VND' } })
  // The sum and `a` stand in the creator's section, `b` in the one of the second round. The
  // confirmer can change one part of the sum but not the sum's own section.
  const form = fill(start([amount('a'), field('x', 'currency', computed('a + b'))], { second: [amount('b')] }), {
    a: '1',
  })
  const session = handle(form)
  session.selectRounds(['r2'])
  fill(session, { b: '2' }).setCurrency('b', { code: 'USD' })
  // The error belongs to `x`, outside the chosen round. It has to be reported all the same, since
  // it is the confirmer's USD that clashes with the VND of `a`.
  expect(session.validate()).toMatchObject([{ controlId: 'x', type: EFormValidationErrorType.mixedCurrency }])
})

test('a renamed option keeps what it counts as', () => {
  const session = fill(start([field('a', 'singleSelect')]), { a: { text: 'Cũ', value: 1, computationValue: 5 } })
  session.setErrors([
    {
      id: 'e',
      controlId: 'a',
      type: EFormValidationErrorType.dataSourceChangedName,
      optionValue: 1,
      optionNameChanged: 'Mới',
    },
  ])
  // Receiving the error already replaces the name in the stored option, matched by the value 1.
  // The 5 that equations read has to survive this.
  expect(JSON.parse(session.cell('a').data)).toEqual({ text: 'Mới', value: 1, computationValue: 5 })
  // Another option ends the error, as it no longer concerns the value that was renamed.
  expect(fill(session, { a: { text: 'Khác', value: 2 } }).errors).toEqual([])
})

test('a new line undoes no correction of the others, and brings what is worked out up to date', () => {
  // The granted number is the one asked for, times 1, as a suggestion that can be overwritten.
  const autoInput = {
    isActive: true,
    autoType: ESourceType.controlData,
    operator: EOperator.multi,
    leftField: { fieldId: 'asked' },
    directValue: '1',
  }
  const items = table('t', 4, [field('asked'), field('granted', 'number', { autoInput })])
  const written = { 'asked.0': '5', 'asked.1': '5', 'asked.2': '5', 'asked.3': '5' }
  const granted = { 'granted.0': '5', 'granted.1': '5', 'granted.3': '5' }
  const session = handle(fill(start([items]), { ...written, ...granted }))
  fill(session, { 'granted.0': '3', 'granted.1': '', 'asked.3': '8' })
  session.insertLine('t')
  // The corrected 3 and the cell that was emptied on purpose stay, the untouched 5 stays too, and
  // the last old line follows its new request to 8. The added line has no request yet, so nothing
  // is granted in it.
  expect(read(session, 'granted')).toEqual(['3', '', '5', '8', ''])
})

test('a fixed default goes into the new line only', () => {
  const autoInput = { isActive: true, autoType: ESourceType.inputValue, directValue: '1' }
  const session = handle(fill(start([table('t', 1, [field('qty', 'number', { autoInput })])]), { 'qty.0': '7' }))
  session.insertLine('t')
  // The 7 differs from the default but was entered, so inserting a line must not run the default
  // over the existing ones.
  expect(read(session, 'qty')).toEqual(['7', '1'])
})

test('defaults fill a new form, never a draft, and a unit follows its person', () => {
  // Person and unit each follow the other, so a change in one must not come back round and undo
  // itself.
  const flow = flowOf(
    [
      field('who', 'employee', { employeeConfig: { listType: EEmployeeListType.all } }),
      field('unit', 'department', { departmentConfig: { listType: EDepartmentListType.byEmp } }),
    ],
    { usedBy: [uses('unit', 'who', 'controlDeptConfig'), uses('who', 'unit', 'controlEmpConfig')] },
  )
  const session = startForm({ flow, colleague: me })
  expect(['who', 'unit'].map(id => JSON.parse(session.cell(id).data).value)).toEqual([1, 10])
  // Unit 30 doesn't belong to the person, so the person gives way to the unit that was chosen
  // last.
  expect(read(fill(session, { unit: { text: 'Khác', value: 30 } }), 'who')).toBe('')
  // Somebody with several units has none by default.
  const mine = fill(startForm({ flow, colleague: me }), { unit: null })
  // The unit is emptied first and 20 chosen afterwards. The person is still 1, so a unit that fits
  // leaves the person in place.
  expect(JSON.parse(read(fill(mine, { unit: { text: 'Kho', value: 20 } }), 'who') as string).value).toBe(1)
  // The snapshot was taken when `who` was empty. Opening it as a draft must not fill in the
  // default again.
  expect(read(startForm({ flow, colleague: me, draft: session.snapshot() }), 'who')).toBe('')
  expect(() => startForm({ flow: { ...flow, status: EFlowStatus.deleted }, colleague: me })).toThrow(
    'Invalid flow status',
  )
})

describe('data sources', () => {
  // The placeholder in the address is replaced by the id of the source, and the parameter takes
  // the text of `item`, put into its format and encoded.
  const api: ApiConfig = { id: 'prices', apiId: 'default', url: 'https://prices.example/{configId}', methodType: 'GET' }
  const params = [{ name: 'q', valueType: ESourceType.controlData, fieldId: 'item', format: 'ma:{query}' }]
  const dataSourceConfig = { dataListType: EDataListType.api, id: 'prices', params }
  const flow = flowOf([
    field('item', 'textBox'),
    field('free', 'textBox'),
    field('price', 'remoteData', { dataSourceConfig, ...shownIf('free', 'hasNoValue', undefined, 'textBox') }),
  ])

  test('one is asked once typing has paused or the form is sent; a failure keeps the value and says so', async () => {
    await callAs('An')
    const body = JSON.stringify({ data: { data: [{ value: 5, text: 'Năm' }] } })
    // A response body can be read once, so each call gets a new `Response`.
    const asked = jest.fn(async (_: unknown) => new Response(body))
    globalThis.fetch = asked
    const session = startForm({ flow, colleague: me, apis: [api] })
    // Two entries follow each other without a pause, and just the last one may lead to a request.
    // Its ampersand has to be encoded, or it would split the query in two.
    await fill(fill(session, { item: 'a' }), { item: 'a&b' }).flush()
    expect(asked.mock.calls.map(([url]) => String(url))).toEqual(['https://prices.example/prices?q=ma%3Aa%26b'])
    asked.mockImplementation(async () => new Response('', { status: 401 }))
    await fill(session, { item: 'c' }).flush()
    // The old price stays visible after the failure, with `lookUp` telling that it doesn't belong
    // to the new item.
    expect(session.cell('price')).toMatchObject({ data: '{"value":5,"text":"Năm"}', lookUp: 'failed' })
    expect(session.outdated?.controlId).toBe('price')
    asked.mockImplementation(async () => new Response(body))
    // Nothing is entered before this flush, so it is the flush itself that asks again after a
    // failure.
    await session.flush()
    expect(session.outdated).toBeUndefined()
  })

  test('what a source hasn’t delivered is missed, until it is left empty by hand; a draft asks for it again', async () => {
    await callAs('An')
    globalThis.fetch = jest.fn(async () => new Response('', { status: 401 }))
    const session = startForm({ flow, colleague: me, apis: [api] })
    await fill(session, { item: 'a' }).flush()
    // Taken while the price is missing, so the draft carries the gap that is filled at the end of
    // the test.
    const draft = session.snapshot()
    expect(session.outdated?.controlId).toBe('price')
    // A hidden price is missed by nobody. Once it is shown again the source is asked anew, and as
    // it still fails the field is outdated again.
    expect(fill(session, { free: 'Quà tặng' }).outdated).toBeUndefined()
    await fill(session, { free: '' }).flush()
    expect(session.outdated?.controlId).toBe('price')
    // Emptying the field by hand is an answer in itself, so it ends the waiting although the
    // source hasn't delivered.
    expect(fill(session, { price: null }).outdated).toBeUndefined()
    globalThis.fetch = jest.fn(
      async () => new Response(JSON.stringify({ data: { data: [{ value: 5, text: 'Năm' }] } })),
    )
    const again = startForm({ flow, colleague: me, apis: [api], draft })
    await again.flush()
    expect(read(again, 'price')).toBe('{"value":5,"text":"Năm"}')
  })

  test('a source that refuses takes nobody their choice', async () => {
    await callAs('An')
    // The request succeeds here, and the refusal stands in the data. Taken for a list of options,
    // it wouldn't contain the chosen one and would cost the user the choice.
    globalThis.fetch = jest.fn(async () => new Response(JSON.stringify({ data: { data: [{ error: 'Quá tải' }] } })))
    const fields = [field('item', 'textBox'), field('supplier', 'singleSelect', { dataSourceConfig })]
    const session = startForm({ flow: flowOf(fields), colleague: me, apis: [api] })
    fill(session, { item: 'a', supplier: { text: 'Kho', value: 1 } })
    await fill(session, { item: 'b' }).flush()
    expect([JSON.parse(read(session, 'supplier') as string).text, session.outdated?.controlId]).toEqual([
      'Kho',
      'supplier',
    ])
  })

  test.each([
    ['further on in the new list', 'Kho', 'Kho'],
    ['not in it', 'Xưởng', undefined],
  ])('a choice that is %s', async (_, text, left) => {
    await callAs('An')
    // Three rows a page, whatever is asked for.
    const offers = ['Bếp', 'Cửa hàng', 'Chợ', 'Kho'].map((name, value) => ({ value, text: name }))
    globalThis.fetch = jest.fn(async address => {
      const query = new URL(String(address)).searchParams.get('query') ?? ''
      const found = offers.filter(offer => offer.text.includes(query))
      // `totalCount` tells that there is more than the page shows. The page itself starts at the
      // first match whatever is asked for, so "Kho" can be reached by a query but not by paging.
      return new Response(JSON.stringify({ data: { data: found.slice(0, 3), totalCount: found.length } }))
    })
    const fields = [field('item', 'textBox'), field('supplier', 'singleSelect', { dataSourceConfig })]
    const session = startForm({ flow: flowOf(fields), colleague: me, apis: [api] })
    fill(session, { item: 'a', supplier: { text, value: text === 'Kho' ? 3 : 9 } })
    await fill(session, { item: 'b' }).flush()
    // A choice that was taken out reads as an empty text, which JSON can't parse, hence the empty
    // object in its place.
    expect(JSON.parse((read(session, 'supplier') as string) || '{}').text).toBe(left)
  })

  test('a slip in what a list follows costs no choice, unless it was taken out by hand', async () => {
    await callAs('An')
    globalThis.fetch = jest.fn(async address => {
      // The option is offered for item "a" alone, so switching to "b" takes the choice away and
      // switching back can restore it.
      const data = String(address).includes('ma%3Aa') ? [{ value: 3, text: 'Kho' }] : []
      return new Response(JSON.stringify({ data: { data, totalCount: data.length } }))
    })
    const supplier = field('supplier', 'singleSelect', { dataSourceConfig, ...shownIf('on', 'hasNoValue') })
    const fields = [field('item', 'textBox'), field('on'), table('t', 2, [supplier])]
    const session = startForm({ flow: flowOf(fields), colleague: me, apis: [api] })
    const kho = { text: 'Kho', value: 3 }
    const chosenWith = async (item: string) => {
      await fill(session, { item }).flush()
      return (read(session, 'supplier') as string[]).map(data => data.includes('Kho'))
    }
    fill(session, { item: 'a', 'supplier.0': kho, 'supplier.1': kho })
    // The awaits run in the order of the array, first the slip to "b", then the correction to "a".
    expect([await chosenWith('b'), await chosenWith('a')]).toEqual([
      [false, false],
      [true, true],
    ])
    // Emptied while "a" is in force. From here on the second line has no choice that could be
    // restored, while the first still has one.
    fill(session, { 'supplier.1': null })
    expect([await chosenWith('b'), await chosenWith('a')]).toEqual([
      [false, false],
      [true, false],
    ])
    await chosenWith('b')
    fill(session, { on: '1' })
    // The suppliers are hidden now, so the answer for "a" must not put the choice back into a
    // field that has to be empty.
    expect(await chosenWith('a')).toEqual([false, false])
  })

  test('a late answer is dropped, and a failed upload is reported', async () => {
    const jobs = createJobs(() => {})
    const [older, newer] = [jest.fn(), jest.fn()]
    let answer = (_: () => void) => {}
    // The job ends with a function that applies its result. Holding on to `resolve` lets the test
    // answer the first job after the second one has begun under the same key.
    jobs.start('cell', () => new Promise(resolve => (answer = resolve)))
    jobs.start('cell', async () => newer)
    answer(older)
    // The rejection is caught here so that it doesn't surface as an unhandled one. The jobs still
    // have to remember it, which makes the flush below return false.
    jobs.track(Promise.reject(new Error('lost'))).catch(() => {})
    expect(await jobs.flush()).toBe(false)
    expect([older.mock.calls.length, newer.mock.calls.length, jobs.isBusy()]).toEqual([0, 1, false])
  })

  test('a budget query follows its unit', () => {
    const budgetConfig = {
      usedDepartmentType: ESourceType.controlData,
      usedDepartmentValue: 'unit',
      dateType: ESourceType.inputValue,
      dateValue: '2031-03-01',
    }
    const session = handle(
      start([field('unit', 'department'), field('b', 'budget', { budgetConfig })], {
        usedBy: [uses('b', 'unit', 'controlBudgetParameter')],
      }),
    )
    // With no unit chosen the part for the department is missing, and the query begins with the
    // separator. The date is written as midnight in UTC.
    expect(session.cell('b').url).toBe('&expectedSpendDate=2031-03-01T00:00:00.000Z')
    expect(fill(session, { unit: { text: 'Kho', value: 10 } }).cell('b').url).toMatch(/^departmentId=10&/)
  })

  test('a budget query has the moment at which the form was made, which comes without its zone', () => {
    const budgetConfig = { dateType: ESourceType.systemField, dateValue: ESystemFieldIds.createdAt }
    const form = { ...submitted(start([field('b', 'budget', { budgetConfig })])), createdAt: '2031-02-28T23:00:00' }
    // JavaScript reads a time without a zone as local time, which could move 23:00 to another hour
    // or day. The moment has to be taken as UTC and come out unchanged.
    expect(openForm({ form, colleague: confirmer }).cell('b').url).toBe('&expectedSpendDate=2031-02-28T23:00:00.000Z')
  })
})

test('a value that has to be asked for gives way to a newer one', async () => {
  const session = start([field('a', 'textBox')])
  // `withResolvers` keeps the first answer open until the second has been given, so the older
  // value arrives last and must still lose.
  const late = Promise.withResolvers<string>()
  session.setLater('a', late.promise)
  session.setLater('a', Promise.resolve('newer'))
  late.resolve('late')
  await session.flush()
  expect(read(session, 'a')).toBe('newer')
})

test('a typed digit redraws only the cells that it changes', async () => {
  const session = fill(start(purchase()), filled)
  const redrawn: string[] = []
  function Probe({ name }: { name: string }) {
    // Each probe subscribes to one cell, so its name is recorded whenever React draws it, the
    // first time included.
    useCell(session, ...cellOf(session, name))
    redrawn.push(name)
    return null
  }
  const names = ['note', 'qty.0', 'qty.1', 'amount.0', 'amount.1', 'total', 'reason']
  await draw(
    <div>
      {names.map(name => (
        <Probe key={name} name={name} />
      ))}
    </div>,
  )
  // The first drawing recorded each name once; emptying the list leaves what the change causes.
  redrawn.length = 0
  fill(session, { 'qty.0': '3' })
  await drawn()
  // The amount becomes 3 * 10 = 30 and the total 9030. `reason` depends on the total but was
  // visible before and stays so with the same text, so it isn't drawn again.
  expect(redrawn).toEqual(['qty.0', 'amount.0', 'total'])
})
