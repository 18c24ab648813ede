import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { EConfirmation, ERMPartnerType, statusHandlingTicket } from '@/services/tasks/risk/codes'
import type { RMConclusion, RMResult } from '@/services/tasks/risk/records'
import { riskTickets } from '../../../../sandbox/tasks/risk/seeds'
import {
  chooseFiles,
  failNext,
  isInSight,
  openScreen,
  press,
  refuseNext,
  said,
  type,
} from '../../../../tests/openScreen'
import { answeredRows, confirmationOf, coveredRows, explanationStatus, groupConclusions } from './conclusions'

const noon = Date.UTC(2031, 2, 5, 12)
// The services write UTC without saying so.
const [before, after] = ['2031-03-05T11:59:59', '2031-03-05T12:00:01']

test('rows are grouped by department or kind of partner, and the ticket can still be written as JSON', () => {
  const { SOUTHERN_TRANSPORT_SUPPLIER: south, FREELANCER } = ERMPartnerType
  const rows: RMConclusion[] = [
    { conclusionId: 1, departmentId: 211 },
    { conclusionId: 2, departmentId: 211, partnerType: south },
    { conclusionId: 3, departmentId: '211', partnerType: ERMPartnerType.NONE },
    { conclusionId: 4, partnerType: FREELANCER },
    { conclusionId: 5, departmentId: 212, partnerType: south },
  ]
  const groups = groupConclusions(rows)
  expect(groups.map(({ child }) => child!.map(({ conclusionId }) => conclusionId))).toEqual([[1, 3], [2, 5], [4]])
  expect(JSON.stringify(rows)).not.toContain('child')
})

const { responsibilityInformation, responConfirm, responConfirmDealine, deprtResponConfirm } = EConfirmation
test.each<[string, Partial<RMConclusion>, number]>([
  ['nobody has asked', {}, 0],
  ['there is still time', { request: { deadline: after } }, responConfirm],
  ['it is too late', { request: { deadline: before } }, responConfirmDealine],
  ['another department is asked', { departmentId: 212, request: { deadline: after } }, deprtResponConfirm],
  ['it was answered', { request: { deadline: before }, responsibilityInformation: {} }, responsibilityInformation],
])('the state of a row when %s', (_, row, expected) => {
  expect(confirmationOf({ conclusionId: 1, departmentId: 211, ...row }, ['211'], noon)).toBe(expected)
})

const { unexplained, explained, askForExplanation } = statusHandlingTicket
test.each<[number, string, RMResult | undefined, string | undefined]>([
  [unexplained, after, undefined, 'Chưa giải trình'],
  [explained, before, {}, 'Đã giải trình'],
  [explained, before, { isConfirmResponsibility: true }, 'Đồng ý lỗi'],
  [explained, before, { isConfirmResponsibility: false }, 'Không đồng ý lỗi'],
  [askForExplanation, after, { isConfirmResponsibility: false }, 'Yêu cầu giải trình lại'],
  [askForExplanation, before, { isReject: true, isConfirmResponsibility: false }, 'Yêu cầu giải trình lại'],
  [askForExplanation, before, { isConfirmResponsibility: false }, 'Không đồng ý lỗi'],
  [askForExplanation, before, undefined, undefined],
])('an explanation in status %s, due %s, with %j reads "%s"', (status, deadline, last, text) => {
  expect(explanationStatus({ id: 1, status, deadline, results: last && [last] }, noon)?.text).toBe(text)
})

test('one answer goes into every order of a group, without its list of rows', () => {
  const persons = [{ type: 2 as const, user_Id: 7, user_Name: 'An' }]
  const child = [1, 2, 3].map(conclusionId => ({ conclusionId, responsibilityPersons: persons }))
  const answer = { responsibilityInformation: { content: 'x' } }
  const sent = (isPeculiarity: boolean) =>
    answeredRows(coveredRows({ ...child[0]!, child }, isPeculiarity), isPeculiarity, answer)
  expect(sent(true)).toEqual(child.map(row => ({ ...row, ...answer, conclusionInternalType: 1 })))
  expect(sent(false)).toEqual([{ ...answer, conclusionId: 1, conclusionInternalType: 1, responsibilityPersons: [] }])
})

const shows = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)
const rowOf = (ticketId: number, place: number) => riskTickets.find(ticketId)!.conclusion![place]!

test('Bình reads the arrears, names who was responsible, and no failure loses what he wrote', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3310, tabIndex: 'four' }, { as: 'Bình' })
  expect(shows(/^Bộ phận của bạn được yêu cầu/)).toBe(true)
  await press('GH3310001')
  expect(shows('Số tiền truy thu')).toBe(true)
  expect(shows('100%')).toBe(true)

  await press('Cần bổ sung thông tin: GH3310001')
  expect(shows('Bổ sung trách nhiệm đơn hàng GH3310001')).toBe(true)
  // Nothing is asked while all is as it was, nor is an empty answer sent: it would close the request for good.
  await type('Thông tin xác nhận', 'a{Backspace}')
  expect(screen.getByRole('button', { name: 'Cập nhật' })).toHaveAttribute('aria-disabled', 'true')
  await press('Đóng')
  await press('Cần bổ sung thông tin: GH3310001')
  await press('Bỏ Nguyễn Thị An')
  await type('Thông tin xác nhận', 'Ca chiều <b>\nmình tôi trực')
  await press('Thêm file')
  await chooseFiles(['Lịch trực.pdf'])
  failNext(uploadOperations.getUrlUploadFile)
  await press('Cập nhật')
  expect(rowOf(3310, 0).responsibilityInformation).toBeUndefined()
  refuseNext(VelmoraTask.rm_responsibility_information, 'Máy chủ bận.')
  await press('Cập nhật')
  expect(shows('Trần Văn Bình')).toBe(true)
  await press('Cập nhật')
  expect(said.slice(-2)).toEqual(['Có lỗi xảy ra.', 'Cập nhật thông tin thành công.'])
  expect(rowOf(3310, 0)).toMatchObject({
    conclusionInternalType: 2,
    responsibilityPersons: [{ type: 2, user_Name: 'Trần Văn Bình', user_Code: expect.any(String) }],
    responsibilityInformation: {
      content: '<p>Ca chiều &lt;b&gt;<br>mình tôi trực</p>',
      attachments: [{ name: 'Lịch trực.pdf' }],
    },
  })

  await press('Đã bổ sung thông tin: GH3310001')
  expect(shows(/mình tôi trực/)).toBe(true)
  expect(shows('Lịch trực.pdf')).toBe(true)
})

test('a request that was changed while Bình wrote is shown to him before his words go', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3310, tabIndex: 'four' }, { as: 'Bình' })
  await press('Cần bổ sung thông tin: GH3310001')
  await type('Thông tin xác nhận', 'Mình tôi trực')
  rowOf(3310, 0).request = { ...rowOf(3310, 0).request!, content: '<p>Ghi rõ ca trực</p>' }
  await press('Cập nhật')
  expect(shows('Ghi rõ ca trực')).toBe(true)
  await press('Cập nhật')
  expect(said).toEqual([failureTexts.quicker, 'Cập nhật thông tin thành công.'])
})

test('for lost parcels Bình answers once for all orders of his store, and then changes who follows', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3307, tabIndex: 'four' }, { as: 'Bình' })
  expect(shows('Số tiền truy thu')).toBe(false)
  await press('Đã trễ hạn bổ sung: GH3307003')
  expect(shows(/quá thời hạn/)).toBe(true)
  await press('Quay lại')
  await press('Bổ sung ngay')
  await press('Tất cả nhân viên')
  await type('Thông tin xác nhận', 'Cả ca cùng đóng hàng')
  await press('Cập nhật')
  expect([0, 1, 2].map(place => !!rowOf(3307, place).responsibilityInformation)).toEqual([true, true, false])
  expect(shows('Bổ sung ngay')).toBe(false)

  await press('Thông tin phiếu')
  await press(/^\d người theo dõi/)
  await press('Bỏ theo dõi')
  expect(said).toEqual(['Cập nhật thông tin thành công.', 'Bỏ theo dõi thành công'])
  await press('Quay lại')
  expect(riskTickets.find(3307)!.followers!.map(({ name }) => name)).toEqual(['Nguyễn Thị An'])
})
