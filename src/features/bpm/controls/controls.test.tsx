/*
 * Drives the controls through a real screen and compares what the session stores after each step.
 * Most tests open a sandbox form with show, by formId for handling it or by flowId for writing it,
 * which puts the opened session into a shared variable. The helpers stored and chosen read that
 * variable, so they count only after show. Within a test the steps build on one another, since
 * each starts from the values that the earlier ones left.
 */
import { screen, within } from '@testing-library/dom'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTavro } from '@/services/tavro'
import { people, personBy } from '../../../../sandbox/company'
import { setMood } from '../../../../sandbox/moods'
import { user } from '../../../../tests/draw'
import { chooseFiles, failNext, openScreen, press, said, settled, type } from '../../../../tests/openScreen'
import type { FormSession } from '../engine/session'

let session: FormSession
const show = (params: { formId?: string; flowId?: string }) =>
  openScreen('GalleryFormControls', { ...params, onOpened: opened => (session = opened) }, { as: 'Hà' })
const stored = (id: string) => session.cell(id).data
/**
 * An emptied control stores an empty string, which JSON.parse refuses with an error. Such a
 * control is compared through stored.
 */
const chosen = (id: string) => JSON.parse(stored(id))
/**
 * getByRole throws unless exactly one dialog is open, so each use also checks that a sheet is
 * there.
 */
const sheet = () => within(screen.getByRole('dialog'))
const pick = async (text: string) => {
  await user.click(await sheet().findByText(text))
  await settled()
}
async function closed() {
  await settled()
  expect(screen.queryByRole('dialog')).toBeNull()
}
async function search(text: string) {
  await user.type(sheet().getByPlaceholderText(/tìm/i), `${text}{Enter}`)
  await settled()
}

test('while handling, a choice counts from "Xong"', async () => {
  await show({ formId: 'event-parallel' })
  const before = stored('eventKind')
  await press(/^Loại sự kiện/)
  await pick('Ra mắt sản phẩm')
  expect(stored('eventKind')).toBe(before)
  await pick('Xong')
  await closed()
  const launch = { text: 'Ra mắt sản phẩm', value: 'launch' }
  expect(chosen('eventKind')).toMatchObject(launch)
  await press(/^Loại sự kiện/)
  // Presses the option that is already chosen. Confirming after that must not clear it.
  await user.click(sheet().getByRole('radio', { checked: true }))
  await pick('Xong')
  await closed()
  expect(chosen('eventKind')).toMatchObject(launch)

  // A second press on an inline choice must not undo it either. Only the button for clearing does,
  // and it leaves an empty string.
  await press('Ngoài trời')
  await press('Ngoài trời')
  expect(chosen('setting').text).toBe('Ngoài trời')
  await press('Bỏ chọn Không gian')
  expect(stored('setting')).toBe('')

  await press('Báo chí')
  expect(chosen('guests').at(-1)).toEqual({ text: 'Báo chí', value: '4' })

  await press(/^Kênh truyền thông/)
  await pick('Chọn tất cả')
  await pick('Xong')
  await closed()
  // All channels were chosen just before, so six left after removing one means that the source
  // offers seven.
  await press('Bỏ Tờ rơi')
  expect(chosen('channels')).toHaveLength(6)

  await press(/^Người chủ trì/)
  await search('Khang')
  expect(sheet().getByText(/^Tìm thấy \d+ kết quả\.$/)).toBeVisible()
  await user.click(sheet().getAllByRole('radio')[0]!)
  await pick('Xong')
  await closed()
  // Comparing the keys as a list fixes their order too, and fails if any further field of the
  // search result is stored.
  expect(Object.keys(chosen('host'))).toEqual(['text', 'value', 'userId'])

  await press(/^Địa điểm/)
  await pick('Mở rộng tất cả')
  await pick('Cửa hàng Hàng Bông')
  // The direct parent is stored with its text, but the level above it only as the value "north".
  expect(chosen('place').parent).toEqual({ text: 'Hà Nội', value: 'hanoi', parent: 'north' })
})

test('while writing, a tap chooses, and numbers mean what their writer means', async () => {
  await show({ flowId: 'event' })
  await press('Kiểm tra')
  expect(screen.getAllByText('Vui lòng điền thông tin này.')).toHaveLength(3)
  await press(/^Loại sự kiện:/)
  // The second click of the pair must neither undo the choice nor keep the sheet open.
  await user.dblClick(sheet().getByText('Khai trương'))
  await closed()
  expect(chosen('eventKind').value).toBe('opening')
  // One of the three messages has to vanish through the choice alone, without another press on
  // "Kiểm tra".
  expect(screen.getAllByText('Vui lòng điền thông tin này.')).toHaveLength(2)

  await press(/^Địa điểm:/)
  await search('le loi')
  await pick('Miền Nam > ... > Cửa hàng Lê Lợi')
  await closed()
  await press('Xoá Địa điểm')
  expect(stored('place')).toBe('')

  const estimate = screen.getByLabelText('Kinh phí dự kiến')
  await type('Kinh phí dự kiến', '900.000.000')
  await user.tab()
  // The dots typed as thousands separators are gone from the stored text, while the field shows
  // commas once it has lost the focus.
  expect([stored('estimate'), estimate]).toEqual(['900000000', expect.objectContaining({ value: '900,000,000' })])
  // One zero less is no decimal.
  await user.click(estimate)
  // Deleting the last digit of 900,000,000 leaves 900,000,00. Read with a decimal mark that would
  // be 900 thousand; ninety million is expected.
  await user.keyboard('{End}{Backspace}')
  await user.tab()
  expect(stored('estimate')).toBe('90000000')
  // Here a single comma stands before two digits and is the decimal mark, so the stored text has a
  // point in its place. Choosing another currency must leave the number as it is.
  await type('Kinh phí dự kiến', '-1234567,05')
  await press(/^Đơn vị tiền của/)
  await user.click(sheet().getAllByRole('radio')[1]!)
  expect(session.cell('estimate')).toMatchObject({ data: '-1234567.05', currency: { code: 'USD' } })
})

test('in one line, another currency is the whole column’s, which whoever filled in others confirms', async () => {
  await show({ flowId: 'payment' })
  // The first line gets its amount before another line is added, so the later change of currency
  // meets a value that is already filled in.
  session.setValue('invoiceAmount', '2400000', session.control('invoices')!.lineIds![0])
  session.insertLine('invoices')
  await settled()
  const choose = async (answer: string) => {
    await press(/^Đơn vị tiền của Số tiền/)
    await press(answer)
  }
  // Read without a line id, since the currency is expected to hold for the column.
  const currency = () => session.cell('invoiceAmount').currency?.code
  await press('Sửa dòng 1: Chi phí')
  // From the line that holds the amount the new currency counts at once. From the next line a
  // question comes first: "Đóng" backs out of it, and "Đổi đơn vị" goes on to the currencies.
  await choose('EUR')
  expect(currency()).toBe('EUR')
  await press('Dòng sau')
  await choose('Đóng')
  await closed()
  await choose('Đổi đơn vị')
  await press('USD')
  expect(currency()).toBe('USD')
})

test('a person from the company’s tree is stored whole, and stays so when nobody else is chosen', async () => {
  await show({ flowId: 'event' })
  // Takes the zeniId from the person searched for further down. Choosing them must then give a
  // message and leave the stored value alone.
  people.change(personBy(200000000104)!.id, { zeniId: undefined })
  const before = stored('host')
  await press(/^Người chủ trì/)
  await press('Chọn 1 nhân viên')
  // Compares the raw text, so even the same person written with other fields or in another order
  // would fail.
  expect(stored('host')).toBe(before)
  await press(/^Người chủ trì/)
  await press('Tìm kiếm')
  await type('Tìm kiếm', 'ap00104')
  await press('Phạm Quốc Dũng')
  expect(said).toEqual(['Phạm Quốc Dũng chưa có tài khoản nên không chọn được.'])
  expect(stored('host')).toBe(before)
  await press(/^Người chủ trì/)
  await press('Tìm kiếm')
  await type('Tìm kiếm', 'ap00102')
  await press('Trần Văn Bình')
  expect(chosen('host')).toEqual({ text: 'Trần Văn Bình', value: 200000000102, userId: 'AP00102' })
})

test('a list from another system follows its parameter, and is searched there', async () => {
  await show({ flowId: 'equipment' })
  const chooseKind = async (kind: string) => {
    await press(/^Nhóm thiết bị:/)
    await pick(kind)
    await closed()
    // Awaited because the checks after the second choice expect the values that depend on the kind
    // to be empty already.
    await session.flush()
  }
  await chooseKind('Máy tính')
  await press(/^Thiết bị:/)
  await pick('Máy in nhỏ gọn')
  await closed()
  expect(chosen('device').value).toMatch(/^computer/)
  await chooseKind('Phụ kiện')
  // The device was chosen from the list of the old kind, so a new kind has to empty it, and the
  // stock along with it.
  expect([stored('device'), stored('stock')]).toEqual(['', ''])
  await press(/^Thiết bị:/)
  expect(sheet().queryByText(/Máy tính/)).toBeNull()
  await search('tai nghe')
  expect(sheet().getByText('Tìm thấy 3 kết quả.')).toBeVisible()
})

test('while a person can’t be read, no unit is offered as theirs', async () => {
  // Calls openScreen directly because the failure has to be set up before the screen opens. The
  // shared session isn't renewed here, so stored and chosen are of no use in this test.
  await openScreen(
    'GalleryFormControls',
    { formId: 'equipment-waiting' },
    { as: 'Hà', before: () => setMood('server error', 'hr/employee/getListByCondition') },
  )
  await press(/^Đơn vị:/)
  expect(sheet().getByText('Thử lại')).toBeVisible()
  expect(sheet().queryByRole('radio')).toBeNull()
})

test('a file is stored only once it is uploaded', async () => {
  await show({ flowId: 'event' })
  const attach = async () => {
    await press('Thêm ảnh hoặc file: Tài liệu')
    await press('Chọn file')
    await chooseFiles([new File(['…'], 'Report.Final.pdf')])
  }
  // Only the next request fails. Of the three attempts the first stores nothing, the second stores
  // the file, and the third is refused as a duplicate.
  failNext(uploadOperations.getUrlUploadFile)
  await attach()
  expect([said, stored('papers')]).toEqual([['Có lỗi xảy ra. Vui lòng thử lại sau'], ''])
  await attach()
  await attach()
  expect(said.at(-1)).toBe('File này đã được đính kèm.')
  expect(chosen('papers')).toMatchObject([{ name: 'Report.Final.pdf', url: expect.stringMatching(/^http/) }])
  await press('Xoá Report.Final.pdf')
  // The first press only asks, so the file is still there until the answer.
  expect(chosen('papers')).toHaveLength(1)
  // An upload ends while it is being asked.
  const late = { name: 'New.pdf', url: 'https://files.example/new.pdf' }
  // The late file goes in front of the one being removed. A removal by a remembered position, or
  // from the list as it was when the question came, would lose it.
  session.setValue('papers', [late, ...chosen('papers')])
  await press('Xoá')
  expect(chosen('papers')).toEqual([late])
})

test('what is damaged says so, and keeps its stored value', async () => {
  await show({ formId: 'stocktaking-damaged' })
  const values = () => ['sketch', 'region', 'assetKind', 'bookValue'].map(stored)
  const before = values()
  expect(screen.getByText('Loại trường này chưa được hỗ trợ trên ứng dụng.')).toBeVisible()
  expect(screen.getByText('Không đọc được giá trị đã lưu.')).toBeVisible()
  await press(/^Nhóm tài sản/)
  expect(sheet().getByText('Nguồn dữ liệu đã ngừng hoạt động.')).toBeVisible()
  await pick('Xong')
  await closed()

  // Makes the next reading of the sources fail, so the sheet has to offer "Thử lại" before it
  // shows any regions.
  failNext(VelmoraTavro.getDataSources)
  await press(/^Vùng:/)
  await pick('Thử lại')
  expect(sheet().getByText('Miền Bắc')).toBeVisible()
  await pick('Xong')
  // Both sheets were opened and confirmed without choosing anything, which must not rewrite or
  // clear a stored text, readable or not.
  expect(values()).toEqual(before)
})
