import { EEmployeeListType, EPreventEditAfterKeptMoneyType } from '@/services/tavro/enums'
import { personNamed } from '../../../../tests/people'
import { callAs } from '../../../../tests/services'
import { openForm } from '../engine/session'
import {
  cellOf,
  confirmer,
  field,
  fill,
  handle,
  read,
  shownIf,
  start,
  submitted,
  table,
  uses,
} from '../engine/tests/forms'
import { carryOver } from './carryOver'

test('what was filled in comes back, over nothing that a colleague has written, and locked tables keep their lines', () => {
  const cost = field('cost', 'currency')
  cost.preventEditAfterKeptMoneyType = EPreventEditAfterKeptMoneyType.costControlField
  const stored = fill(
    start([
      field('a'),
      field('b'),
      field('fee', 'currency'),
      table('kept', 2, [cost, field('why', 'textBox')]),
      table('t', 1, [field('qty')]),
    ]),
    { 'cost.0': '7', 'cost.1': '8' },
  )
  const [mine, now] = [handle(stored), handle(stored)]
  fill(mine, { a: '1', 'why.1': 'Gấp', 'qty.0': '3' }).insertLine('t')
  mine.setCurrency('fee', { code: 'USD' })
  fill(now, { a: '9', b: '2' })
  carryOver(mine, now, [])
  expect(['a', 'b', 'cost', 'why', 'qty'].map(id => read(now, id))).toEqual([
    '1',
    '2',
    ['7', '8'],
    ['', 'Gấp'],
    ['3', ''],
  ])
  expect(now.cell('fee').currency).toEqual({ code: 'USD' })
})

test('an empty line that two people have filled becomes two', () => {
  const form = submitted(start([table('t', 2, [field('item', 'textBox'), field('price')])]))
  const [mine, theirs] = [openForm({ form, colleague: confirmer }), openForm({ form, colleague: confirmer })]
  fill(theirs, { 'item.0': 'Thẻ xe' })
  fill(mine, { 'item.0': 'Máy quét', 'price.0': '900', 'item.1': 'Chìa khoá' })
  const now = openForm({ form: { ...form, sections: theirs.snapshot().sections }, colleague: confirmer })
  expect(carryOver(mine, now, [])).toEqual([])
  expect(['item', 'price'].map(id => read(now, id))).toEqual([
    ['Thẻ xe', 'Máy quét', 'Chìa khoá'],
    ['', '900', ''],
  ])
})

test('two people’s changes of one table come together, and a cell that both have changed is told', () => {
  const form = submitted(
    fill(start([table('t', 3, [field('qty'), field('price')])]), { 'qty.0': '1', 'qty.1': '2', 'qty.2': '3' }),
  )
  const [mine, theirs] = [openForm({ form, colleague: confirmer }), openForm({ form, colleague: confirmer })]
  fill(theirs, { 'qty.0': '10', 'price.0': '50', 'price.2': '70' }).setValue('qty', '40', theirs.insertLine('t'))
  mine.deleteLine('t', 1)
  mine.deleteLine('t', 1)
  mine.insertLine('t', 0)
  fill(mine, { 'qty.0': '11', 'qty.1': '15' })
  const now = openForm({ form: { ...form, sections: theirs.snapshot().sections }, colleague: confirmer })
  expect(carryOver(mine, now, [])).toEqual(['qty: 10'])
  expect(['qty', 'price'].map(id => read(now, id))).toEqual([
    ['11', '15', '3', '40'],
    ['50', '', '70', ''],
  ])
})

test.each([
  ['a colleague', 'theirs', 'USD'],
  ['the user', 'mine', 'EUR'],
] as const)(
  'an amount keeps its unit, and a column’s new unit is told to whoever typed in the old: of %s',
  (_, who, code) => {
    const config = { currencyConfig: { code: 'VND' } }
    const form = submitted(
      start([field('fee', 'currency', config), table('t', 2, [field('price', 'currency', config)])]),
    )
    const [mine, theirs] = [openForm({ form, colleague: confirmer }), openForm({ form, colleague: confirmer })]
    fill(theirs, { 'price.0': '20' })
    fill(mine, { 'price.1': '350000', fee: '90000' })
    for (const id of ['fee', 'price']) ({ mine, theirs })[who].setCurrency(id, { code })
    const now = openForm({ form: { ...form, sections: theirs.snapshot().sections }, colleague: confirmer })
    expect(carryOver(mine, now, [])).toEqual([`price: cả cột tính bằng ${code}, nhưng có số tiền được nhập bằng VND`])
    expect([read(now, 'price'), now.cell('price').currency]).toEqual([['20', '350000'], { code }])
    expect(now.cell('fee').currency?.code).toBe(mine.cell('fee').currency?.code)
  },
)

test('whoever was taken out of a new line stays out', async () => {
  const who = field('who', 'employee', { employeeConfig: { listType: EEmployeeListType.all } })
  const stored = start([table('t', 1, [who])])
  const [mine, now] = [handle(stored), handle(stored)]
  mine.insertLine('t')
  await mine.flush()
  expect(read(mine, 'who')?.[1]).toContain('Hà')
  fill(mine, { 'who.1': null })
  carryOver(mine, now, [])
  await now.flush()
  expect(now.cell(...cellOf(now, 'who.1')).data).toBe('')
})

test('a unit that was taken out beside a new person stays out', async () => {
  await callAs('Hà')
  const usedBy = [uses('unit', 'who', 'controlDeptConfig')]
  const stored = start([field('who', 'employee'), field('unit', 'department')], { usedBy })
  const [mine, now] = [handle(stored), handle(stored)]
  fill(mine, { who: { text: 'An', value: personNamed('An').zeniId, userId: '' } })
  await mine.flush()
  expect(read(mine, 'unit')).toContain('Lê Lợi')
  fill(mine, { unit: null })
  carryOver(mine, now, [])
  await now.flush()
  expect([read(now, 'who'), read(now, 'unit')]).toEqual([read(mine, 'who'), ''])
})

test.each([
  ['alone', []],
  ['each with the other', [uses('who', 'unit', 'controlEmpConfig')]],
])('a unit above the person that it follows comes back, and so does a field above what shows it: %s', (_, more) => {
  const first = [
    field('why', 'textBox', shownIf('cost', 'hasValue')),
    field('cost', 'number', shownIf('on', 'hasValue')),
    field('on'),
    field('unit', 'department'),
    field('who', 'employee'),
  ]
  const form = submitted(start(first, { usedBy: [uses('unit', 'who', 'controlDeptConfig'), ...more] }))
  // Who has several units chooses one.
  const colleague = { ...confirmer, actingPositions: [confirmer.mainPosition!] }
  const [mine, now] = [openForm({ form, colleague }), openForm({ form, colleague })]
  const who = { text: 'Hà', value: confirmer.zeniId, userId: '' }
  fill(mine, { on: '1', cost: '2', why: 'Gấp', who, unit: { text: 'Kho B', value: 30 } })
  carryOver(mine, now, [])
  const values = (session: typeof now) => first.map(({ id }) => read(session, id))
  expect(values(now)).toEqual(values(mine))
  expect(read(now, 'unit')).toContain('Kho B')
})
