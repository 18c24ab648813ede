/*
 * Random forms are built from a seed, edited at random and checked after each step: hidden cells
 * are empty, sums equal a fresh calculation, and propagating once more changes nothing. `dice`
 * supplies the numbers, `generate` the form and `edit` the steps, while `valuesOf` and `staleSums`
 * read the result. The last two tests count how often one change reads the cells and set limits on
 * it.
 */
import type { FormControl } from '@/services/tavro/control'
import type { BpmForm } from '@/services/tavro/form'
import { controlsOf, isComputed, isHidden, linesOf, storedData } from '../controls'
import { dependenciesOf } from '../dependencies'
import { calculatorOf } from '../equation'
import { propagation, triggerRelativeControlNew } from '../propagation'
import { type FormSession, openForm } from '../session'
import { computed, confirmer, field, fill, handle, read, shownIf, start, submitted, table } from './forms'

/**
 * The same seed gives the same rolls, so a failing form can be built again. The state stays below
 * 2 ** 32, and 1664525 times that is about 7.1e15, under the 2 ** 53 up to which integers are
 * exact. A roll lies between 0 and sides - 1, and `roll(0)` is 0.
 */
function dice(seed: number) {
  let state = seed
  return (sides: number) => {
    state = (state * 1664525 + 1013904223) % 2 ** 32
    return Math.floor((state / 2 ** 32) * sides)
  }
}

/** Without `hasCircles` a control reads only those with a lower number, wherever they stand in the layout. */
function generate(roll: (sides: number) => number, hasCircles: boolean) {
  const places: FormControl[][] = [[], [], [], []]
  for (let n = 0; n < 16; n++) {
    // With circles the roll goes up to c16, one past the last control, so a name that nothing has
    // is tried too. Without them c5 can read c0 to c4.
    const other = () => `c${roll(hasCircles ? 17 : n)}`
    const equation = n > 2 && roll(2) ? computed(`${other()} ${'+-*/'[roll(4)]} ${other()} + 1`) : {}
    const shown = n > 2 && !roll(3) ? shownIf(other(), roll(2) ? 'greater' : 'hasNoValue', '3') : {}
    // c0 has to stay in the first section, as the condition of the second one reads it. Inserting
    // at 0 to 2 mixes the layout, so a control may stand before those that it reads.
    places[n ? roll(4) : 0]!.splice(roll(3), 0, field(`c${n}`, 'number', { ...equation, ...shown }))
  }
  const [first = [], second = [], one = [], two = []] = places
  return start([...first, table('t1', 3, one)], {
    second: [table('t2', 2, two), ...second],
    secondConfig: shownIf('c0', 'notEqual', '7'),
  })
}

const valuesOf = (form: BpmForm) =>
  controlsOf(form).map(control => linesOf(control).map(lineId => storedData(control, lineId)))

/**
 * Two kinds of sums are passed over: a hidden one has to be empty whatever its equation gives, and
 * one in a circle has no order in which it could be worked out.
 */
const staleSums = (form: BpmForm) =>
  controlsOf(form)
    .filter(control => isComputed(control) && !dependenciesOf(form).isInCircle(control.id))
    .flatMap(control =>
      linesOf(control)
        .filter(lineId => !isHidden(control, form, lineId))
        .filter(lineId => storedData(control, lineId) !== calculatorOf(control, form)(lineId))
        .map(() => control.id),
    )

function writeAgain(session: FormSession) {
  for (const control of controlsOf(session.form).filter(control => !control.controls)) {
    for (const lineId of linesOf(control)) session.setValue(control.id, storedData(control, lineId), lineId)
  }
}

function edit(session: FormSession, roll: (sides: number) => number) {
  const tableId = `t${1 + roll(2)}`
  if (!roll(5) && !session.cell(tableId).isHidden)
    return roll(2) ? session.insertLine(tableId, 0) : session.deleteLine(tableId, 0)
  const control = session.control(`c${roll(16)}`)!
  const lines = linesOf(control)
  const lineId = lines[roll(lines.length)]
  // Numbers run from -2 to 9, so the conditions on 3 and on c0 being 7 can turn either way.
  if (!isComputed(control)) session.setValue(control.id, roll(5) ? String(roll(12) - 2) : '', lineId)
}

test.each([false, true])('generated forms, with circles: %s', hasCircles => {
  for (let seed = 1; seed <= 100; seed++) {
    const roll = dice(seed * 7919)
    const created = generate(roll, hasCircles)
    const session = seed % 2 ? created : handle(created)
    for (let step = 0; step < 20; step++) {
      edit(session, roll)
      const values = valuesOf(session.form)
      const hiddenValues = controlsOf(session.form).flatMap(control =>
        linesOf(control).filter(lineId => isHidden(control, session.form, lineId) && storedData(control, lineId)),
      )
      // The seed stands on both sides so that a failure prints which form to build again.
      expect({ seed, hiddenValues }).toEqual({ seed, hiddenValues: [] })
      expect({ seed, stale: staleSums(session.form) }).toEqual({ seed, stale: [] })
      // A field that hides itself by its value never comes to rest, so in circles only the values are written again.
      if (hasCircles) writeAgain(session)
      else triggerRelativeControlNew(session)
      expect({ seed, values: valuesOf(session.form) }).toEqual({ seed, values })
    }
    // Whatever is stored goes back as it came: stale sums, hidden values, texts that can't be read.
    const form = submitted(session)
    for (const control of controlsOf(form)) {
      for (const holder of control.itemInfo ?? [control]) holder.data = ['5', '9', '', '{broken'][roll(4)]
    }
    expect(valuesOf(openForm({ form, colleague: confirmer }).snapshot())).toEqual(valuesOf(form))
  }
})

test('a slip that is put right changes nothing', () => {
  for (let seed = 1; seed <= 200; seed++) {
    const roll = dice(seed * 104729)
    const created = generate(roll, false)
    const session = seed % 2 ? created : handle(created)
    for (let step = 0; step < 20; step++) edit(session, roll)
    const values = valuesOf(session.form)
    const control = session.control(`c${roll(16)}`)!
    const lineId = linesOf(control)[0]
    if (isComputed(control) || session.cell(control.id, lineId).isHidden) continue
    const data = storedData(control, lineId)
    // The stored text is written last, so whatever the number and the empty cell hid or emptied on
    // the way has to be back.
    for (const text of [String(roll(12) - 2), '', data]) session.setValue(control.id, text, lineId)
    expect({ seed, values: valuesOf(session.form) }).toEqual({ seed, values })
  }
})

/** How often a change reads the cells of a form. */
function cost(session: FormSession, change: () => void) {
  let reads = 0
  for (const holder of controlsOf(session.form).flatMap(
    (control): Pick<FormControl, 'data'>[] => control.itemInfo ?? [control],
  )) {
    let { data } = holder
    // Both branches return the data; the condition is there to count. Writing isn't counted, nor
    // are cells that `change` itself adds, since the holders were collected before it.
    Object.defineProperty(holder, 'data', { get: () => (++reads ? data : data), set: value => (data = value) })
  }
  change()
  return reads
}

test('ten times the lines cost at most ten times as much, also where every line reads a sum', () => {
  const [few = 0, many] = [10, 100].map(lines => {
    // Each share reads the sum of `amount`. Adding it up anew per line would take 10 * 10 reads
    // for ten lines and 100 * 100 for a hundred, a hundredfold instead of the tenfold that is
    // allowed.
    const session = start([
      field('rate'),
      table('t', lines, [field('amount', 'number', computed('rate + 1'))]),
      table('shares', lines, [field('share', 'number', computed('rate / amount'))]),
    ])
    return cost(session, () => fill(session, { rate: '2' }))
  })
  expect(many).toBeLessThanOrEqual(few * 10)
})

test('controls that all depend on each other cost a few rounds, and a circle of equations is left alone', () => {
  const ids = Array.from({ length: 20 }, (_, n) => `c${n}`)
  const session = start([
    field('a'),
    ...ids.map(id => field(id, 'number', computed(['a', ...ids].join(' + ')))),
    ...ids.map((id, n) =>
      field(`v${id}`, 'number', { ...computed('a + 1'), ...shownIf(`vc${(n + 1) % 20}`, 'hasNoValue') }),
    ),
    field('self', 'number', { ...computed('a + 1'), ...shownIf('self', 'hasNoValue') }),
  ])
  const change = propagation(session)
  // Working out the 20 sums once, with 21 names in each, would already read 420 cells, so 500
  // leaves no room for going round the circle. The `v` fields hide one another in a ring, and
  // `self` hides itself as soon as it has a value.
  expect(
    cost(session, () => {
      change.setControlData(session.control('a')!, undefined, '1')
      change.settle()
    }),
  ).toBeLessThan(500)
  expect(read(session, 'c3')).toBe('')
})
