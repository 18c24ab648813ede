/*
 * Tests the rules of the learning home first, as plain functions, and then its screens as a
 * signed-in user would go through them. The screen tests share helpers that can hold, fail or
 * refuse the next call of a service method and count how often it was asked. A failure means a
 * lost connection here, a refusal an answer that says no, and the screens must treat the two
 * differently.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { withoutRepeats } from '@/kit/lists/PagedList'
import { navigation } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import { subjects } from '../../../../sandbox/ic/learning/subjectSeeds'
import {
  failNext,
  holdNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { askReload } from '../common/reload'
import { examParamsOf, isUnderWay, isVector, keyOfSubject, progressOf } from './rules'

const inFront = () => navigation.getCurrentRoute()
/**
 * Waits until the screen has settled, so the checks that follow see the result of the reload.
 */
const reloaded = async (flag: Parameters<typeof askReload>[0]) => {
  askReload(flag)
  await settled()
}

// 199 of 200 is 99.5 percent and rounds to 100, while the sentence keeps the exact figures.
// Missing counts are read as 0.
test.each([
  [undefined, undefined, 0, 'Bạn đang có 0 môn học chưa hoàn thành! Bắt đầu học ngay thôi!'],
  [0, 5, 0, 'Bạn đang có 5 môn học chưa hoàn thành! Bắt đầu học ngay thôi!'],
  [1, 3, 33, 'Bạn đã hoàn thành 1/3 môn học. Hãy tiếp tục nhé!'],
  [199, 200, 100, 'Yeah! Bạn đã hoàn thành 199/200 môn học. '],
])('%s of %s subjects', (totalCountComplete, totalCount, percent, text) => {
  expect(progressOf({ totalCount, totalCountComplete })).toEqual({ percent, text })
})

// A subject needs both a turn and the result 0 to be under way.
test.each([
  [undefined, undefined, false],
  ['t', 0, true],
  ['t', 1, false],
  ['t', 2, false],
])('turn %s with result %s is under way: %s', (learningTurnId, learningResult, expected) => {
  expect(isUnderWay({ id: 's', learningTurnId, learningResult })).toBe(expected)
})

// The two cases differ in `learningType` alone, so the extra parameters can come from nothing
// else.
test('only an exam outside any subject is opened by its own id', () => {
  const exam = { id: 'mine', contentItemExamId: 'e', learningTurnId: 't', subjectId: 's', classroomExamName: 'Thi' }
  const usual = { learning_turn_id: 't', subject_id: 's', exam_id: 'e', from_my_exam: true }
  expect(examParamsOf({ ...exam, learningType: 2 })).toEqual(usual)
  expect(examParamsOf({ ...exam, learningType: 4 })).toEqual({ ...usual, my_exam_id: 'mine', my_exam_name: 'Thi' })
})

// Four entries share one subject id. The repeated turn `b` drops out and three remain; a key of
// the id alone would leave one.
test('a subject that is learned again stands in a list with each of its turns', () => {
  const entries = ['a', 'b', 'b', undefined].map(learningTurnId => ({ id: 's', learningTurnId }))
  expect(withoutRepeats(entries, keyOfSubject)).toHaveLength(3)
})

// `svg` without a dot and `a.svg.png` with another ending are the near misses.
test('only a final ".svg" in small letters is a vector picture', () => {
  expect(['a.svg', 'a.SVG', 'svg', 'a.svg.png'].filter(isVector)).toEqual(['a.svg'])
})

test('the dashboard asks side by side, hears every change, and loses only what is refused', async () => {
  await openScreen('OverviewScreen', undefined, { as: 'An' })
  expect(screen.getAllByRole('heading', { level: 2 }).map(one => one.textContent?.replace(/ \(\d+\)/, ''))).toEqual([
    'Lịch học sắp tới',
    'Kỳ thi của tôi',
    'Lớp đang mở',
    'Môn đang học',
    'Môn học gợi ý',
    'Chứng nhận đã đạt và gợi ý',
  ])

  // The learning count is the first request of the load. While it is held the exams have still
  // been asked a second time, which would fail if the requests ran one after another.
  const release = holdNext(VelmoraIc.getDashboardLearningCount)
  await reloaded('dashboard')
  expect(timesAsked(VelmoraIc.getMyExamLists)).toBe(2)
  await release()

  // A lost connection fails the whole reload, and the sections from the earlier answer stay.
  failNext(VelmoraIc.getAllCertificateList)
  await reloaded('dashboard')
  expect(screen.getByText('Chứng nhận đã đạt và gợi ý')).toBeVisible()

  // After a refusal the reload succeeds without this part, so its section goes and the note about
  // missing parts appears.
  refuseNext(VelmoraIc.getAllCertificateList, 'Không được')
  await reloaded('dashboard')
  expect(screen.queryByText('Chứng nhận đã đạt và gợi ý')).toBeNull()
  expect(screen.getByText('Chưa tải được một số mục.')).toBeVisible()

  // The full label tells this link from those of the other sections. It opens the subjects at
  // their suggestions, where nothing is already under way.
  await press('Xem tất cả: Môn học gợi ý')
  expect(screen.getAllByText('Học ngay').length).toBeGreaterThan(0)
  expect(screen.queryByText('Tiếp tục học')).toBeNull()
})

test('a search among my subjects goes to all of them, and ends with its cross', async () => {
  await openScreen('TabLearningSubject', { tabInit: 0 }, { as: 'An' })
  expect(screen.getByText('2/4 bài')).toBeVisible()
  // Once on opening and once for the signal: this screen listens to `dashboard` as well.
  await reloaded('dashboard')
  expect(timesAsked(VelmoraIc.getLearningAndSubject)).toBe(2)
  await press('Tìm kiếm')
  // Typed without Vietnamese accents, and the search must still find the subject, here one already
  // completed.
  await type('Nhập mã, tên môn học để tìm kiếm', 'phong chay{Enter}')
  expect(screen.getByText('Đạt hoàn thành môn học')).toBeVisible()
  expect(screen.queryByText('Học ngay')).toBeNull()
  // The cross clears the search, and the list with its startable subjects is back.
  await press('Xoá')
  expect(screen.getByText('Danh sách môn học')).toBeVisible()
  expect(screen.getAllByText('Học ngay').length).toBeGreaterThan(0)
})

test('somebody who learns nothing is led to the suggestions', async () => {
  await openScreen('TabLearningSubject', { tabInit: 0 }, { as: 'Dũng' })
  await press('Bắt đầu học')
  expect(screen.getAllByText('Học ngay').length).toBeGreaterThan(0)
})

test('from the catalogue to the classes of one status, which stay classes after a reload', async () => {
  await openScreen('OverviewScreen', undefined, { as: 'An' })
  await press('Danh mục môn học')
  await press('Theo trạng thái')
  await press('Xem tất cả: Lớp đang học')
  await reloaded('subjectList')
  // The name of the screen and of the class, checked next, show that the new answer is still drawn
  // as classes.
  expect(timesAsked(VelmoraIc.getListByStatus)).toBe(2)
  expect(inFront()?.name).toBe('ListClassScreen')
  expect(screen.getByText('Bán hàng chuyên nghiệp K12')).toBeVisible()
})

test('subjects without a category have a group too', async () => {
  // `before` changes the seed data ahead of the opening, so the first answer already lacks the
  // category.
  const before = () => subjects.change('fire', { categoryName: undefined })
  await openScreen('OverviewScreen', undefined, { as: 'An', before })
  await press('Danh mục môn học')
  expect(screen.getByText('Khác (1)')).toBeVisible()
})

test('a lecturer reads their ratings and searches their subjects', async () => {
  await openScreen('OverviewScreen', { keyApp: 'lnd_lecturer' }, { as: 'Nghĩa' })
  // The ratings are asked for before their tab is pressed, and just once.
  expect(timesAsked(VelmoraIc.getSubjectRating)).toBe(1)
  await press('Đánh giá về tôi')
  // The list's component is imported lazily, so the text is awaited rather than expected at once.
  expect(await screen.findByText(/^\d+ đánh giá$/)).toBeVisible()
  await press('Thông tin chung')
  // This is the tile among the figures; the section of the same name has a count after its title.
  await press('Môn phụ trách giảng dạy')
  await press('Tìm kiếm')
  await type('Nhập mã, tên môn học để tìm kiếm', 'so cap{Enter}')
  expect(screen.getByText('1 kết quả')).toBeVisible()
})

test('a lecturer looks at a subject of theirs without being asked to learn it', async () => {
  const before = () => subjects.change('team', { learningType: 1 })
  await openScreen('OverviewScreen', { keyApp: 'lnd_lecturer' }, { as: 'Nghĩa', before })
  // For a lecturer the card's action opens the detail page with nothing but the subject's id.
  await press('Xem chi tiết: Làm việc nhóm')
  expect(inFront()?.name).toBe('SubjectDetailScreen')
  // The page must not offer to start the subject, as it might to a learner.
  expect(screen.queryByText('Xác nhận bắt đầu học')).toBeNull()
})

test('my exams stay when they fail to come again', async () => {
  await openScreen('MyExamLists', undefined, { as: 'An' })
  // Set after the first load, so the failure meets the refresh: one offline message is given and
  // the old exams remain.
  failNext(VelmoraIc.getMyExamLists)
  await pull()
  expect(said).toEqual([failureTexts.offline])
  expect(screen.getByText('Đố nhanh một phút')).toBeVisible()
})
