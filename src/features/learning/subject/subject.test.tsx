import { screen, waitFor } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { navigation } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraIc } from '@/services/ic'
import { subjects } from '../../../../sandbox/ic/learning/subjectSeeds'
import { notices } from '../../../../sandbox/ic/notification'
import {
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
} from '../../../../tests/openScreen'

const inFront = () => navigation.getCurrentRoute()

test('a locked lesson stays shut, and one turn starts even if the subject cannot be read again', async () => {
  await openScreen('SubjectDetailScreen', { subject_id: 'service' })
  await press('Sổ tay phục vụ')
  await press('Đã hiểu')
  await press('Học ngay')
  refuseNext(VelmoraIc.postLearningTurn, 'Không được.')
  await press('Xác nhận')
  expect(said).toEqual(['Có lỗi xảy ra. Vui lòng thử lại'])
  await waitFor(() => expect(screen.queryByText('Xác nhận bắt đầu học')).toBeNull())
  await press('Học ngay')
  failNext(VelmoraIc.getSubjectDetail)
  await press('Xác nhận')
  expect(inFront()).toMatchObject({ name: 'LessonScreen', params: { learning_turn_id: expect.any(String) } })
  expect(timesAsked(VelmoraIc.postLearningTurn)).toBe(2)
})

test('the first lesson asks before it starts a turn', async () => {
  await openScreen('SubjectDetailScreen', { subject_id: 'service' })
  await press('Bốn bước đón khách')
  await press('Xác nhận')
  expect(inFront()).toMatchObject({ name: 'LessonScreen', params: { lesson: { itemId: 'service-1' } } })
})

test('a failed subject is learned again in a new turn', async () => {
  await openScreen('SubjectDetailScreen', { subject_id: 'display', type: 1, from_dashboard: true })
  expect(await screen.findByText('Xác nhận học lại')).toBeInTheDocument()
  await press('Xác nhận')
  expect(said).toEqual(['Tạo lượt học mới thành công'])
  expect(await screen.findByText('Tiếp tục học')).toBeVisible()
  expect(screen.queryByText('Không đạt')).toBeNull()

  // The failed turn leads on to the new one, also where its answer got lost.
  await goOn('SubjectDetailScreen', { learningTurnId: 'display-turn0' })
  await press('Đóng')
  await press('Xem lượt học mới')
  expect(await screen.findByText('Tiếp tục học')).toBeVisible()
  await goOn('SubjectDetailScreen', { learningTurnId: 'returns-turn0' })
  await press('Học lại')
  loseNext(VelmoraIc.postLearningTurn)
  await press('Xác nhận')
  expect(screen.getByText('Xem lượt học mới')).toBeInTheDocument()
})

test('who cannot start is told why, or where to register', async () => {
  await openScreen('SubjectDetailScreen', { subject_id: 'lead' })
  await press('Xem điều kiện tham gia')
  expect(await screen.findByText('Cần có quản lý chỉ định đi học')).toBeVisible()
  await goOn('SubjectDetailScreen', { subject_id: 'stock' })
  expect(await screen.findByText('Bài thi trùng với bài của học viên khác.')).toBeVisible()
  expect(screen.getByText('0/100')).toBeVisible()
  await goOn('SubjectDetailScreen', { subject_id: 'coach' })
  expect(await screen.findByText(/^Ops!/)).toBeVisible()
  await pull()
  expect(timesAsked(VelmoraIc.getClassListInSubject)).toBe(2)
  await goOn('SubjectDetailScreen', { subject_id: 'aid' })
  expect(await screen.findAllByText('Xem thông tin lớp học')).toHaveLength(2)
  expect(screen.queryByText('Học ngay')).toBeNull()
  await press('Xử trí ban đầu')
  expect(said).toEqual(['Môn này được dạy theo lớp. Bạn hãy đăng ký một lớp để học.'])
  expect(screen.queryByText('Xác nhận bắt đầu học')).toBeNull()
})

test('an old turn leads to the latest version and to the turns of both', async () => {
  await openScreen('SubjectDetailScreen', { subject_id: 'fire-old' })
  await press('Thông tin lượt học')
  expect(await screen.findByText('Đã có phiên bản mới hơn')).toBeVisible()
  await press('Xem phiên bản mới nhất')
  await press('Các lượt học của tôi')
  expect(screen.getAllByText('Xem chi tiết')).toHaveLength(2)
  await press('Dùng bình chữa cháy')
  expect(inFront()).toMatchObject({ name: 'LessonScreen', params: { isFromMyLearningTurn: true } })
})

test('the notice of a question leads to its thread, for those who may see the subject', async () => {
  await openScreen('OverviewScreen', undefined)
  refuseNext(VelmoraIc.getSubjectDetail, 'Không có quyền.')
  await openPlace({ link: `${serviceOrigin('ic')}/lnd/subject/service?tab=discussion`, module: 24 })
  await settled()
  expect(screen.queryByLabelText('Viết bình luận...')).toBeNull()
  await press('Thử lại')
  expect(screen.getByRole('heading', { name: 'Kỹ năng phục vụ khách hàng' })).toBeVisible()
  expect(inFront()?.name).toBe('SubjectQuestionAndAnswer')
  expect(screen.getByLabelText('Viết bình luận...')).toBeVisible()
})

test('a question tells the person in charge, also where only `author` names them', async () => {
  const { author, name } = subjects.find('service')!
  const data = { id: 'service', name, author, authorZeniId: null as unknown as undefined }
  await openScreen('SubjectQuestionAndAnswer', { data })
  await type('Viết bình luận...', 'Khi nào có lớp ạ?')
  await press('Gửi')
  expect(notices.all()[0]).toMatchObject({ sendToUser: [author!.zeniId], content: expect.stringContaining(name!) })
})
