/*
 * These tests pin down the rules that sessions are built on, mostly as tables of input and
 * expected result. Arithmetic comes first, from the bare text of an equation to the stored and the
 * displayed number, then conditions and date shifts. The `rights` block opens one submitted form
 * as different people and compares the sections they see with the fields they may fill in. Cost
 * tables and the comparison of two forms by content close the file.
 */
import {
  EConditionCombineType,
  EControlType,
  EFlowPermissionCommonType,
  EFormStatus,
  EOperator,
  ESearchEntityType,
  ESourceType,
} from '@/services/tavro/enums'
import { inTimeZones } from '../../../../../tests/timeZones'
import { followerChecked, getHandleActions, getInputSectionInfo } from '../actions'
import { checkConditionGroup, checkConditionItem } from '../conditions'
import { contentOf, sectionsOf } from '../controls'
import { validateTablesContainCostControlField } from '../costControl'
import { roundForDisplay } from '../equation'
import { evaluate } from '../evaluate'
import { openForm, startForm } from '../session'
import { isSectionShown } from '../useForm'
import { checkEditSectionPermission } from '../validate'
import { computed, condition, confirmer, field, fill, flowOf, handle, me, read, start, submitted, table } from './forms'

// Operators of equal rank go from left to right, so 8/4/2 is 1 and not 4. One sign may follow an
// operator directly, as in 5.+-3, but two signs in a row need the space of "5- -3". Text that
// isn't plain arithmetic gives undefined, whereas 1/0 gives Infinity, which the callers have to
// deal with.
test.each<readonly [string, number | undefined]>([
  ['2+3*4', 14],
  ['8/4/2', 1],
  ['8-4-2', 2],
  ['2*(3+.5)', 7],
  ['5.+-3', 2],
  ['5- -3', 8],
  ['1/0', Infinity],
  ...['', ' ', '5--3', '5++3', '5*', '()', '(1', '1)', '2(3)', '1 2', '1.2.3', '1e3', '.', 'alert(1)'].map(
    text => [text, undefined] as const,
  ),
])('"%s" evaluates to %s', (text, value) => expect(evaluate(text)).toBe(value))

// An empty operand counts as 0 when it is added but empties the result when it is multiplied, even
// if something is added afterwards. Division by 0 and an unknown name also give an empty text.
// Small results are written out, 0.00000001 and not 1e-8, and 1/3 keeps its digits because
// rounding is left to the display.
test.each([
  ['5 + a', '', '5'],
  ['5 - a', '-3', '8'],
  ['a + ( 3 - 1 ) * 2', '2', '6'],
  ['a * 10', '0.0000001', '0.000001'],
  ['a / 10', '0.0000001', '0.00000001'],
  ['a * 1.1', '1100000', '1210000'],
  ['a / 3', '1', '0.3333333333333333'],
  ['5 * a + 3', '', ''],
  ['5 * missing', '1', ''],
  ['5 / a', '0', ''],
  ['a + column', '1', '4.5'],
  ['a * choice', '2', '20'],
])('%s with a = "%s" stores "%s"', (text, a, expected) => {
  const session = start([
    field('a'),
    field('choice', 'singleSelect'),
    table('t', 3, [field('column')]),
    field('x', 'number', computed(text)),
  ])
  // A column that is read from outside its table stands for its sum, with the blank middle line as
  // 0: 1 + (1 + 2.5) is 4.5. An option counts as its `computationValue`, so 2 * choice is 20.
  fill(session, { 'column.0': '1', 'column.2': '2.5', choice: { text: 'Mười', value: 'm', computationValue: 10 }, a })
  expect(read(session, 'x')).toBe(expected)
})

// Two decimals are shown unless the rounded number is whole: 2.999 becomes 3.00 and loses its
// zeros, while 3.5 gains one. An empty text stays empty and doesn't turn into 0.
test.each([
  ['3.5', '3.50'],
  ['0.3333', '0.33'],
  ['2.999', '3'],
  ['6', '6'],
  ['0', '0'],
  ['', ''],
])('%s is shown as %s', (data, shown) => expect(roundForDisplay(data)).toBe(shown))

const ab = '[{"value":"a"},{"value":"b"}]'
// What counts as empty depends on the type: for a select `{}`, `[]` and unreadable JSON do, while
// "abc" in a number field is a value. Numbers compare as numbers, so 9 is less than 10. An empty
// number is less than nothing, yet it differs from 1. `contain` wants each of the values split at
// the semicolon, and `notContain` fails on an empty choice.
test.each([
  ['textBox', '', 'hasValue', undefined, false],
  ['singleSelect', '{}', 'hasValue', undefined, false],
  ['singleSelect', 'not json', 'hasNoValue', undefined, true],
  ['multiSelect', '[]', 'hasValue', undefined, false],
  ['number', 'abc', 'hasValue', undefined, true],
  ['number', '1000', 'equal', '1000.0', true],
  ['number', '1000', 'equal', '1,000', false],
  ['number', '0', 'greater', '-1', true],
  ['number', '', 'less', '1', false],
  ['number', '', 'notEqual', '1', true],
  ['number', '9', 'less', '10', true],
  ['number', '10', 'greater', '10', false],
  ['number', '10', 'greaterOrEqual', '10', true],
  ['textBox', 'Apple', 'less', 'apple', true],
  ['date', '2031-03-01T00:00:00.000Z', 'lessOrEqual', '2031-03-01', true],
  ['multiSelect', ab, 'equal', 'a;b', false],
  ['multiSelect', ab, 'contain', 'a', true],
  ['multiSelect', ab, 'contain', 'a;c', false],
  ['multiSelect', ab, 'notContain', 'c', true],
  ['multiSelect', '[]', 'notContain', 'c', false],
  ['employee', '{"value":7,"userId":"NV7"}', 'is', '7', true],
  ['budget', '{"value":4}', 'is', '{"value":4}', true],
] as const)('a %s holding "%s" %s %s: %s', (type, data, operator, value, expected) => {
  const { form } = start([field('a', type, {}, { data })])
  expect(checkConditionItem(condition('a', operator, value, type), '', form, me)).toBe(expected)
})

test('groups combine by and, else by or, and hold when empty', () => {
  const { form } = fill(start([field('a')]), { a: '1' })
  const [yes, no] = [condition('a', 'hasValue'), condition('a', 'hasNoValue')]
  const { and } = EConditionCombineType
  const groups = [
    { items: [] },
    { items: [no, yes] },
    { combineType: and, items: [yes, no] },
    { combineType: and, items: [yes, { condition: { items: [no, yes] } }] },
  ]
  // The second group has no `combineType`, so one item that holds is enough. The last one asks for
  // `yes` and for a nested group that again needs one of two.
  expect(groups.map(group => checkConditionGroup(group, '', form, me))).toEqual([true, true, false, true])
})

test.each([
  ['employee', 'createdBy', 1],
  ['department', 'deptInCharge', 10],
] as const)('the %s %s is the form’s, whoever looks', (type, id, value) => {
  const { form } = handle(start([field('a', type, {}, { data: JSON.stringify({ value }) })]))
  const item = { ...condition('a', 'is', undefined, type), compareControl: { id, type: EControlType[type] } }
  // 1 and 10 belong to `me`, who started the form, but the check is made as the confirmer.
  // `createdBy` and `deptInCharge` therefore have to come from the form and not from the colleague
  // that is passed in.
  expect(checkConditionItem(item, '', form, confirmer)).toBe(true)
})

inTimeZones(['Asia/Ho_Chi_Minh', 'America/New_York'], () =>
  test('a date moves by calendar days, then hours, and is empty without its start', () => {
    const autoInput = {
      isActive: true,
      autoType: ESourceType.controlData,
      operator: EOperator.plus,
      leftField: { fieldId: 'from' },
      rightAddByValue: { days: 1, hours: 2 },
    }
    const session = start([field('from', 'dateTime'), field('to', 'dateTime', { autoInput })])
    // In New York the clocks go forward in the night to 9 March 2031, so that day is an hour
    // short. One calendar day after 8 March 9:00 is 9 March 9:00, and two hours more make 11:00;
    // adding 26 hours at once would end at 12:00.
    expect(read(fill(session, { from: new Date(2031, 2, 8, 9).toISOString() }), 'to')).toBe(
      new Date(2031, 2, 9, 11).toISOString(),
    )
    expect(read(fill(session, { from: '' }), 'to')).toBe('')
  }),
)

describe('rights', () => {
  const form = submitted(start([field('a')], { second: [field('b', 'number', {}, { isRequired: true })] }))
  // The stranger has another id but keeps the rest of `me`, including the department, which is why
  // the row with the followed unit can match.
  const stranger = { ...me, zeniId: 9 }
  const unit = { type: ESearchEntityType.department, name: 'Kho', departmentId: 10 }
  // The last two columns are the sections that are seen and the fields that can be filled in.
  // Leaving the rounds undefined selects both, whereas an empty list selects none. Seeing doesn't
  // imply filling: the creator, the followers and the holder of the right to all can't edit here,
  // nor can the confirmer once the form is cancelled.
  test.each([
    ['both rounds', confirmer, undefined, {}, 's1 s2', 'a b'],
    ['one round', confirmer, ['r2'], {}, 's2', 'b'],
    ['no round', confirmer, [], {}, '', ''],
    ['a cancelled form', confirmer, ['r1'], { status: EFormStatus.canceled }, 's1', ''],
    ['the creator', me, ['r1'], {}, 's1', ''],
    ['a follower', stranger, undefined, { followers: [9] }, 's2', ''],
    ['a follower through the unit', stranger, undefined, { followerSearchEntities: [unit] }, 's2', ''],
    ['the right to all', stranger, undefined, { hasFormPermission: true }, 's1 s2', ''],
    ['a stranger', stranger, ['r1'], {}, '', ''],
  ])('%s', (_, colleague, selectedActionIds, more, seen, filled) => {
    const session = openForm({ form: { ...form, ...more }, colleague, selectedActionIds })
    expect(
      sectionsOf(session.form)
        .flatMap(({ id, isView }) => (isView ? id : []))
        .join(' '),
    ).toBe(seen)
    expect(['a', 'b'].filter(id => session.cell(id).isEditable).join(' ')).toBe(filled)
  })

  test('without the creator’s and the confirmers’ rights everybody sees the form', () => {
    const session = openForm({ form: { ...form, permission: undefined }, colleague: stranger })
    expect(sectionsOf(session.form).filter(section => isSectionShown(session, section))).toHaveLength(2)
  })

  test.each([
    [['r1'], true],
    [['r2'], false],
  ])('only the sections of the chosen rounds %s must be filled', (selectedActionIds, isValid) => {
    const formData = openForm({ form, colleague: confirmer, selectedActionIds }).form
    // `b` is required and empty but belongs to r2, so choosing r1 passes and choosing r2 fails.
    expect(checkEditSectionPermission({ formData, selectedActionIds, validate: true, zeniId: 2 }).isValid).toBe(isValid)
  })

  test('a round with an unknown control can’t be handled beside another', () => {
    const odd = submitted(start([field('a')], { second: [{ ...field('b'), type: 99 as EControlType }] }))
    expect(getHandleActions(odd, ['r1', 'r2'])).toMatchObject({
      validActions: [{ id: 'r1' }],
      invalidActions: [{ id: 'r2' }],
    })
  })

  const { all, custom } = EFlowPermissionCommonType
  // The list of sections counts only with `custom`, and an empty list then means no restriction.
  // So `custom` with nothing and `all` with s1 both open `a` and `b`.
  test.each([
    ['names none', custom, [], 'a b', 2],
    ['names all', all, ['s1'], 'a b', 2],
    ['names one', custom, ['s1'], 'a', 1],
  ])('a flow that %s of its creator’s sections', (_, inputSectionType, inputSectionIds, filled, fillers) => {
    const flow = flowOf([field('a')], { second: [field('b', 'number', {}, { isRequired: true })] })
    flow.permission!.permissionCreator = { inputSectionType, inputSectionIds }
    const session = startForm({ flow, colleague: me })
    expect(['a', 'b'].filter(id => session.cell(id).isEditable).join(' ')).toBe(filled)
    // The required `b` is missed only where the creator can reach it, hence no error when s1 alone
    // is open.
    expect(session.validate()).toHaveLength(filled === 'a' ? 0 : 1)
    expect(getInputSectionInfo([], session.form)?.s2).toHaveLength(fillers)
  })

  test.each([
    ['company', {}, true],
    ['user', { zeniId: 2 }, false],
    ['department', { departmentId: 10 }, true],
    ['jobtitle', { jobtitleId: 6 }, false],
  ] as const)('following as %s', (type, ids, expected) =>
    expect(followerChecked({ followerSearchEntities: [{ type: ESearchEntityType[type], name: '', ...ids }] }, me)).toBe(
      expected,
    ),
  )
})

test.each([
  [[2], true],
  [[1, 1], true],
  [[1, 3], false],
])('cost tables of %s lines', (lengths, isValid) => {
  // One table may have several lines, and several tables may have one line each, but a table of
  // three lines beside another is refused.
  const { form } = start(lengths.map((length, at) => ({ ...table(`t${at}`, length, []), isCostControlField: true })))
  expect(validateTablesContainCostControlField(form).isValid).toBe(isValid)
})

test.each([
  ['another end of the address', 'https://a.vn/1.pdf?sign=2', true],
  ['another address', 'https://a.vn/2.pdf?sign=1', false],
])('whether a form reads the same with %s of its file', (_, url, expected) => {
  // The files differ in their address alone. What follows the question mark is ignored, so a file
  // that is signed anew doesn't make the form look changed, while another path does.
  const contentWith = (address: string) => {
    const session = start([field('files', 'fileUpload')])
    fill(session, { files: [{ name: '1.pdf', url: address }] })
    return contentOf(session.snapshot())
  }
  const [before, now] = ['https://a.vn/1.pdf?sign=1', url].map(contentWith)
  expect(String(now) === String(before)).toBe(expected)
})
