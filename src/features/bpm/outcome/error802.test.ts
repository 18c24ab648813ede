/*
 * Runs error802 on small forms and compares the whole message, its lines joined by "|", and the
 * ids of the controls at fault. The cases cover empty columns and fields, a form where nothing is
 * empty, and tables with unequal numbers of lines.
 */
import { EControlType } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { error802 } from './error802'

const field = (name: string, data = '') => ({
  id: name,
  name,
  data,
  type: EControlType.number,
  isCostControlField: true,
})
/**
 * Each value makes one line: ['1', ''] gives l0 filled and l1 empty. The column's id is its name,
 * 'Số tiền', which is why that text turns up among the expected control ids.
 */
const table = (name: string, values: string[]) => ({
  ...field(name),
  type: EControlType.table,
  lineIds: values.map((_, i) => `l${i}`),
  controls: [{ ...field('Số tiền'), tableId: name, itemInfo: values.map((data, i) => ({ lineId: `l${i}`, data })) }],
})
const ending = 'để kiểm tra ngân sách. Vui lòng kiểm tra lại.'

test.each([
  [
    [table('T', ['1', '']), field('F'), field('G')],
    `Chưa có thông tin cột Số tiền tại T và trường F, G ${ending}`,
    ['Số tiền', 'F', 'G'],
  ],
  [[table('T', [''])], `Chưa có thông tin cột Số tiền tại T ${ending}`, ['Số tiền']],
  [[field('F')], `Chưa có thông tin trường F ${ending}`, ['F']],
  [[table('T', ['1']), field('F', '5')], `Chưa có đủ thông tin ${ending}`, []],
  [
    [table('T', ['1', '']), table('U', ['1'])],
    'Các table chứa trường dùng để kiểm tra ngân sách có số dòng không bằng nhau|T: 2 dòng|U: 1 dòng',
    ['T', 'U'],
  ],
])('form %#', (cells, message, controlIds) => {
  const report = error802({ sections: [{ lines: cells.map(cell => [cell, null]) }] } as unknown as BpmForm)
  expect(report.lines.map(line => line.map(({ text }) => text).join('')).join('|')).toBe(message)
  expect(report.controlIds).toEqual(controlIds)
})
