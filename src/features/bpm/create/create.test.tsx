/*
 * Checks the writing of a form from end to end. Two tables test the rules for units and refusals
 * by themselves; after them, real screens are pressed by their visible texts against sandbox
 * records that a test can alter midway. Helpers such as `holdNext`, `refuseNext` and `loseNext`
 * shape the next answer of one service call, and the checks then look at the messages in `said`,
 * the bodies sent and the stored records. Steps within a test build on each other, so their order
 * matters.
 */
import { screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTavro } from '@/services/tavro'
import { EFlowStatus, EFormDataBaseOn } from '@/services/tavro/enums'
import { people, personBy } from '../../../../sandbox/company'
import { forms } from '../../../../sandbox/tavro/form'
import { flows } from '../../../../sandbox/tavro/records'
import { controlIn } from '../../../../sandbox/tavro/values'
import { user } from '../../../../tests/draw'
import {
  failNext,
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'
import { everybody } from '../followers/rules'
import { refusalOf, unitsOf } from './rules'
import { lostDraftText } from './useCreating'

/**
 * Without the third argument the position names no company, as with the main position below.
 */
const at = (departmentId: number, departmentName: string, subCompanyId?: number) => ({
  ...{ departmentId, departmentName, subCompanyId },
  ...{ jobtitleId: 1, jobtitleName: 'Chuyên viên' },
})

// The user belongs to company 11. In the first row two positions share department 2, and the first
// one's name stays. In the second row the main department comes under the name and at the place of
// the acting position with the same id 1. In the third the acting position is of company 12 and
// drops out.
test.each([
  ['the main one first, cut at the dot', [at(2, 'Kho・Miền Nam', 11), at(2, 'Kho B', 11)], ['Nhân sự', 'Kho']],
  ['the main one once', [at(2, 'Kho', 11), at(1, 'Kiêm nhiệm', 11)], ['Kho', 'Kiêm nhiệm']],
  ['none of another company', [at(2, 'Kho', 12)], ['Nhân sự']],
])('proposing units: %s', (_, actingPositions, names) => {
  const units = unitsOf({ subCompanyId: 11, mainPosition: at(1, 'Nhân sự・Văn phòng'), actingPositions })
  expect(units.map(unit => unit.departmentName)).toEqual(names)
})

const { byUser, byProcess } = EFormDataBaseOn
// `/^$/` stands for a flow that takes the form. The version may come as the text '2' and still
// equal 2, and a missing right to create forms refuses those made by a user but not those made by
// a process.
test.each([
  [EFlowStatus.active, '2', byUser, /^$/],
  [EFlowStatus.active, 1, byUser, /^Flow version/],
  [EFlowStatus.inActive, 2, byProcess, /ngưng sử dụng/],
  [EFlowStatus.deleted, 2, byUser, /đã được xoá/],
  [EFlowStatus.notAllowCreateForm, 2, byUser, /không có quyền/],
  [EFlowStatus.notAllowCreateForm, 2, byProcess, /^$/],
  [EFlowStatus.draft, 2, byUser, /^Bạn không thể/],
])('flow of status %s and version 2, form of version %s made by %s', (status, baseOnFlowVersion, type, text) => {
  // No refusal is undefined, which has to become '' before it can be matched.
  expect(refusalOf({ status, flowVersion: 2 }, { baseOnFlowVersion, dataBaseOn: { type } }) ?? '').toMatch(text)
})

/**
 * Looks inside the dialog alone, since the page behind it may show the same words. `getByRole`
 * throws unless exactly one dialog is open.
 */
async function pick(text: string | RegExp) {
  await user.click(within(screen.getByRole('dialog')).getByText(text))
  await settled()
}
/**
 * Goes by way of the list, so that a test can come back and see whether the draft is still in it.
 */
async function openDraft() {
  await openScreen('FlowListScreen', undefined)
  await press('Nháp')
  await press('Tiếp tục tạo phiếu: Đề nghị mua sắm, Văn phòng phẩm tháng sau')
}
/**
 * Keeps the bodies of sent forms in their order; saved drafts go through another call and don't
 * count here.
 */
const requests = () =>
  sent.filter(({ request }) => request.url.includes('postFormHandling')).map(({ body }) => JSON.parse(body))

test('a draft is sent once, with the confirmer of the last attempt, and leaves the list', async () => {
  await openDraft()
  // A lone space has to count as missing, though the field isn't empty.
  await type('Mục đích mua sắm', ' ')
  await press('Tiếp tục')
  await press('Gửi phiếu')
  expect(said).toEqual(['Vui lòng điền đầy đủ thông tin'])
  expect(screen.getByText('1 thông tin cần sửa: Mục đích mua sắm')).toBeVisible()
  await type('Mục đích mua sắm', 'Bổ sung văn phòng phẩm')
  await press('Tiếp tục')

  // Holding the check of the flow keeps the first sending under way while the second click lands.
  const arrive = holdNext(VelmoraTavro.getFlowDetail)
  await user.dblClick(screen.getByText('Gửi phiếu'))
  await arrive()
  // Matching against an array of one also proves that the double click made one request.
  expect(requests()).toMatchObject([{ actionIds: ['purchase-start'], note: '', isSkipWarning: false }])
  // The first attempt is given up without a confirmer; the next one has to carry the person picked
  // then.
  await pick('Đóng')
  await press('Gửi phiếu')
  await pick(/Bình/)
  await pick('Đồng ý')
  expect(requests().at(-1).form.process[1].actions[0].confirmationInfo.selectedConfirmers).toEqual([200000000102])
  expect(said.slice(1)).toEqual(['Tạo phiếu thành công'])
  // This user starts with two drafts, so one is left.
  expect(screen.getAllByText('Tiếp tục tạo phiếu')).toHaveLength(1)
})

test('nothing is sent without a unit, or when the flow has changed or cannot be checked', async () => {
  await openDraft()
  await press('Tiếp tục')
  // First the check of the flow itself is refused, then it succeeds but finds a newer version.
  // Both must stop the sending.
  refuseNext(VelmoraTavro.getFlowDetail, 'Đang bảo trì')
  await press('Gửi phiếu')
  flows.find('purchase')!.flow.flowVersion = 2
  await press('Gửi phiếu')
  expect(said).toEqual(['Đang bảo trì', 'Flow version has been changed'])

  await openScreen('FlowListScreen', undefined, { as: 'Hà' })
  failNext(VelmoraHr.getDepartmentByIds)
  await press('Tạo phiếu: Đề nghị mua sắm')
  await press('Tiếp tục')
  await press('Thử lại')
  // With three units none is chosen in advance, so sending has to ask for one.
  expect(screen.getAllByRole('radio')).toHaveLength(3)
  await press('Gửi phiếu')
  expect(said.at(-1)).toBe('Vui lòng chọn đơn vị đề xuất')

  // A unit that this user isn't offered: the draft names it, but the page must clear it and ask
  // again.
  const leftUnit = { departmentId: 130, departmentCode: '', departmentName: 'Phòng Kế toán' }
  const before = () => Object.assign(forms.find('hiring-draft')!.form, { departmentInCharge: leftUnit })
  await goOn('FlowCreatingScreen', { form: { id: 'hiring-draft', flowId: 'hiring' } }, { as: 'Hà', before })
  await press('Tiếp tục')
  await press('Gửi phiếu')
  expect(said).toEqual(['Vui lòng chọn đơn vị đề xuất'])
  expect(requests()).toEqual([])
})

test('a draft of a changed flow says at its top that it can only be read', async () => {
  // The flow has moved on from version 0, so the draft is refused at opening.
  const before = () => Object.assign(forms.find('purchase-draft')!.form, { baseOnFlowVersion: 0 })
  await openScreen('FlowCreatingScreen', { form: { id: 'purchase-draft', flowId: 'purchase' } }, { before })
  expect(screen.getByText(/^Quy trình đã thay đổi nên phiếu này không gửi được nữa/)).toBeVisible()
  expect(screen.getByText('Bổ sung văn phòng phẩm dùng trong tháng.')).toBeVisible()
  // The content is still readable, but no field takes input.
  expect(screen.queryByRole('textbox')).toBeNull()
  await press('Tiếp tục')
  expect(screen.getByRole('button', { name: 'Gửi phiếu' })).toHaveAttribute('aria-disabled', 'true')
})

test('saving twice keeps one draft, which can be deleted; the next form starts afresh', async () => {
  await openScreen('FlowListScreen', undefined)
  await press('Tạo phiếu: Thanh toán chi phí')
  expect(screen.queryByLabelText('Xoá bản nháp')).toBeNull()
  await type('Người thụ hưởng', 'Kim Khí')
  refuseNext(VelmoraTavro.saveFormDraft, 'Hết chỗ')
  await press('Lưu nháp')
  // The save is held so that typing goes on while it is under way. The later text must still count
  // as unsaved, and the next save must write to the same draft.
  const arrive = holdNext(VelmoraTavro.saveFormDraft)
  await press('Lưu nháp')
  await type('Người thụ hưởng', 'Minh Long')
  await arrive()
  await press('Lưu nháp')
  await press('Đóng')
  await press('Nháp')
  // Two drafts from before and the new one; a second copy would make 4.
  expect(screen.getAllByText('Tiếp tục tạo phiếu')).toHaveLength(3)

  await press(/^Tiếp tục tạo phiếu: Thanh toán chi phí, Tạo lúc/)
  expect(screen.getByLabelText('Người thụ hưởng')).toHaveValue('Minh Long')
  await press('Xoá bản nháp')
  await pick('Xoá')
  expect(said).toEqual(['Hết chỗ', 'Xoá bản nháp thành công'])
  expect(screen.getAllByText('Tiếp tục tạo phiếu')).toHaveLength(2)

  await press('Tất cả')
  await press('Tạo phiếu: Thanh toán chi phí')
  // Neither the deleted draft's text nor its id may show up in a form begun afterwards.
  expect(screen.getByLabelText('Người thụ hưởng')).toHaveValue('')
  expect(screen.queryByLabelText('Xoá bản nháp')).toBeNull()
  // The form page was opened three times, yet the data sources and the units were asked for once.
  expect([VelmoraTavro.getAllAPI, VelmoraHr.getDepartmentByIds].map(timesAsked)).toEqual([1, 1])
})

test('what a second device has saved in a draft is neither overwritten, sent nor deleted unasked', async () => {
  const draft = () => forms.find('hiring-draft')!.form
  const reason = () => controlIn(draft(), 'reason')!
  // Gives each save from elsewhere its own `updatedAt`, as a real one would have.
  let minute = 0
  const saveElsewhere = (data: string) => {
    reason().data = data
    draft().updatedAt = `2031-03-05T04:0${minute++}:00.000Z`
  }
  await openScreen('FlowCreatingScreen', { form: { id: 'hiring-draft', flowId: 'hiring' } }, { as: 'Hà' })
  await type('Lý do', 'Ca sáng')
  saveElsewhere('Ca tối')
  await press('Lưu nháp')
  await pick('Để sau')
  // Putting the question off changes neither side: the record keeps the other text and the field
  // keeps the user's.
  expect([reason().data, screen.getByLabelText<HTMLInputElement>('Lý do').value]).toEqual(['Ca tối', 'Ca sáng'])
  await press('Lưu nháp')
  await pick('Mở nội dung đó')
  await type('Lý do', 'Ca tối, cuối tuần')
  await press('Lưu nháp')
  // Once the other content has been opened, it is the known state, and saving over it raises no
  // question.
  expect(reason().data).toBe('Ca tối, cuối tuần')

  saveElsewhere('Ca đêm')
  await press('Xoá bản nháp')
  await pick('Xoá')
  // Putting it off must leave the draft undeleted, as the sending below still needs it.
  await pick('Để sau')
  await press('Tiếp tục')
  await press('Gửi phiếu')
  // The request waits for the answer to the question.
  expect(requests()).toEqual([])
  await pick('Gửi nội dung đang mở')
  expect(said).toEqual(['Tạo phiếu thành công'])
  expect(reason().data).toBe('Ca tối, cuối tuần')
})

test('a draft that can’t be read becomes a new form only if its writer says that it was deleted', async () => {
  await openScreen('FlowCreatingScreen', { form: { id: 'hiring-draft', flowId: 'hiring' } }, { as: 'Hà' })
  await type('Lý do', 'Ca sáng')
  // A gateway's error without a body: the next `fetch` gives the page nothing to read.
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(null, { status: 504 }))
  await press('Lưu nháp')
  // `splice(0)` empties `said` while checking it, so the last expectation sees just what came
  // later.
  expect(said.splice(0)).toEqual([failureTexts.usual])
  // The draft can't be read for comparison now, so the user is asked. Putting it off saves
  // nothing, and the next try, with reading possible again, writes to the same draft.
  refuseNext(VelmoraTavro.getFormDetail, 'Đang bảo trì')
  await press('Lưu nháp')
  await pick('Để sau')
  await press('Lưu nháp')
  expect(controlIn(forms.find('hiring-draft')!.form, 'reason')!.data).toBe('Ca sáng')
  // Now the draft is really gone, and the form is sent after its writer has confirmed.
  forms.remove('hiring-draft')
  await press('Tiếp tục')
  await press('Gửi phiếu')
  await pick('Gửi nội dung đang mở')
  expect(said).toEqual(['Tạo phiếu thành công'])
})

test('a first draft whose answer got lost may be there: the user is told to look before saving again', async () => {
  await openScreen('FlowCreatingScreen', { id: 'certificate' })
  await type('Lý do', 'Xin thị thực')
  // The page never learns the id of what it may have saved, so a second save could make a second
  // draft.
  loseNext(VelmoraTavro.saveFormDraft)
  await press('Lưu nháp')
  expect(said).toEqual([lostDraftText])
})

test('a draft whose sending got lost leaves the list if it arrived, and is not written twice', async () => {
  await openScreen('FlowListScreen', undefined, { as: 'Hà' })
  await press('Nháp')
  await press('Tiếp tục tạo phiếu: Đề nghị tuyển dụng, Thu ngân cho mùa cao điểm')
  await press('Tiếp tục')
  loseNext(VelmoraTavro.postFormHandling)
  await press('Gửi phiếu')
  // The second press finds out that the first one arrived, and says so without posting again.
  await press('Gửi phiếu')
  expect(said).toEqual([failureTexts.unsure, 'Bản nháp này đã được gửi.'])
  expect(requests()).toHaveLength(1)
  await press('Đóng')
  expect(screen.queryByText('Tiếp tục tạo phiếu')).toBeNull()
  // Opening the same draft from outside the list gives the same answer at once.
  await goOn('FlowCreatingScreen', { form: { id: 'hiring-draft', flowId: 'hiring' } }, { as: 'Hà' })
  expect(screen.getByText('Bản nháp này đã được gửi.')).toBeVisible()
})

test('whoever follows a draft already stays as they were beside a new department and somebody found by name', async () => {
  const draft = () => forms.find('hiring-draft')!.form
  // The draft starts with the `everybody` entry among its followers, which must come through the
  // picker unchanged.
  const before = () => Object.assign(draft(), { followerSearchEntities: [everybody] })
  await openScreen('FlowCreatingScreen', { form: { id: 'hiring-draft', flowId: 'hiring' } }, { as: 'Hà', before })
  await press('Tiếp tục')
  await press('Thêm người')
  // Taking away one person's `zeniId` makes them the one who is left out of the chosen department
  // and counted in the message.
  people.change(personBy(200000000105)!.id, { zeniId: undefined })
  await press('Tìm kiếm')
  // Typed without accents, and still has to find the accented names.
  await type('Tìm kiếm', 'phong ke toan')
  await press('Phòng Kế toán')
  await press('Tìm kiếm')
  await type('Tìm kiếm', 'van binh')
  await press(/Văn Bình/)
  await press(/^Chọn \d+ nhân viên/)
  expect(said).toEqual(['1 người chưa có tài khoản nên không theo dõi phiếu được.'])
  await press('Lưu nháp')
  expect(draft().followerSearchEntities).toContainEqual(everybody)
  // More than two shows that the department brought in its people beside `everybody` and the
  // person found by name.
  expect(draft().followerSearchEntities!.length).toBeGreaterThan(2)
  expect(draft().followerSearchEntities!.map(({ name }) => name)).toContain('Trần Văn Bình')
})

test('a discount changes the sum that has it in brackets', async () => {
  await openScreen('FlowCreatingScreen', { id: 'course' })
  await press('Trong nước')
  await type('Số người', '4')
  await type('Học phí mỗi người', '2.500.000')
  // 4 × 2,500,000 is 10,000,000, and 10% off leaves 9,000,000. Dots group the digits typed, commas
  // those shown.
  await type('Giảm giá (%)', '10')
  expect(screen.getByText('9,000,000 VND')).toBeVisible()
})

test('what the budget check lacks is named from the top of the form', async () => {
  await openScreen('FlowCreatingScreen', { id: 'purchase' }, { as: 'Hà' })
  await press('Kiểm tra ngân sách')
  await pick('Xem thông tin lỗi')
  // The names follow the order of the form, and the count agrees with them.
  expect(screen.getByText('3 thông tin cần sửa: Đơn vị sử dụng, Ngày cần hàng, Khoản ngân sách')).toBeVisible()
})

test('a form whose data sources got lost on their way can be opened again', async () => {
  // The failure is set up in `before` because the sources are asked for as soon as the screen
  // opens.
  await openScreen('FlowCreatingScreen', { id: 'equipment' }, { before: () => failNext(VelmoraTavro.getAllAPI) })
  await press('Thử lại')
  expect(screen.getByText('25,450')).toBeVisible()
})

test('a closed flow says why it takes no form', async () => {
  await openScreen('FlowCreatingScreen', { id: 'stocktaking' })
  expect(screen.getByText(/^Quy trình này đã ngưng sử dụng/)).toBeVisible()
})
