import { fireEvent, screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import type { Routes } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { classes } from '../../../../sandbox/ic/learning/classSeeds'
import { turns } from '../../../../sandbox/ic/learning/turnSeeds'
import {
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
import { samples } from '../subject/samples'
import { noDraft, starKind, turnRatings } from './ratingRules'

test.each([
  [0.5, true, 'heeee'],
  [3.05, true, 'fffee'],
  [3.3, true, 'fffee'],
  [3.45, true, 'ffffe'],
  [3.5, true, 'fffhe'],
  [3.7, true, 'fffhe'],
  [3.8, true, 'ffffe'],
  [3.5, false, 'ffffe'],
])('the stars of %s, with halves: %s', (rating, hasHalves, row) => {
  expect([1, 2, 3, 4, 5].map(star => starKind(star, rating, hasHalves)[0]).join('')).toBe(row)
})

test('only what is unrated and has stars is sent', () => {
  const turn = { id: 't', subjectId: 's', classroom: { id: 'c', lecturerBySubject: { id: 'l', subjectId: 's' } } }
  const good = { rating: 4, description: 'Hay' }
  expect(Object.keys(turnRatings(turn, ['subject', 'lecturer'], { ...noDraft, subject: good }))).toEqual(['subject'])
  expect(turnRatings(turn, ['lecturer'], { subject: good, lecturer: good, isHidden: true })).toEqual({
    lecturer: { type: 2, subjectId: 's', lecturerBySubjectId: 'l', ...good, isHidden: true },
  })
})

test('a finished turn asks for both ratings, and a failure neither loses nor repeats what was typed', async () => {
  await openScreen('SubjectDetailScreen', { learning_turn_id: 'team-team-student0' })
  await screen.findByText('Gửi đánh giá', {}, { timeout: 5000 })
  await press('Môn học: 5 sao')
  await press('Giảng viên: 4 sao')
  await type('Nhận xét về giảng viên', 'Dễ hiểu')
  refuseNext(VelmoraIc.addRatingMultiple, 'Không được.')
  await press('Gửi đánh giá')
  expect(said).toEqual(['Có lỗi xảy ra. Vui lòng thử lại.'])
  loseNext(VelmoraIc.addRatingMultiple)
  await press('Gửi đánh giá')
  await type('Nhận xét về môn học', 'Bổ ích')
  await press('Gửi đánh giá')
  expect(said.at(-1)).toBe(failureTexts.onlyEarlier)
  expect(timesAsked(VelmoraIc.addRatingMultiple)).toBe(2)

  await goOn('LecturerInfoScreen', samples.LecturerInfoScreen!.params)
  expect(await screen.findByText('Dễ hiểu')).toBeVisible()
  expect(screen.queryByText(/Bạn có hài lòng/)).toBeNull()
  await press('Sửa hoặc xoá')
  await press('Xóa đánh giá')
  await press(/^Đóng$/)
  expect(timesAsked(VelmoraIc.removeRating)).toBe(0)
})

test('a lecturer is rated once in each class', async () => {
  const turn = 'team-team-student0'
  const before = () => {
    const first = classes.find('team')!
    classes.add({ ...first, id: 'again', teachings: [{ ...first.teachings[0]!, id: 'again-team' }] })
    turns.add({ ...turns.find(turn)!, id: 'again-turn', classroomId: 'again', lecturerBySubjectId: 'again-team' })
    return VelmoraIc.addRating({ type: 2, subjectId: 'team', lecturerBySubjectId: 'team-team', rating: 5 })
  }
  const { data, version } = samples.LecturerInfoScreen!.params as Routes['LecturerInfoScreen']
  await openScreen(
    'LecturerInfoScreen',
    { data: { ...data, id: 'again-team' }, version, class_id: 'again' },
    { before },
  )
  expect(screen.getAllByText('Sửa hoặc xoá')).toHaveLength(1)
  await press('4 sao')
  await press('Gửi đánh giá')
  expect(said).toEqual(['Đánh giá giảng viên thành công.'])
  expect(screen.getAllByText('Sửa hoặc xoá')).toHaveLength(2)
})

test('who leaves the lecturer out is not asked again at once', async () => {
  await openScreen('SubjectDetailScreen', { learning_turn_id: 'team-team-student0' })
  await screen.findByText('Gửi đánh giá', {}, { timeout: 5000 })
  await press('Môn học: 5 sao')
  await press('Gửi đánh giá')
  expect(said).toEqual(['Bạn vừa hoàn tất đánh giá'])
  expect(timesAsked(VelmoraIc.getLearningTurnById)).toBe(2)
  expect(timesAsked(VelmoraIc.checkRating)).toBe(2)
})

test('a question for ratings that was closed does not come again with the next reload', async () => {
  await openScreen('SubjectDetailScreen', { learning_turn_id: 'team-team-student0' })
  await screen.findByText('Gửi đánh giá', {}, { timeout: 5000 })
  await press('Đóng')
  await pull()
  expect(screen.queryByText('Gửi đánh giá')).toBeNull()
})

test('the own rating is changed, deleted and given anew without a name', async () => {
  await openScreen('SubjectRating', { subject_id: 'fire', subject_name: 'PCCC' })
  await press('Sửa hoặc xoá')
  await press('Chỉnh sửa đánh giá')
  await type('Nhận xét về môn học', 'Bổ ích')
  await press('Gửi đánh giá')
  await press('Sửa hoặc xoá')
  await press('Xóa đánh giá')
  fireEvent.click(screen.getAllByText('Xoá đánh giá').at(-1)!)
  await settled()
  expect(screen.queryByText('Đánh giá của tôi')).toBeNull()
  await press('3 sao')
  await press('Ẩn danh')
  await press('Gửi đánh giá')
  expect(said).toEqual([
    'Cập nhật đánh giá môn học PCCC thành công.',
    'Xóa đánh giá môn học PCCC thành công',
    'Đánh giá môn học thành công.',
  ])
  expect(screen.getByText('Đánh giá của tôi')).toBeVisible()
  expect(screen.queryByText('Nguyễn Thị An')).toBeNull()
})

test('a rating whose answer got lost is there once, and no line says that there is none', async () => {
  const none = 'Chưa có đánh giá cho môn học này.'
  await openScreen('SubjectRating', { subject_id: 'display', subject_name: 'Trưng bày' })
  expect(screen.getByText(none)).toBeVisible()
  await press('3 sao')
  loseNext(VelmoraIc.addRating)
  await press('Gửi đánh giá')
  await press('Gửi đánh giá')
  expect(timesAsked(VelmoraIc.addRating)).toBe(1)
  expect(screen.getByText('1 đánh giá')).toBeVisible()
  expect(screen.queryByText(none)).toBeNull()
})
