import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { open } from '@/navigation/navigate'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { VelmoraTask } from '@/services/tasks'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { setMood } from '../../../../../sandbox/moods'
import { formOf } from '../../../../../sandbox/tasks/campaign/forms'
import { campaignTickets } from '../../../../../sandbox/tasks/campaignTicket'
import { assignersOf } from '../../../../../sandbox/tasks/ticketSetting'
import {
  choosePhotos,
  failNext,
  holdNext,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { maintenanceFormFields } from '../shared/dependentFields'
import type { FinishResult } from '../shared/records'
import { checkButton, validAnswers } from './submitCheck'

type Form = `CreateMaintenScreen${'' | 'SCM' | 'IOT'}`
const problem = 'Tủ mát quầy nước có vấn đề'
const created = () => campaignTickets.all().find(({ name }) => name === problem)
const isOpen = (title: string) => !!screen.queryByText(title)

/** Over another page, so that the form can close. */
async function openForm(route: Form, as: string, params: Parameters<typeof open<Form>>[1] = {}) {
  await openScreen('ListChoice', { title: 'Trang trước', list: [] }, { as })
  open(route, params)
  await settled()
}
async function choose(...steps: [field: string, option: string][]) {
  for (const [field, option] of steps) {
    await press(field)
    await press(option)
  }
}
async function addPhoto() {
  await press(/^Thêm hình ảnh, video thực tế/)
  await press('Chọn từ thư viện')
  await choosePhotos(['tu-mat.jpg'])
}
async function pressWithoutUpload(button: string) {
  setMood('server error', 'ic/upload/postImage')
  await press(button)
  setMood('usual', 'ic/upload/postImage')
}

test('a maintenance ticket: what is missing is named, and no failure costs an entry', async () => {
  await openForm('CreateMaintenScreen', 'Bình')
  await press('Tạo phiếu')
  await type('Vấn đề gặp phải', problem)
  await choose(['Hạng mục', 'Điện nước'], ['Tình trạng', 'Rò rỉ nước'], ['Hạng mục', 'Điện lạnh'])
  await press('Tạo phiếu')
  await choose(['Tình trạng', 'Không lạnh'], ['Hạng mục', 'Điện lạnh'], ['Độ ưu tiên', 'Ưu tiên cao'])
  await press('Tạo phiếu')
  expect(said.splice(0)).toEqual([
    'Vui lòng nhập vấn đề gặp phải',
    'Vui lòng chọn Tình trạng',
    'Vui lòng thêm hình ảnh hoặc video',
  ])

  await addPhoto()
  await press('Đóng')
  await press('Hủy')
  await pressWithoutUpload('Tạo phiếu')
  expect(timesAsked(VelmoraTask.createTast)).toBe(0)
  refuseNext(VelmoraTask.createTast, 'Cửa hàng đã đóng.')
  await press('Tạo phiếu')
  failNext(VelmoraTask.createTast)
  await press('Tạo phiếu')
  await press('Tạo phiếu')
  expect(said).toEqual([
    expect.stringMatching(/lỗi|thất bại/i),
    'Cửa hàng đã đóng.',
    failureTexts.unsure,
    'Đã tạo phiếu thành công',
  ])
  expect(created()).toMatchObject({
    type: 6,
    priority: 3,
    ref_To_Entity: { id: 'entity-211' },
    additionalInfo: [{ value: 'Điện lạnh' }, { value: 'Không lạnh' }],
    attachments: [{ isConfig: false }],
  })
  expect(created()?.assignTo).toBeFalsy()
  expect(isOpen('Trang trước')).toBe(true)
})

test.each([
  ['Giao hàng', 'Giao trễ', 0],
  ['Đổi trả', 'Hàng lỗi', 1],
  ['Đổi trả', 'Cận hạn dùng', 2],
])('a goods ticket of "%s, %s" finds its handler by the rule groups', async (kind, detail, handler) => {
  await openForm('CreateMaintenScreenSCM', 'Bình')
  await type('Vấn đề gặp phải', problem)
  await choose(['Loại yêu cầu', kind], ['Chi tiết', detail])
  failNext(VelmoraTask.getStatusTicket)
  await press('Tạo phiếu')
  expect([said.at(-1), created()]).toEqual([failureTexts.offline, undefined])
  await press('Tạo phiếu')
  expect(created()?.assignTo?.id).toBe(assignersOf(7)[handler]!.zeniId)
})

test('a new ticket whose answer got lost is not opened twice, but a changed one or another one on purpose is', async () => {
  const opened = () => campaignTickets.all().filter(({ name }) => name === problem)
  const fill = async () => {
    open('CreateMaintenScreenSCM', {})
    await settled()
    await type('Vấn đề gặp phải', problem)
    await choose(['Loại yêu cầu', 'Giao hàng'], ['Chi tiết', 'Giao trễ'])
  }
  const sendTwice = async (breakNext: typeof loseNext) => {
    breakNext(VelmoraTask.createTast)
    await press('Tạo phiếu')
    await press('Tạo phiếu')
  }
  await openScreen('ListChoice', { title: 'Trang trước', list: [] }, { as: 'Bình' })
  await fill()
  await sendTwice(loseNext)
  expect([opened().length, said.at(-1)]).toEqual([1, 'Đã tạo phiếu thành công'])

  await fill()
  await sendTwice(failNext)
  expect(opened()).toHaveLength(2)

  await fill()
  await addPhoto()
  loseNext(VelmoraTask.createTast)
  await press('Tạo phiếu')
  await choose(['Người theo dõi', 'Nguyễn Thị An'])
  await press('Xong (2)')
  await press('Tạo phiếu')
  expect(opened().filter(({ followers }) => followers!.length === 2)).toHaveLength(1)

  // Cameras call all of their photos the same.
  await fill()
  await addPhoto()
  await sendTwice(failNext)
  expect(opened()).toHaveLength(5)

  // One of these answers is still missing.
  jest.setSystemTime(Date.now() + 20_000)
  await fill()
  await sendTwice(failNext)
  expect(opened()).toHaveLength(6)
})

test('a technical ticket asks its chain only, and again from the answer that changed', async () => {
  await openForm('CreateMaintenScreenIOT', 'Bình')
  expect(['Nguyên nhân', 'Mô tả thêm', 'Độ ưu tiên'].filter(isOpen)).toEqual([])
  await type('Vấn đề gặp phải', problem)
  await choose(['Nhóm thiết bị', 'Quầy thu ngân'], ['Thiết bị', 'Máy in'], ['Hiện tượng', 'In mờ'])
  await choose(['Thiết bị', 'Máy bán hàng'])
  await press('Tạo phiếu')
  expect([said.at(-1), isOpen('In mờ')]).toEqual(['Vui lòng chọn Hiện tượng', false])
  await choose(['Hiện tượng', 'Treo máy'])
  await press('Tạo phiếu')
  expect(created()?.additionalInfo?.map(({ value }) => value)).toEqual(['Quầy thu ngân', 'Máy bán hàng', 'Treo máy'])
})

test('the followers are the managers of the store chosen last', async () => {
  await openForm('CreateMaintenScreenSCM', 'Dũng')
  await press('Tạo phiếu')
  expect(said).toEqual(['Vui lòng chọn đơn vị phát sinh'])
  const arrive = holdNext(departmentStaffOperations.getApiDepartmentDetail)
  await choose(['Đơn vị phát sinh', campaignTickets.find('7101')!.ref_To_Entity!.department_Name!])
  expect(isOpen('Đang lấy thông tin người theo dõi')).toBe(true)
  await choose(['Đơn vị phát sinh', campaignTickets.find('7001')!.ref_To_Entity!.department_Name!])
  await arrive()
  await type('Vấn đề gặp phải', problem)
  await choose(['Loại yêu cầu', 'Giao hàng'], ['Chi tiết', 'Giao trễ'])
  const answer = holdNext(VelmoraTask.createTast)
  await press('Tạo phiếu')
  await press('Đóng')
  expect(isOpen('Hủy')).toBe(false)
  await answer()
  expect(created()?.followers).toMatchObject([{ departmentId: 211 }])
})

test('ticked followers are asked about before they are left behind', async () => {
  await openForm('CreateMaintenScreenSCM', 'Bình')
  await press('Người theo dõi')
  await press('Nguyễn Thị An')
  await press('Quay lại')
  expect(isOpen('Xác nhận thoát')).toBe(true)
  await press('Hủy')
  // Hà works in another department: only a search finds her, but then she stays in sight and can be taken off.
  await type('Tìm trong toàn công ty', 'thu hà')
  await press('Lê Thu Hà')
  await type('Tìm trong toàn công ty', '')
  await press('Lê Thu Hà')
  await press('Xong (2)')
  expect(isOpen('Xác nhận thoát')).toBe(false)
})

test('somebody without the right gets no form', async () => {
  await openForm('CreateMaintenScreen', 'Khang')
  expect([isOpen('Bạn không có quyền truy cập'), isOpen('Tạo phiếu')]).toEqual([true, false])
})

test('completing hands back note, pictures and new answers, and stays until they are saved', async () => {
  const results: FinishResult[] = []
  const onFinish = async (result: FinishResult) => results.push(result) > 1
  const answers = {
    'kind-8': 'Quầy thu ngân',
    'device-8': 'Máy in',
    'detail-8': 'In mờ',
    'cause-8': '',
    unknown: '2031-01-01',
  }
  const additionalInfo = Object.entries(answers).map(([key, value]) => ({ key, value }))
  await openForm('CreateMaintenScreenIOT', 'Trường', {
    dataUpdate: { ...campaignTickets.find('8004')!, additionalInfo },
    onFinish,
  })
  await type('Ghi chú', 'Đã vệ sinh')
  await choose(['Nguyên nhân', 'Bẩn đầu in'])
  await addPhoto()
  await pressWithoutUpload('Hoàn tất')
  expect(results).toEqual([])
  await press('Hoàn tất')
  await press('Hoàn tất')
  expect(results[1]).toMatchObject({ value: 'Đã vệ sinh', listUrl: [{ isConfig: true }] })
  expect(results[1]?.additionalInfo?.filter(({ value }) => value)).toEqual([{ key: 'cause-8', value: 'Bẩn đầu in' }])
  expect(isOpen('Trang trước')).toBe(true)
})

test.each([
  ['CreateMaintenScreen', '6004', ['Vui lòng thêm hình ảnh hoặc video']],
  ['CreateMaintenScreenSCM', '7004', []],
] as const)('completing in %s needs a picture where the setting asks for one', async (route, id, refusals) => {
  await openForm(route, 'Trường', { dataUpdate: campaignTickets.find(id), onFinish: async () => true })
  await press('Hoàn tất')
  expect([said, isOpen('Hoàn tất xử lý')]).toEqual([refusals, refusals.length > 0])
})

test('a field of an unknown kind is a text; an erased one is no answer', () => {
  const fields = [{ id: 'day', title: 'Ngày', formType: 'date', is_Required: true }] as unknown as TicketFormField[]
  const check = (value: string) => {
    const answers = validAnswers(maintenanceFormFields, fields, [{ key: 'day', value }])
    const entries = { store: { id: 's', type: 1 }, name: problem, answers, lacksPicture: false }
    return [answers.length, checkButton(maintenanceFormFields, fields, entries)]
  }
  expect([check('1/1'), check(' ')]).toEqual([
    [1, undefined],
    [0, 'Vui lòng nhập Ngày'],
  ])
})

test('a choice narrows the next field in each company, whatever the ids of its form', () => {
  for (const company of [11, 12]) {
    const [kind, state] = formOf(6, company) as [TicketFormField, TicketFormField]
    const answers = [{ key: kind.id, value: 'Nội thất' }]
    const options = maintenanceFormFields.options([kind, state], answers, state)
    expect(options.map(({ value }) => value)).toEqual(['Gãy, vỡ', 'Bong tróc'])
  }
})
