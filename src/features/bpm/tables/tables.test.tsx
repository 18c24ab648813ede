import { screen, within } from '@testing-library/dom'
import { uploadOperations } from '@/services/ic/upload'
import type { FormControl } from '@/services/tavro/control'
import { EControlType, EControlVisibilityStatus } from '@/services/tavro/enums'
import { user } from '../../../../tests/draw'
import { chooseFiles, holdNext, isInSight, openScreen, press, settled, type } from '../../../../tests/openScreen'
import type { FormSession } from '../engine/session'
import { gridModel, totalText } from './gridModel'
import { samples } from './samples'

const column = (values: (string | null)[], rest?: Partial<FormControl>): FormControl => ({
  ...{ id: 'cost', name: 'Giá', type: EControlType.currency, isCountTotal: true, ...rest },
  itemInfo: values.map((data, at) => ({ lineId: `line${at}`, data })),
})

test.each([
  [['1200', null, '30.75'], '1,230.75'],
  [['0.1', '0.2'], '0.3'],
  [['5', 'năm', '-7'], '-2'],
  [[], '0'],
])('the total of %j is %s', (values, expected) => {
  expect(totalText(column(values))).toBe(expected)
})

test('a grid leaves out hidden columns and those without entries, and names currencies', () => {
  const controls = [
    column(['1'], { controlConfig: { currencyConfig: { code: 'USD', name: 'Đô la' } } }),
    column(['1'], { name: 'Ẩn', visibilityStatus: EControlVisibilityStatus.hideColumn }),
    column([], { name: 'Trống' }),
    column(['1']),
  ]
  const { titles } = gridModel({ id: 'table', type: EControlType.table, lineIds: ['line0'], controls })
  expect(titles).toEqual(['Giá (Đô la)', 'Giá'])
})

let session: FormSession
const show = (params: { formId?: string; flowId?: string }, as: 'Hà' | 'Khang' = 'Hà') =>
  openScreen('GalleryFormControls', { ...params, onOpened: opened => (session = opened) }, { as })
const valuesOf = (id: string) => session.control(id)?.itemInfo?.map(entry => entry.data)
const sheet = () => within(screen.getByRole('dialog'))
async function fill(name: string, line: number, text: string) {
  const field = screen.getAllByLabelText(name).filter(isInSight)[line]!
  await user.clear(field)
  await user.type(field, text)
  await settled()
}

test('the form shows ten lines and the totals of all; its page brings the others', async () => {
  await show({ formId: 'purchase-long' })
  const lines = () => screen.getAllByText(/ loại \d+$/)
  expect(lines()).toHaveLength(10)
  expect(screen.getByText('135')).toBeVisible()
  expect(screen.queryByLabelText('Chỉnh sửa: Danh sách hàng')).toBeNull()
  await press('Xem cả 45 dòng')
  for (let page = 0; page < 2; page++) await settled()
  expect(lines()).toHaveLength(45)
  expect(screen.getByText('135')).toBeVisible()
})

test('the files of a cell are offered under the name of its column', async () => {
  const files = JSON.stringify([{ name: 'Báo giá.pdf', url: 'https://files.example/1.pdf' }])
  const controls = [column([files], { name: 'Hồ sơ', type: EControlType.fileUpload, tableId: 'table' })]
  await openScreen('TableDetailScreen', {
    data: { id: 'table', type: EControlType.table, lineIds: ['line0'], controls },
  })
  await press('1 tệp')
  expect(sheet().getByText('Hồ sơ')).toBeVisible()
  expect(sheet().getByLabelText('Tải xuống Báo giá.pdf')).toBeVisible()
})

test('in the grid editor sums and conditions follow; only "Lưu" keeps it', async () => {
  await show({ formId: 'purchase-waiting' })
  await press('Chỉnh sửa: Chi phí kèm theo')
  expect(screen.getByRole('button', { name: 'Lưu' })).toHaveAttribute('aria-disabled', 'true')
  await press(/^Loại chi phí:/)
  await press('Khác')
  await press('Xong')
  await type('Diễn giải', 'Bốc xếp')
  await type('Số lần', '2')
  await type('Mức phí', '1,500')
  await press('Thêm dòng')
  await fill('Số lần', 1, '7')
  await press('Thao tác với dòng 1')
  await press('Chèn dòng bên dưới')
  expect(valuesOf('times')).toEqual(['2', '', '7'])
  expect(screen.getAllByText('3,000')).toHaveLength(2)
  await press('Thao tác với dòng 2')
  await press('Xoá dòng này')
  await press('Lưu')
  expect(screen.getByText('Bốc xếp')).toBeVisible()
  expect(screen.getByText(/^45,003,000/)).toBeVisible()

  await press('Chỉnh sửa: Chi phí kèm theo')
  await press('Thao tác với dòng 1')
  await press('Xoá tất cả các dòng')
  await press('Thêm dòng mới')
  expect(valuesOf('times')).toEqual([''])
  expect(session.cell('grandTotal').data).toBe('45000000')
  await press('Đóng')
  await press('Thoát')
  expect(valuesOf('times')).toEqual(['2', '7'])
  expect(screen.getByText(/^45,003,000/)).toBeVisible()
})

test.each([
  [['Lưu'], true],
  [['Đóng', 'Thoát'], false],
])('a file that is still going up at %j is kept: %s', async (way, isKept) => {
  await show({ formId: 'event-parallel' })
  await press('Chỉnh sửa: Việc cần làm')
  await user.click(screen.getAllByLabelText('Thêm ảnh hoặc file: Tệp')[0]!)
  await press('Chọn file')
  const release = holdNext(uploadOperations.getUrlUploadFile)
  await chooseFiles([new File(['…'], 'Muộn.pdf')])
  for (const name of way) await press(name)
  await release()
  expect(screen.getAllByLabelText('Chỉnh sửa: Việc cần làm').filter(isInSight)).toHaveLength(1)
  expect(valuesOf('jobFiles')?.join().includes('Muộn.pdf')).toBe(isKept)
})

test('a table whose money is deducted says why it is locked, like a single field', async () => {
  await show({ formId: 'payment-kept' }, 'Khang')
  expect(screen.queryByText('Chỉnh sửa')).toBeNull()
  expect(screen.getAllByText(/^Vòng kiểm soát chi phí đã được trừ tiền/)).toHaveLength(2)
})

test('a column takes another currency with "Xong", not with "Huỷ"', async () => {
  await show({ formId: 'purchase-waiting' })
  await press('Chỉnh sửa: Chi phí kèm theo')
  for (const [way, code] of [
    ['Huỷ', 'VND'],
    ['Xong', 'USD'],
  ] as const) {
    await press(/^Đơn vị tiền của Mức phí/)
    await user.click(sheet().getAllByRole('radio')[1]!)
    await press(way)
    expect(session.cell('fee').currency?.code).toBe(code)
  }
})

test('a long table opens on the lines to mend', async () => {
  await show({ formId: 'payment-waiting' })
  for (let more = 0; more < 12; more++) session.setValue('invoice', 'HD', session.insertLine('invoices', -1))
  session.setValue('invoiceAmount', '5', session.insertLine('invoices'))
  await press('Kiểm tra')
  expect(screen.getByText('Đang hiện 1 dòng cần sửa')).toBeVisible()
  await type('Số hoá đơn', 'HD-99')
  expect(screen.queryByText('Vui lòng điền thông tin này.')).toBeNull()
  await press('Lưu')
  expect(valuesOf('invoice')?.at(-1)).toBe('HD-99')
})

test('while writing, lines are filled one at a time, and no way out loses them', async () => {
  await show({ flowId: 'purchase' })
  await press('Thêm dòng: Danh sách hàng')
  expect(screen.getByText('Dòng 1')).toBeVisible()
  await type('Tên hàng', 'Bút')
  await press('Thêm dòng')
  await type('Tên hàng', 'Giấy')
  await press('Dòng trước')
  await press('Thêm dòng')
  expect(screen.getByText('Dòng 2')).toBeVisible()
  await press('Đóng')
  expect(valuesOf('item')).toEqual(['Bút', '', 'Giấy'])
  expect(session.control('items')?.totalRow).toBe(3)

  await press('Sửa dòng 3: Danh sách hàng')
  await press('Xoá dòng')
  await press('Hủy')
  expect(valuesOf('item')).toHaveLength(3)
  await press('Xoá dòng')
  await press('Xoá')
  expect(screen.getByText('Dòng 2')).toBeVisible()
  // Nobody has filled in anything there.
  await press('Xoá dòng')
  expect(screen.getByText('Dòng 1')).toBeVisible()
  await press('Xoá dòng')
  await press('Xoá')
  expect(screen.getByText('Chưa có dòng nào')).toBeVisible()
  await press('Thêm dòng: Danh sách hàng')
  await type('Tên hàng', 'Kẹp')
  await press('Xong')
  expect(screen.getByText('Kẹp')).toBeVisible()

  for (let more = 0; more < 2; more++) session.insertLine('items')
  await press('Thêm dòng: Danh sách hàng')
  expect(screen.getByText('Dòng 2')).toBeVisible()
})

test.each([
  [{ isAllowAddRow: false }, 2, ['Xoá dòng']],
  // It couldn't come back.
  [{ isAllowAddRow: false }, 1, []],
  [{ isAllowDeleteRow: false }, 2, ['Thêm dòng']],
])('the line editor of a table with %j and %i lines offers %j', async (editTableDataSetting, count, offered) => {
  const { control: sample } = samples.FlowTableScreen!.params
  const control = {
    ...sample,
    lineIds: sample.lineIds!.slice(0, count),
    controlConfig: { tableConfig: { editTableDataSetting } },
  }
  await openScreen('FlowTableScreen', { control, lineIndex: 0 })
  expect(['Thêm dòng', 'Xoá dòng'].filter(name => screen.queryByLabelText(name))).toEqual(offered)
})

test('where lines can’t be added, the grid editor doesn’t offer to delete them all', async () => {
  const { data } = samples.TableEditorScreen!.params
  const controlConfig = { tableConfig: { editTableDataSetting: { isAllowAddRow: false } } }
  await openScreen('TableEditorScreen', { data: { ...data, controlConfig } })
  await press('Thao tác với dòng 1')
  expect(screen.getByText('Xoá dòng này')).toBeVisible()
  expect(screen.queryByText('Xoá tất cả các dòng')).toBeNull()
})
