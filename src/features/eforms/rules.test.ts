import { formatMoney } from '@/core/text/formatMoney'
import { dayjs } from '@/core/time/day'
import type { EformAction } from '@/services/eform/eform'
import { type EformProperty, lineNumberKey, EformControlType as Type } from '@/services/eform/section'
import { callAs } from '../../../tests/services'
import { check_Approved, checkAdmin, checkDelete, verdictOf } from './detail/rules'
import { getLinkFill, lastMonth, settleStatuses, statuses } from './lists/filter'
import { getValue, noData } from './sections/cellValue'
import { configSection } from './sections/content'
import { remoteValue } from './sections/remoteData'
import { getIconStatus } from './status'

test.each([
  [3, 1, 'Đã duyệt'],
  [3, 4, 'Đã hoàn tất'],
  [2, 3, ''],
  [5, 1, ''],
])('status %i of kind %i reads "%s"', (status, kind, title) => {
  expect(getIconStatus(status, kind).title).toBe(title)
})

test.each([
  [1234567, '1,234,567'],
  [999, '999'],
  [-1234, '-1,234'],
  [1234.56789, '1,234.56789'],
])('money %d', (value, text) => {
  expect(formatMoney(value)).toBe(text)
})

const units = [12, 15].map(id => ({ id, name: '' }))
test.each([
  [null, ''],
  [{ dataTime: lastMonth(dayjs('2031-03-31')) }, '&fromDate=28/02/2031&toDate=31/03/2031'],
  [
    { dataTime: { from: '01/05/2024', to: '' }, listDepart: units, listStatus: [statuses[0]!] },
    '&fromDepartmentId=12,15&status=2,3,4',
  ],
  [
    {
      listProcess: units,
      listUserRequest: [
        { id: 1, name: '' },
        { id: 7, zeniId: 7, name: '' },
      ],
    },
    '&flows=12,15&creators=,7',
  ],
])('the tail of filter %#', (filter, tail) => expect(getLinkFill(filter)).toBe(tail))

test.each([
  [[1, 2, 0], [111]],
  [[0, 3], [444]],
  [
    [1, 2],
    [222, 333],
  ],
])('statuses ticked as %j', (ticked, ids) => {
  expect(settleStatuses(ticked.map(place => statuses[place]!)).map(({ id }) => id)).toEqual(ids)
})

const tableOf = (field: Partial<EformProperty>, data?: object) =>
  configSection({
    id: 's',
    uiJsonSchema: JSON.stringify({
      s: { 'ui:widget': 'ef_table', 'ui:options': { columns: { gone: { isHideColum: true } } } },
    }),
    formDataJsonSchema: JSON.stringify({ s: JSON.stringify(data) }),
    properties: [{ key: `s.${lineNumberKey}`, isHideColum: true }, { key: 's.gone' }, { key: 's.items.a', ...field }],
  })
const typed = (controlSubType: number) => ({ controlSubType })
const fromLines = { ...typed(Type.RemoteData), remoteDataHandleType: 2, apiInfo: { fieldLabel: 'code' } }

test.each([
  [typed(Type.TextLine), 'A&amp;B &lt;&#7879;&#x41;&AMP;', 'A&B <ệ&#x41;&AMP;'],
  [{ ...typed(Type.TextLine), hideCellOfRows: [1] }, 'A&amp;B', 'A&amp;B'],
  [{ hideCellOfRows: [0] }, 'x', undefined],
  [{ key: 's.So_Tien' }, 1500, '1,500'],
  [{ key: 's.So_Tien', hideCellOfRows: [1] }, 1500, '1500'],
  [{ key: 's.So_Tien' }, undefined, noData],
  [typed(Type.InputNumber), 0, '0'],
  [typed(Type.LookupData), "{'name':'1234'}", '1,234'],
  [typed(Type.LookupData), "{'name':'Kho 2024'}", 'Kho 2024'],
  [typed(Type.Budget), "{'subAccountName':'Điện'}", 'Điện'],
  [typed(Type.InputEmployee), "{'fullName':'H'Hen'}", "{'fullName':'H'Hen'}"],
  [typed(Type.SelectBox), '{}', ' '],
  [typed(Type.MultiSelectBox), "[{'name':'A'},{'name':'B'}]", 'A ,B'],
  [typed(Type.DatetimePicker), '2031-04-01T08:05:00Z', '01/04/2031 15:05:00 PM'],
  [fromLines, "{'code':'K1'}", 'K1'],
  [fromLines, "a'b", 'a"b'],
])('a cell of %j holding %j', (field, value, text) => {
  const table = tableOf(field, { bodyDatas: [{ a: value, So_Tien: value }] })
  expect(table.totals).toBeUndefined()
  expect(table.columns.map(column => getValue(table, column, 0))).toEqual(['1', text])
})

test.each([
  ['hr_api', 'http://hr.localhost:4000/api/x'],
  ['im_api', 'http://im.localhost:4000/api/x'],
  ['bpm_api', undefined],
])('a column of %s asks %s', async (apiId, address) => {
  await callAs('An')
  global.fetch = async (...request) => Response.json({ data: { name: new Request(...request).url.split('?')[0] } })
  const apiInfo = { apiId, apiPath: '/x', xPath: '$.data', fieldLabel: 'name' }
  expect(await remoteValue({ key: 'a', keyConfig: 'a', apiInfo })).toBe(address)
})

test.each([
  [2500, '2,500'],
  [0, ' '],
  [-5, ' '],
  ['7', ' '],
])('a total of %j', (a, text) => {
  const table = tableOf({}, { bodyDatas: [], totalData: { a } })
  expect(table.columns.map(column => getValue(table, column, 'totalData'))).toEqual(['Tổng cộng:', text])
})

test('a table without data has a line of placeholders; an unreadable section has nothing', () => {
  const table = tableOf({})
  expect([table.totals, table.columns.map(column => getValue(table, column, 0))]).toEqual([{}, [noData, noData]])
  expect(configSection({ id: 's', uiJsonSchema: '{', properties: [{ key: 'a' }] }).columns).toEqual([])
})

const waiting = { type: 1, isCurrentWaiting: true, approved: {} }
const mine = { ...waiting, forMe: true }
const done = { type: 1, isDone: true, approved: { approvedByUser: 1 } }
const formOf = (stages: object[][]) => ({ approveds: stages.map(actions => ({ actions: actions as EformAction[] })) })

test.each([
  ['a parallel action, in its own stage', [[done], [mine, mine]], undefined, [1, 1]],
  ["somebody else's", [[waiting]], 'hr_api.admin', undefined],
  ["somebody else's, as administrator", [[waiting]], ['ef_api.admin'], [0, 0]],
  ['a finished one of administrators', [[done], [{ ...done, type: 5 }]], 'admin', [1, 0]],
  ['what waits before a step of administrators', [[waiting], [{ type: 5 }]], 'admin', [0, 0]],
  ['a completion', [[{ ...mine, type: 2 }]], 'admin', undefined],
  ['one without its record', [[{ ...mine, approved: undefined }]], undefined, undefined],
])('deciding %s', (_, stages, role, place) => {
  const { chosen } = check_Approved(formOf(stages), checkAdmin(role))
  expect(chosen && [chosen.roundIndex, chosen.actionIndex]).toEqual(place)
})

test.each([
  [2, true],
  [3, false],
  [4, false],
])('an administrator decides on a form of status %i: %s', (status, expected) => {
  const form = { ...formOf([[{ ...done, type: 5 }]]), status }
  expect(!!check_Approved(form, true).chosen).toBe(expected)
})

test.each([
  [[[waiting]], 7, true],
  [[[waiting]], 8, false],
  [[[done], [waiting]], 7, false],
])('deleting %j as %i', (stages, zeniId, may) => {
  expect(checkDelete({ ...formOf(stages), createdBy: 7 }, zeniId)).toBe(may)
})

const row = { departmentId: 1, accountant: '', expectedSpendDate: '' }
test.each([
  [{ responseCode: 200, data: [row] }, 'clean'],
  [{ responseCode: 200, data: [row, { ...row, isOverWarning: true }] }, 'warning'],
  [
    {
      responseCode: 200,
      data: [
        { ...row, isOverWarning: true },
        { ...row, isOverDeny: true },
      ],
    },
    'deny',
  ],
  [{ responseCode: 802, messages: ['x'] }, 'setupError'],
  [{ responseCode: 601, messages: ['x'] }, 'deny'],
  [{ responseCode: 601, data: [row] }, 'unknown'],
  [{ responseCode: 200 }, 'unknown'],
])('budget answer %# is %s', (budget, verdict) => expect(verdictOf(budget)).toBe(verdict))
