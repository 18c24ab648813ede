import { screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, open } from '@/navigation/navigate'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTavro } from '@/services/tavro'
import type { FormControl } from '@/services/tavro/control'
import { EActionStatus, EAPIMethodType, EControlType, EDataListType } from '@/services/tavro/enums'
import type { BpmForm } from '@/services/tavro/form'
import { formLink } from '@/services/tavro/formLink'
import { boundActions } from '@/store'
import { forms } from '../../../../sandbox/tavro/form'
import { flows } from '../../../../sandbox/tavro/records'
import { controlIn } from '../../../../sandbox/tavro/values'
import { user } from '../../../../tests/draw'
import {
  chooseFiles,
  failNext,
  goOn,
  holdNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  type,
} from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'
import { sectionsOf } from '../engine/controls'

const show = (id: string, as = 'Hà') => openScreen('FormDetailScreen', { id }, { as })
const sheet = () => within(screen.getByRole('dialog'))
async function pick(text: string | RegExp) {
  await user.click(sheet().getByText(text))
  await settled()
}
async function confirm() {
  await press('Xác nhận')
  await pick('Xác nhận')
}
const bodiesOf = (path: string) =>
  sent.filter(({ request }) => request.url.includes(path)).map(({ body }) => JSON.parse(body))
const requests = () => bodiesOf('postFormHandling')
const page = () => document.body.textContent

test('of two parallel rounds one is confirmed, and somebody else rejects the other', async () => {
  await show('event-parallel')
  await type('Nội dung', 'Thêm phần bốc thăm')
  await press('Chọn vòng')
  await pick('Duyệt nội dung')
  await pick('Áp dụng')
  expect(screen.getAllByText('Bạn nhập phần này')).toHaveLength(1)
  await type('Thiết bị cần bố trí', 'Hai loa')
  await confirm()
  expect(requests()).toMatchObject([{ actionIds: ['event-technical'], note: '' }])
  expect(said).toEqual(['Xác nhận thành công'])
  // The other round was there before: it is no next one.
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.getByLabelText('Nội dung')).toHaveValue('Thêm phần bốc thăm')

  await goOn('FormDetailScreen', { id: 'event-parallel' }, { as: 'Bình' })
  await press('Từ chối')
  await type('Lý do từ chối', ' Trùng lịch kiểm kê ')
  await pick('Từ chối')
  expect(screen.getByText('Bị từ chối')).toBeVisible()
  expect(screen.queryByText('Xác nhận')).toBeNull()
  await press('Lịch sử xử lý')
  expect(screen.getByRole('list').textContent).toMatch(
    /Bắt đầuTạo bởi .*An lúc .*Duyệt kỹ thuậtĐã xác nhận bởi .*Hà lúc .*Duyệt nội dungĐã từ chối bởi .*Bình lúc .*Lý do từ chốiTrùng lịch kiểm kê$/,
  )
})

test('with both rounds in hand, a rejection names one and a confirmation takes both', async () => {
  await show('event-parallel')
  await press('Từ chối')
  await pick('Duyệt kỹ thuật')
  await pick('Từ chối')
  failNext(VelmoraTavro.postFormHandling)
  await pick('Từ chối')
  await confirm()
  expect(requests().map(({ actionIds }) => actionIds)).toEqual([
    ['event-technical'],
    ['event-content', 'event-technical'],
  ])
  expect(screen.getByText('Hoàn tất')).toBeVisible()
})

test('the chosen round stays chosen when the form comes anew', async () => {
  await show('event-parallel')
  await press('Chọn vòng')
  await pick('Duyệt nội dung')
  await pick('Áp dụng')
  refuseNext(VelmoraTavro.postFormHandling, 'Phiếu đang được cập nhật')
  await confirm()
  await confirm()
  expect(requests().at(-1)).toMatchObject({ actionIds: ['event-technical'] })
})

test('a reason that was given up is no note; whoever was slower sees where the form stands', async () => {
  await openScreen('GuideLineScreen', {}, { as: 'Hà' })
  open('FormDetailScreen', { id: 'trip-waiting' })
  await settled()
  await press('Từ chối')
  await type('Lý do từ chối', 'Trùng lịch')
  await pick('Đóng')
  await press('Xác nhận')
  expect(screen.getByLabelText('Ghi chú')).toHaveValue('')
  await pick('Đóng')
  await press('Quay lại')
  await pick('Hủy')
  await press('Xác nhận')
  forms.find('trip-waiting')!.form.currentActions = []
  refuseNext(VelmoraTavro.postFormHandling, 'Phiếu không còn chờ bạn xử lý')
  await pick('Xác nhận')
  expect(said).toEqual(['Phiếu không còn chờ bạn xử lý'])
  expect(screen.queryByText('Xác nhận')).toBeNull()
})

test('of two rounds that fill the same section, the later undoes nothing that the earlier has written', async () => {
  await show('leaving-parallel', 'Khang')
  await type('Công nợ còn lại', '500000')
  const { form } = forms.find('leaving-parallel')!
  controlIn(form, 'clearanceNote')!.data = 'Thiếu một sạc'
  await pull()
  expect(screen.getByLabelText('Ghi chú chung')).toHaveValue('Thiếu một sạc')
  controlIn(form, 'clearanceNote')!.data = 'Thiếu hai sạc'
  controlIn(form, 'debt')!.data = '700000'
  await confirm()
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.getByText(/^Công nợ còn lại: 700,000 VND /)).toBeVisible()
  await pick('Đồng ý')
  await confirm()
  expect(said.at(-1)).toBe('Xác nhận thành công')
  expect(['clearanceNote', 'debt'].map(id => controlIn(form, id)?.data)).toEqual(['Thiếu hai sạc', '500000'])
})

test('what the service misses in a section that isn’t shown is said', async () => {
  const stored = () => forms.find('event-parallel')!.form
  const before = () => {
    stored().followerSearchEntities = []
    controlIn(stored(), 'technicalNote')!.isRequired = true
    Object.assign(stored().permission!.permissionConfirmer!, { viewSectionType: undefined, viewSectionItems: [] })
  }
  await openScreen('FormDetailScreen', { id: 'event-parallel' }, { as: 'Bình', before })
  const round = stored().currentActions!.find(({ id }) => id === 'event-content')!
  round.inputSectionIds!.push('technical')
  await confirm()
  expect(said).toEqual([expect.stringMatching(/chưa hợp lệ: Thiết bị cần bố trí\./)])
})

test('a colleague has taken one of two rounds: what is filled in stays, and the other one goes through', async () => {
  await show('event-parallel')
  await type('Thiết bị cần bố trí', 'Hai loa')
  const { form } = forms.find('event-parallel')!
  const taken = form.process!.flatMap(step => step.actions!).find(({ id }) => id === 'event-content')!
  taken.status = EActionStatus.confirmed
  form.currentActions = form.currentActions!.filter(({ id }) => id !== taken.id)
  await confirm()
  expect(said).toEqual(['Vòng này không còn chờ bạn xử lý.'])
  expect(screen.getByLabelText('Thiết bị cần bố trí')).toHaveValue('Hai loa')
  await confirm()
  expect(said.at(-1)).toBe('Xác nhận thành công')
})

test('whoever is slower at a question is not left with it', async () => {
  await show('purchase-waiting')
  await confirm()
  forms.find('purchase-waiting')!.form.currentActions = []
  refuseNext(VelmoraTavro.postFormHandling, 'Vòng này không còn chờ bạn xử lý.')
  await pick('Đồng ý')
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.queryByText('Xác nhận')).toBeNull()
})

test('only the creator cancels, and only while the first round waits', async () => {
  await show('purchase-reviewed', 'An')
  expect(page()).toMatch(/Sao chép từ MS-\d+/)
  await press('Tuỳ chọn')
  expect(screen.queryByText('Huỷ phiếu')).toBeNull()
  await goOn('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà' })
  await press('Tuỳ chọn')
  expect(screen.queryByText('Huỷ phiếu')).toBeNull()

  await goOn('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'An' })
  await press('Tuỳ chọn')
  expect(screen.queryByText('Kiểm tra ngân sách')).toBeNull()
  await pick('Huỷ phiếu')
  await pick('Huỷ phiếu')
  expect(said).toEqual(['Huỷ phiếu thành công.'])
  expect(page()).toContain('An đã huỷ phiếu')
  expect(screen.queryByText('Lịch sử xử lý')).toBeNull()
  await goOn('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà' })
  expect(screen.queryByText('Xác nhận')).toBeNull()
})

test('input, note, confirmer and accepted warning all outlast the attempt', async () => {
  await openScreen('GuideLineScreen', {}, { as: 'Hà' })
  open('FormDetailScreen', { id: 'purchase-waiting' })
  await settled()
  await press(/^Hình thức mua/)
  await pick('Chỉ định')
  await pick('Xong')
  await press('Xác nhận')
  expect(screen.getByText('Vui lòng điền thông tin này.')).toBeVisible()
  await type(/^Lý do chỉ định/, 'Chỉ một nơi có hàng')

  await pull()
  boundActions.tavro.setReload(true, 'followerList')
  goBack()
  await settled()
  await pick('Hủy')
  await press('Xác nhận')
  await type('Ghi chú', ' Đã so giá ')
  failNext(VelmoraTavro.postFormHandling)
  await pick('Xác nhận')
  expect(said).toEqual([expect.stringContaining('Có thể đã gửi thành công')])

  await confirm()
  expect(sheet().getAllByRole('radio')[0]).toBeChecked()
  await pick(/Dũng/)
  await pick('Đồng ý')
  expect(sheet().getByText(/quá 80% ngân sách/)).toBeVisible()
  await pick('Tiếp tục')
  expect(said.at(-1)).toBe('Xác nhận thành công')
  expect(requests().at(-1)).toMatchObject({ note: 'Đã so giá', isIgnoreCheckBudgetWarning: true })
  expect(page()).toMatch(/Duyệt chiChờ .*Dũng xác nhận.*Chỉ một nơi có hàng/)
})

test('a form isn’t loaded anew while a file is on its way', async () => {
  await show('event-parallel')
  await press('Thêm ảnh hoặc file: Tài liệu')
  await press('Chọn file')
  const arrive = holdNext(uploadOperations.getUrlUploadFile)
  await chooseFiles(['Report.pdf'])
  await pull()
  await arrive()
  expect(screen.getByLabelText('Mở Report.pdf')).toBeVisible()
})

test('a file lands in the form that is shown by now, though it was chosen for so long that the form loaded anew', async () => {
  await show('event-parallel')
  await press('Thêm ảnh hoặc file: Tài liệu')
  await press('Chọn file')
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  await chooseFiles(['Report.pdf'])
  expect(screen.getByLabelText('Mở Report.pdf')).toBeVisible()
})

test('whoever only fills a section isn’t told that the form is closed to them', async () => {
  const before = () => {
    const { form } = forms.find('event-parallel')!
    form.followerSearchEntities = []
    Object.assign(form.permission!.permissionConfirmer!, { viewSectionType: undefined, viewSectionItems: [] })
  }
  await openScreen('FormDetailScreen', { id: 'event-parallel' }, { as: 'Bình', before })
  expect(screen.getByLabelText('Nội dung')).toBeVisible()
  expect(page()).not.toContain('Bạn chưa được phân quyền')
})

test('a concurrency warning can be passed', async () => {
  await show('equipment-waiting')
  await confirm()
  expect(sheet().getByText(/cũng đang được xử lý/)).toBeVisible()
  await pick('Tiếp tục')
  expect(said).toEqual(['Xác nhận thành công'])
})

test('a renamed option is marked, and goes with its new name the second time', async () => {
  await show('event-renamed')
  await confirm()
  expect(said).toEqual([])
  expect(screen.getByText('Ra mắt sản phẩm')).toBeVisible()
  await confirm()
  expect(said).toEqual(['Xác nhận thành công'])
})

test('whoever also has the next round is reminded', async () => {
  await show('trip-waiting')
  await confirm()
  expect(screen.getByRole('dialog').textContent).toMatch(/Nhân sự xác nhậnThời hạn xử lý: \d\d\/\d\d\/\d{4} /)
  await pick('Đã hiểu')
  await confirm()
  expect(requests().at(-1).actionIds).toEqual(['trip-people'])
})

test.each([
  ['payment-waiting', /Ngân sách đủ để sử dụng/],
  ['purchase-waiting', /quá 80% ngân sách.*Đã hiểu$/],
  ['purchase-over', /không còn đủ ngân sách.*Vui lòng liên hệ.*Đã hiểu$/],
  ['payment-uneven', /Chi phí: 3 dòngPhân bổ ngân sách: 2 dòngVui lòng liên hệ.*ĐóngXem thông tin lỗi$/],
])('the budget check of %s', async (id, expected) => {
  await show(id)
  await press('Tuỳ chọn')
  await pick('Kiểm tra ngân sách')
  expect(screen.queryByRole('dialog')?.textContent ?? page()).toMatch(expected)
  expect(requests()).toEqual([])
})

test.each([
  ['An', /Máy quét cho quầy số 2/],
  ['Hà', /Thử lại/],
])('without the list of data sources a form is read, but not handled: %s', async (as, expected) => {
  await openScreen('GuideLineScreen', {}, { as })
  failNext(VelmoraTavro.getAllAPI)
  open('FormDetailScreen', { id: 'equipment-waiting' })
  await settled()
  expect(page()).toMatch(expected)
  expect(screen.queryByText('Xác nhận')).toBeNull()
})

test.each([
  ['is refused', () => refuseNext(VelmoraTavro.getAllAPI, 'Không có quyền'), 'equipment-waiting'],
  ['is not needed', () => failNext(VelmoraTavro.getAllAPI), 'trip-waiting'],
])('a form is handled without the list of data sources where that %s', async (_, miss, id) => {
  await openScreen('GuideLineScreen', {}, { as: 'Hà' })
  miss()
  open('FormDetailScreen', { id })
  await settled()
  await confirm()
  expect(requests()).toHaveLength(1)
})

test('a form asks the sources that its flow was designed with, none that came with the form alone', async () => {
  const list = (id: string, cellIndex: number): FormControl => ({
    id,
    name: id,
    type: EControlType.multiCheck,
    sectionId: 'wanted',
    layout: { lineIndex: 90, cellIndex },
    controlConfig: { dataSourceConfig: { dataListType: EDataListType.api, id } },
    apiConfig: { id, url: `/catalogue/services?for=${id}`, methodType: EAPIMethodType.POST },
  })
  const addTo = (form: Pick<BpmForm, 'sections'>, ...ids: string[]) =>
    sectionsOf(form)
      .find(({ id }) => id === 'wanted')!
      .lines!.push(ids.map(list))
  const before = () => {
    addTo(forms.find('equipment-waiting')!.form, 'designed', 'forged')
    addTo(flows.find('equipment')!.flow, 'designed')
  }
  await openScreen('FormDetailScreen', { id: 'equipment-waiting' }, { as: 'Bình', before })
  const asked = sent.map(({ request }) => /for=\w+/.exec(request.url)?.[0]).filter(Boolean)
  expect(asked).toEqual(['for=designed'])
  expect(screen.getAllByText(/Thử lại/)).toHaveLength(1)
})

test('a comment is followed by its notice', async () => {
  await show('purchase-done', 'An')
  await type('Viết bình luận...', 'Cảm ơn')
  await press(/^Gửi/)
  expect(bodiesOf('sendnotify')).toEqual([
    {
      eformLink: formLink('purchase-done'),
      formDescription: expect.stringMatching(/^phiếu Đề nghị mua sắm - MS-\d+$/),
      formId: 'purchase-done',
      mentionIds: [],
    },
  ])
})
