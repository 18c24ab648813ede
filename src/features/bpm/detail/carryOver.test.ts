import { EPreventEditAfterKeptMoneyType } from '@/services/tavro/enums'
import { field, fill, handle, read, start, table } from '../engine/tests/forms'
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
