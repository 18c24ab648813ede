/*
 * Tests the manager tools at two levels. The first tests call the pure rules on small tables of
 * values; the later ones open screens as a given user and press through them as a reader would.
 * Refused, held and lost answers are set up just before the press that sends the call, as each
 * applies to the next call only.
 */
import { fireEvent, screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import {
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  settled,
  type,
} from '../../../../tests/openScreen'
import { capacityOf, lastTurns, shownTurns } from './rules'

// 28 + 2 = 30 just fits, while 28 + 3 = 31 is over. A maximum that is missing or 0 sets no limit,
// and with nobody ticked there is nothing to assign, though the class isn't over.
test.each([
  [0, 30, false, false],
  [2, 30, false, true],
  [3, 30, true, false],
  [3, undefined, false, true],
  [3, 0, false, true],
])('28 students and %s more, of at most %s', (ticked, most, isOver, canAssign) => {
  expect(capacityOf(28, ticked, most)).toEqual({ count: 28 + ticked, isOver, canAssign })
})

/**
 * The day is a single digit, as the date is built with a fixed 0 before it.
 */
const turn = (id: string, subjectCode: string, day: number, subjectName?: string) => ({
  id,
  subjectCode,
  subjectName,
  createdAt: `2031-03-0${day}T00:00:00`,
})

// 'c' replaces 'a' because it is later, but 'd' doesn't replace 'b', as only a strictly later turn
// does. The codes 9 and 10 then precede B, though B was met first.
test('the last turn of each subject: of equal times the first, and numbered subjects ahead', () => {
  const rows = [turn('a', 'B', 1), turn('b', '10', 2), turn('c', 'B', 2), turn('d', '10', 2), turn('e', '9', 1)]
  expect(lastTurns(rows).map(({ id }) => id)).toEqual(['e', 'b', 'c'])
})

// After a search the filter runs first, so the old name is found and 'new' never competes with it.
// After a view change the last turns are taken first, which leaves only 'new' for subject A, and
// its name doesn't match. 'nameless' is dropped by the filter in both cases despite its matching
// code; a refresh filters nothing.
test.each([
  ['search', ['old']],
  ['view', []],
  ['refresh', ['old', 'new', 'nameless']],
] as const)('a renamed subject in the short view after a %s', (step, expected) => {
  const rows = [turn('old', 'A', 1, 'Bán hàng'), turn('new', 'A', 2, 'Tư vấn'), turn('nameless', 'BAN', 1)]
  expect(shownTurns(rows, 'BAN', true, step).map(({ id }) => id)).toEqual(expected)
})

test('Bình assigns An to a class, and she finds it among hers', async () => {
  await openScreen('ManagerDirectly', undefined, { as: 'Bình' })
  await press('Chỉ định nhân viên tham gia lớp học')
  await press('Chỉ định học viên: Sơ cấp cứu tại cửa hàng K3')
  await press(/ An$/)

  // Refuses the first attempt, whose text must reach the reader as it is.
  refuseNext(VelmoraIc.assignStaffToClass, 'Lớp học không còn đủ chỗ.')
  await press('Chỉ định')
  expect(await screen.findByText('Lớp học không còn đủ chỗ.')).toBeVisible()
  await press('Đóng')

  // The tick has stayed, and the sheet can't be closed before the answer.
  const release = holdNext(VelmoraIc.assignStaffToClass)
  await press('Chỉ định')
  fireEvent.keyDown(document, { key: 'Escape' })
  fireEvent.keyUp(document, { key: 'Escape' })
  // Gives a close by Escape time to take effect while the answer is still held; without this wait
  // the test could pass too early.
  await settled()
  await release()
  expect(await screen.findByText('Đã chỉ định 1 nhân viên tham gia lớp học.')).toBeVisible()
  await press('Đóng')
  // Once assigned, An's name no longer sits in a row that can be ticked.
  expect(screen.getByText(/ An$/).closest('[role=checkbox]')).toBeNull()

  // The same class must now be in An's own list, which shows that the assignment was stored and
  // not only announced.
  await goOn('AllListClassScreen', undefined, { as: 'An' })
  expect(screen.getByText('Sơ cấp cứu tại cửa hàng K3')).toBeVisible()
})

test('an assignment whose answer got lost is neither called failed nor offered again', async () => {
  await openScreen('StudentManagerDirectly', { class_id: 'aid' }, { as: 'Bình' })
  await press(/ An$/)
  // The outcome is unknown to the app here, so it must show the unsure text, and the row must lose
  // its checkbox as after a success.
  loseNext(VelmoraIc.assignStaffToClass)
  await press('Chỉ định')
  expect(await screen.findByText(failureTexts.unsure)).toBeVisible()
  expect(screen.queryByText('Chỉ định không thành công')).toBeNull()
  await press('Đóng')
  expect(screen.getByText(/ An$/).closest('[role=checkbox]')).toBeNull()
})

test("Bình reads An's report", async () => {
  await openScreen('ReportManagerDirectly', undefined, { as: 'Bình' })
  await press(/ An$/)
  await press('Tìm kiếm')
  // Typed without tones or capitals, and still expected to find both "Phòng cháy" turns.
  await type('Nhập mã, tên môn học để tìm kiếm', 'phong chay{Enter}')
  expect(screen.getAllByText(/^Phòng cháy/)).toHaveLength(2)
  await press('Giải thích')
  // A press on the bubble closes it, which frees the screen for the next steps.
  await press('Môn học đang không được gán cho học viên này.')

  // The button carries the name of the current view, so this opens the sheet, and the next press
  // chooses in it. Of the two turns found before, the short view keeps one.
  await press('Xem danh sách đầy đủ')
  await press('Xem danh sách rút gọn')
  expect(screen.getAllByText(/^Phòng cháy/)).toHaveLength(1)
  // Pulling reloads the list, which also puts the view back to full.
  await pull()
  expect(screen.getByText('Xem danh sách đầy đủ')).toBeVisible()

  await press('Chứng nhận')
  expect(screen.getAllByText('Đã đạt')).toHaveLength(2)
  expect(screen.getByText('0/2')).toBeVisible()
})
