/*
 * Drives the ticket screens as a user would, against the sandbox's data, and tests catalogue
 * resolution and the candidates' lookup directly. A screen test opens a page as some employee,
 * presses and types, then compares what is in sight, what was said, which requests went out and
 * what is stored. Failures are arranged before the press that sends the request, and stored
 * tickets are changed midway to play a colleague, so the order of steps matters.
 */
import { screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { failureTexts } from '@/core/load/result'
import { openPlace } from '@/navigation/openPlace'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import { uploadOperations } from '@/services/ic/upload'
import { externalOperations as operations } from '@/services/tasks/external/operations'
import { samplePeople } from '../../../../../sandbox/company'
import { managersIn, staffIn } from '../../../../../sandbox/hr/departmentStaff'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { sent } from '../../../../../tests/requests'
import { candidatesOf } from './persons/candidates'
import { resolveCatalogues } from './rules'
import { storeIn } from './samples'
import { option, shows, stored, texts, tick } from './testSteps'

/**
 * The newest request that carried a result, by either endpoint. The `!` presumes there is one;
 * where nothing may be sent, the tests count with `timesAsked` instead.
 */
const posted = () => sent.findLast(({ request }) => /updateResultNew|update_result_pxd/.test(request.url))!

// The id 3 stands in the tree three times: as C within B, as D beside B, and as F under E. The
// search goes depth first and stops at its first hit within a root, so D is passed over, but it
// starts afresh in the next root and finds F.
test.each([
  ['a root', [1], ['A']],
  ['two levels down, as text', ['3'], ['A/B/C', 'E/F']],
  ['in the order of the entries', [4, 2], ['E', 'A/B']],
  ['nowhere', [9], []],
])('a catalogue entry: %s', (_, ids, expected) => {
  const roots = [
    {
      id: 1,
      name: 'A',
      nodeChilds: [
        { id: 2, name: 'B', nodeChilds: [{ id: 3, name: 'C' }] },
        { id: 3, name: 'D' },
      ],
    },
    { id: 4, name: 'E', nodeChilds: [{ id: 3, name: 'F' }] },
  ]
  const found = resolveCatalogues(
    ids.map(id => ({ id })),
    roots,
  )
  // `path` ends above the node, so the node's name is added; a root has an empty path and comes
  // out as plain `A`.
  expect(found.map(({ path, node }) => [...path, node.name].join('/'))).toEqual(expected)
})

test('a department opens a ticket from its list and reads the report', async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  await press('Ticket #CS7001')
  await option('Xem thông tin ticket')
  expect(shows(/Tôi mua 2 lốc sữa chua/)).toBe(true)
  // `Catalogues` draws this text, so it proves that the tree was loaded and an entry was resolved
  // in it.
  expect(shows('- Chịu trách nhiệm: Phòng Chất lượng')).toBe(true)
})

test('a ticket that the department has taken leaves its list, also when a colleague was quicker', async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  await press('Ticket #CS7001')
  await press('Nhận xử lý')
  await type('Nội dung', 'Đã đổi hàng')
  // The form is closed with text in it, so going back brings up a question first. 'Hủy' stays on
  // the page, and the later 'Cập nhật' sends the text without typing it again.
  await press('Đóng')
  await press('Quay lại')
  await press('Hủy')
  await press('Nhận xử lý')
  await press('Cập nhật')
  await press('Quay lại')
  // The other ticket must still be there: an empty list would also lack the handled one.
  expect(['Ticket #CS7002', 'Ticket #CS7001'].map(shows)).toEqual([true, false])

  // The list still shows this ticket when it is pressed. Opening it reads the changed status, and
  // that alone has to take the row away.
  stored(7002).handleableDepartments[0]!.status = 2
  await press('Ticket #CS7002')
  await press('Quay lại')
  expect(['Ticket #CS7003', 'Ticket #CS7002'].map(shows)).toEqual([true, false])
})

test("a result goes with its photo and file, and doesn't undo a colleague's change", async () => {
  await openScreen('DetailTicketDepart', storeIn(7001), { as: 'Bình' })
  await press('Nhận xử lý')
  await type('Nội dung', '  ')
  // Spaces alone are no content, so this press must not send anything.
  await press('Cập nhật')
  expect(timesAsked(operations.updateResultNew)).toBe(0)
  await type('Nội dung', 'Đã đổi <2> lốc mới')
  await press('Thêm ảnh, video hoặc file đính kèm')
  await press('Đính kèm ảnh')
  await choosePhotos([new File(['photo'], 'Kệ.png', { type: 'image/png' })])
  await press('Thêm ảnh, video hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles(['Biên nhận.pdf'])
  // Meanwhile a colleague has changed the record.
  stored(7001).handleableDepartments[0]!.responsiblePersons = []
  await press('Cập nhật')

  expect(said).toEqual(['Cập nhật kết quả thành công.'])
  expect(posted().request.url).toMatch(/\?expectIds=1&/)
  // The persons match the change made in the store a moment ago, not the record as the page first
  // loaded it. The file comes before the photo although the photo was chosen first.
  expect(JSON.parse(posted().body)).toMatchObject({
    responsiblePersons: [],
    results: [
      { attachments: [{ ext: 'pdf' }, { url: expect.any(String) }], createdAt: expect.stringMatching(/:\d\d\+07:00$/) },
    ],
  })
  expect(['Kết quả xử lý lần 1', 'Đã đổi <2> lốc mới', 'ĐÃ XỬ LÝ', 'Nhận xử lý'].map(shows)).toEqual([
    true,
    true,
    true,
    false,
  ])
})

test('what was written outlasts closing, a failed upload, a lost connection and a refusal', async () => {
  await openScreen('DetailTicketDepart', storeIn(7201), { as: 'Quyên' })
  await press('nhận xử lý ngay')
  await type('Nội dung', 'Đã gọi khách')
  await press('Thêm ảnh, video hoặc file đính kèm')
  await press('Đính kèm file')
  await chooseFiles(['Biên nhận.pdf'])
  await press('Đóng')
  await press('Nhận xử lý')
  // Each 'Cập nhật' meets one failure: first the upload, then the reading of the ticket. Both come
  // before the result is sent, hence the count of 0 and the plain `offline` words.
  failNext(uploadOperations.getUrlUploadFile)
  await press('Cập nhật')
  failNext(operations.get_detail_ticket_external_jobTitle)
  await press('Cập nhật')
  expect([said, timesAsked(operations.updateResultNew)]).toEqual([[failureTexts.offline, failureTexts.offline], 0])
  // Now the storing request itself fails, so the words change to `unsure` and the form closes; the
  // next step has to open it again.
  failNext(operations.updateResultNew)
  await press('Cập nhật')
  // It may have arrived: the page beneath says so.
  expect(said.at(-1)).toBe(failureTexts.unsure)
  await press('Nhận xử lý')
  // A refusal is an answer, so its own words are shown. The text and the file are still kept, and
  // the last press sends them.
  refuseNext(operations.updateResultNew, 'Ticket đã đóng.')
  await press('Cập nhật')
  expect(shows('Ticket đã đóng.')).toBe(true)
  await press('Đồng ý')
  await press('Cập nhật')
  // `%2C` is an encoded comma: at this firm both request types, 1 and 2, go with the result.
  expect(posted().request.url).toMatch(/\?expectIds=1%2C2&/)
  expect(stored(7201).handleableDepartments[0]!.results).toMatchObject([
    { content: '<p>Đã gọi khách</p>', attachments: [{ name: 'Biên nhận.pdf' }] },
  ])
})

test('earlier results come newest first, and another department is only read', async () => {
  await openScreen('DetailTicketDepart', storeIn(7004), { as: 'Bình' })
  expect(texts(/^Kết quả xử lý lần/)).toEqual(['Kết quả xử lý lần 3'])
  await press('Xem các kết quả xử lý khác')
  // Only the last two matches are compared, which leaves open whether result 3 is still in sight
  // above them.
  expect(texts(/^Kết quả xử lý lần/).slice(-2)).toEqual(['Kết quả xử lý lần 2', 'Kết quả xử lý lần 1'])

  await goOn('DetailTicketDepart', storeIn(7001), { as: 'Bình' })
  await option('Các bộ phận xử lý')
  // Opens the ticket's second department from the list of departments; the button to handle it
  // must be gone there.
  await press(stored(7001).handleableDepartments[1]!.departmentName!)
  expect(['Hiện chưa có kết quả xử lý.', 'Nhận xử lý'].map(shows)).toEqual([true, false])
})

test("a notice's link to a department leads on to the report, and its result shows in the list beneath", async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  // The link brings just two numbers, the ticket and the department that `storeIn` uses as well;
  // the page has to load everything else.
  const link = `${serviceOrigin('tasks')}/tfexticket/ticket/7001?handleableDepartments=211`
  await openPlace({ link, module: 10 })
  await settled()
  await option('Xem thông tin ticket')
  expect(shows(/Tôi mua 2 lốc sữa chua/)).toBe(true)
  await press('Quay lại')
  await press('Nhận xử lý')
  await type('Nội dung', 'Đã đổi hàng')
  await press('Cập nhật')
  await press('Quay lại')
  expect(['Ticket #CS7002', 'Ticket #CS7001'].map(shows)).toEqual([true, false])
})

test('a carrier adds to its results, without a toast', async () => {
  await openScreen('DetailTicketDepart_PXD', storeIn(7104), { as: 'Phong' })
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung', 'Đã giao lại')
  await press('Cập nhật')
  // The last character stands for the number, which works up to 9. The new result comes on top.
  expect(texts(/^Kết quả xử lý lần/).map(text => text?.at(-1))).toEqual(['4', '3', '2', '1'])
  expect(said).toEqual([])

  // A result that arrived while its answer got lost isn't kept for a second time.
  await press('+ Thêm kết quả xử lý')
  await type('Nội dung', 'Khách đã nhận')
  // Unlike `failNext`, this lets the request arrive and drops only the answer, so the page shows
  // the result although the words are `unsure`.
  loseNext(operations.update_result_pxd)
  await press('Cập nhật')
  expect([said, shows('Khách đã nhận')]).toEqual([[failureTexts.unsure], true])
  await press('+ Thêm kết quả xử lý')
  expect(screen.getByPlaceholderText('Nhập nội dung')).toHaveValue('')
})

// Each row names the reader, the ticket, the words that must be there and those that must not. A
// ticket without stars reads 'Chưa xác định sao'; the anonymous one must show neither the
// customer's name nor the button.
test.each([
  ['Bình', 7006, ['Chưa xác định sao', 'Mã bill', 'Món được phản ánh'], ['Xem thông tin']],
  ['Quyên', 7201, ['Nội dung', 'Sản phẩm liên quan', 'Xem thông tin'], ['Số sao', 'Mã bill']],
  ['Đạt', 7501, ['Cửa hàng/ Bộ phận', 'Sản phẩm được phản ánh'], ['Số sao', 'Mã bill']],
  ['Khôi', 7305, ['Ẩn danh', 'Mã hoá đơn'], ['Xem thông tin', 'Châu Ngọc Diệp', 'Số sao']],
  ['Phong', 7102, ['Không có hợp đồng', 'Bưu cục', 'Điện thoại'], ['Danh mục']],
])('the report as %s reads it', async (as, ticketId, there, absent) => {
  await openScreen(as === 'Phong' ? 'DetailTicketDepart_PXD' : 'DetailTicketDepart', storeIn(ticketId), { as })
  await option('Xem thông tin ticket')
  // The filter keeps the order, so the result equals `there` only if all of these are in sight and
  // none of `absent` is.
  expect([...there, ...absent].filter(shows)).toEqual(there)
})

test('the responsible persons: ticks outlast closing and a failed save, and follow what a colleague has saved', async () => {
  const [an, binh] = samplePeople().map(({ fullName }) => fullName) as [string, string]
  const saved = () => stored(7005).handleableDepartments[0]!.responsiblePersons!.map(one => one.user_Name)
  await openScreen('DetailTicketDepart', storeIn(7005), { as: 'Bình' })
  await press('+ Thêm')
  await tick(binh)
  await tick(an)
  await press('Đóng')
  await press('+ Thêm')
  // The refused save and the failed reading after it both leave the store without persons. As the
  // ticks outlast them, the third 'Xong' succeeds without ticking again, and keeps the order of
  // ticking.
  refuseNext(operations.update_list_persons, '')
  await press('Xong')
  expect([said, saved()]).toEqual([['Có lỗi xảy ra, vui lòng thử lại!'], []])
  await press('+ Thêm')
  failNext(operations.get_detail_ticket_external_jobTitle)
  await press('Xong')
  expect([said.at(-1), saved()]).toEqual([failureTexts.offline, []])
  await press('+ Thêm')
  await press('Xong')
  expect([shows(`${binh}, ${an}`), saved()]).toEqual([true, [binh, an]])

  // Somebody who has left the department has no row, and stays all the same.
  const { zeniId, fullName } = samplePeople()[2]!
  stored(7005).handleableDepartments[0]!.responsiblePersons = [{ user_Id: zeniId, user_Name: fullName }]
  // The page must read the changed record before the picker opens, so that this person counts
  // among those shown and chosen.
  await pull()
  await press('Người chịu trách nhiệm')
  await tick(an)
  const colleague = { user_Id: samplePeople()[3]!.zeniId, user_Name: samplePeople()[3]!.fullName }
  // Saved after the picker opened, so the merge sees now = [third, colleague], shown = [third],
  // chosen = [third, An]. The colleague's person wasn't shown and therefore stays, and the newly
  // ticked one is appended.
  stored(7005).handleableDepartments[0]!.responsiblePersons!.push(colleague)
  await press('Xong')
  expect(saved()).toEqual([fullName, colleague.user_Name, an])
})

test('candidates are the managers, then the staff at the time of the report; without one, the structure', async () => {
  await openScreen('DetailTicketDepart', storeIn(7005), { as: 'Bình' })
  const ids = async (time?: string) => (await candidatesOf(211, time)).rows.map(({ zeniId }) => zeniId)
  const managers = managersIn(211).map(({ zeniId }) => zeniId)
  const everybody = staffIn(211).map(({ zeniId }) => zeniId)
  // A manager who is also on the staff appears once, at the manager's place, because a `Set` keeps
  // the first occurrence.
  expect(await ids('2099-01-01T03:04:05.678')).toEqual([...new Set([...managers, ...everybody])])
  // The fraction .678 is cut off and a `Z` is put behind the seconds.
  expect(decodeURIComponent(sent.at(-1)!.request.url)).toContain('time=2099-01-01T03:04:05Z')
  expect((await ids()).sort()).toEqual(everybody.sort())
  // Losing the staff still leaves the managers to choose from. `failure: {}` matches any object,
  // so only its presence is tested.
  failNext(departmentStaffOperations.get_persons_ticket_depart)
  expect(await candidatesOf(211, '2099-01-01')).toMatchObject({
    rows: managers.map(zeniId => ({ zeniId })),
    failure: {},
  })
})

test.each([
  ['a handler', 7205, 211, true],
  ['a follower', 7251, 320, false],
])('at a firm with the report on the page, %s', async (_, ticketId, departmentId, isHandler) => {
  // No `is_type_item` is passed, unlike in `storeIn`, so the page has to tell a handler from a
  // follower by itself. The four texts appear or stay away together.
  await openScreen('DetailTicketDepart', { data_props: { ticketId, departmentId } }, { as: 'Quyên' })
  expect(['Thông tin chung', 'Loại đánh giá', '+ Thêm', 'Nhận xử lý'].map(shows)).toEqual(Array(4).fill(isHandler))
})
