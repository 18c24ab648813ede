/*
 * Checks the employee directory at two levels. The table calls `departmentEntries` directly, while
 * the other tests open `ContactList` and work it by its visible texts and labels. What they expect
 * is read from the page, from the messages in `said`, or from the address passed to `window.open`.
 */
import { screen } from '@testing-library/dom'
import { VelmoraHr } from '@/services/hr'
import { failNext, openScreen, press, said, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { departmentEntries } from './departmentEntries'

const search = 'Nhập họ tên, Mã NV, SĐT để tìm kiếm'
/**
 * The first count is the one that matters: it equals a total of 40, so no entry is added, but
 * differs from 41, so the entry for everybody comes first.
 */
const departments = [
  { id: 1, name: 'An Phú', count: 40 },
  { id: 2, name: 'Phòng Kế toán', count: 5 },
]

test.each([
  ['a first department that holds everybody', departments, 40, '', ['An Phú', 'Phòng Kế toán']],
  ['one that does not', departments, 41, '', ['Tất cả nhân viên', 'An Phú', 'Phòng Kế toán']],
  ['a search without accents', departments, 41, 'KE TOAN', ['Phòng Kế toán']],
  ['a search for the entry of all', departments, 41, 'tất cả', []],
  ['no departments', [], 41, '', []],
])('the dropdown with %s', (_, all, countAll, text, names) => {
  expect(departmentEntries(all, countAll, text).map(({ name }) => name)).toEqual(names)
})

test('An finds a colleague without typing accents, and calls him, who has no account for mails', async () => {
  // A call ends in `window.open`; the stub records the address and opens nothing.
  const dial = jest.spyOn(window, 'open').mockImplementation(() => null)
  await openScreen('ContactList', undefined)
  // Zero counts as no account, so `writeTo` shows its message instead of opening the mail editor.
  personNamed('Bình').zeniId = 0
  await type(search, 'tran van binh{Enter}')
  expect(screen.getAllByLabelText(/^Gọi /)).toHaveLength(1)
  await press('Gọi Trần Văn Bình')
  expect(dial.mock.calls.map(([address]) => address)).toEqual(['tel:0913153416'])
  expect(screen.queryByText('Thông tin liên hệ')).toBeNull()
  await press('Gửi thư cho Trần Văn Bình')
  expect(said).toEqual(['Người này chưa có tài khoản để nhận thư'])
})

test('a search stays inside the chosen department, and the count of all stays', async () => {
  await openScreen('ContactList', undefined)
  // The label includes the total. Pressing the same text again at the end works only if that total
  // hasn't been replaced by the count of the chosen department or of a search.
  const all = screen.getByText(/^Tất cả nhân viên \(\d+\)$/).textContent!
  await type(search, 'Xyz{Enter}')
  expect(screen.getByText(/^Không tìm thấy/)).toHaveTextContent('Không tìm thấy Xyz trong Tất cả nhân viên')
  await type(search, '{Enter}')
  await press(all)
  await type('Nhập tên đơn vị', 'ke toan{Enter}')
  await press(/^Phòng Kế toán \(\d+\)$/)
  expect(await screen.findByText('Võ Minh Khang')).toBeVisible()
  await type(search, 'Bình{Enter}')
  expect(screen.getByText(/^Không tìm thấy/)).toHaveTextContent('Không tìm thấy Bình trong Phòng Kế toán')
  await press(/^Phòng Kế toán \(\d+\)$/)
  await press(all)
  expect(await screen.findByText('Trần Văn Bình')).toBeVisible()
})

test("the details name the approver, also after a failure, and lead to the approver's card", async () => {
  await openScreen('ContactList', undefined)
  // The approver's first load fails, so the retry has to bring the line that is pressed after it.
  failNext(VelmoraHr.getDirecter)
  await press('Nguyễn Thị An')
  await press('Thử lại')
  await press('Trần Văn Bình | AP00102 - 0913153416')
  expect(await screen.findByText('Đang làm việc')).toBeVisible()
})
