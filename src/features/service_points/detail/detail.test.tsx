/*
 * Tests the detail page on two levels. Tables run the rights and the result texts on plain
 * records; after them, whole screens are opened as a certain person, pressed by their visible
 * texts and judged by what they show, what was said and how often a service was asked. The
 * check-lists live in a sandbox store, which some tests change beforehand or read afterwards.
 * `refuseNext`, `failNext` and `loseNext` make a service call go wrong in different ways.
 */
import { fireEvent, screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { checkLists } from '../../../../sandbox/tasks/servicePoints/checkLists'
import {
  failNext,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
} from '../../../../tests/openScreen'
import { overlooked } from '../../../../tests/overlooked'
import { personNamed } from '../../../../tests/people'
import { checkListRights } from './checkListRights'
import { pointsOf, resultOf } from './result'

/**
 * Handed to `checkListRights` in place of the clock, so the outcome doesn't depend on when the
 * tests run.
 */
const now = '2031-06-10T05:00:00Z'
/**
 * One minute before `now`, and `now` itself. `isAfter` is strict, so a check-list that ends at
 * this very moment is still open.
 */
const [justOver, still] = ['2031-06-10T04:59:00Z', '2031-06-10T05:00:00Z']
/**
 * 7 is the person whose rights are asked for in every row.
 */
const own = { assignToId: 7, assignTos: [7] }
/**
 * Scorer, creator and kind of assignment together make it the scorer's own idea, which no end date
 * closes; if one of the three differs, the end date counts again.
 */
const ownIdea = { ...own, assignerType: 3, createdBy: 7 }
/**
 * The rights only ask whether there is a date, not which one.
 */
const done = { completedDate: '2031-06-09T05:00:00Z' }

// Each row gives a record, a role and the rights it is about. In 'scored by another' the later
// `assignToId: 6` replaces the 7 of `ownIdea`, so the person is no longer the scorer, the
// exemption is gone and the end date that has passed closes it.
test.each<[string, Partial<CheckList>, string | string[] | undefined, object]>([
  ['its scorer, up to the last minute', { ...own, endDate: still }, undefined, { canScore: true }],
  ['its scorer, too late', { ...own, endDate: justOver }, undefined, { canScore: false, isExpired: true }],
  ['one of several', { assignTos: [6, 7], endDate: still }, 'user', { canScore: true, canChangeScorer: false }],
  ['somebody else', { assignTos: [6], endDate: still }, undefined, { canScore: false }],
  ['scored, in time', { ...own, ...done, endDate: still }, undefined, { canScore: false, canScoreAgain: true }],
  ['scored, too late', { ...own, ...done, endDate: justOver }, undefined, { canScoreAgain: false }],
  ['scored on the spot, too late', { ...ownIdea, ...done, endDate: justOver }, undefined, { canScoreAgain: true }],
  ['scored by another', { ...ownIdea, ...done, assignToId: 6 }, undefined, { canScoreAgain: false }],
  ['an administrator', { endDate: still }, ['user', 'ta_servicepoint_admin'], { canChangeScorer: true }],
  ['an administrator, once it is scored', { ...done, endDate: still }, 'admin', { canChangeScorer: false }],
])('rights: %s', (_, checkList, role, expected) => {
  // `toMatchObject` ignores the rights that a row doesn't mention.
  expect(checkListRights(checkList as CheckList, 7, role, now)).toMatchObject(expected)
})

/**
 * Three steps, of which the last one fails. The best brings 5, hence "/5" in the rows below, and
 * 2.555 is there to show the rounding to 2.56.
 */
const scale = {
  typePoint: 2,
  settingPoints: [
    { stt: 1, point: 5, isCheckAchieved: true },
    { stt: 2, point: 2.555, isCheckAchieved: true },
    { stt: 3, point: 0, isCheckAchieved: false },
  ],
}
// On a scale the text is the step and the number of steps: `stt` 2 among 1, 2 and 3 gives "2/3".
// The step that is not enough shows its own 0.5 although `actualPoint` is 0.
test.each<[string, Partial<CheckListItem>, string | undefined, boolean | undefined, string]>([
  ['passed', { typePoint: 0, isCheck: true, actualPoint: 2, point: 2 }, 'Đạt', true, '2/2 điểm'],
  ['failed', { typePoint: 0, isCheck: false, actualPoint: 0, point: 2 }, 'Không đạt', false, '0/2 điểm'],
  ['open', { typePoint: 0, isCheck: null, point: 2 }, undefined, undefined, '0/2 điểm'],
  ['a step', { ...scale, actualPointSetting: scale.settingPoints[1], actualPoint: 2.555 }, '2/3', true, '2.56/5 điểm'],
  ['the worst step', { ...scale, actualPointSetting: scale.settingPoints[2] }, '3/3', false, '0/5 điểm'],
  [
    'a step that is not enough',
    { ...scale, actualPointSetting: { stt: 2, point: 0.5, isCheckAchieved: false }, actualPoint: 0 },
    '2/3',
    false,
    '0.5/5 điểm',
  ],
  ['no step yet', scale, undefined, undefined, '0/5 điểm'],
])('result: %s', (_, given, text, isAchieved, points) => {
  const item = { type: 2, code: 'a', ...given }
  // Without a text the `&&` yields undefined, so such a row expects no result at all instead of an
  // object with empty fields.
  expect(resultOf(item)).toEqual(text && { text, isAchieved })
  expect(pointsOf(item)).toBe(points)
})

test('an administrator hands a check-list to others, and its history says so', async () => {
  const deleteTemp = jest.fn()
  // One colleague no longer works here and another has no `zeniId`; the picker must offer neither
  // of them.
  const before = () => {
    personNamed('Hà').mainPosition!.status = EEmployeeWorkingStatus.notWorking
    personNamed('Khang').zeniId = null!
  }
  await openScreen('DetailPoint', { data: { id: 7001 }, deleteTemp }, { as: 'Dũng', before })
  await press('Đổi người chấm')
  expect(screen.queryByText(/^(Lê Thu Hà|Võ Minh Khang)$/)).toBeNull()
  // The present scorer is ticked from the start. Confirming that unchanged must not reach the
  // service.
  await press('Xong (1)')
  expect(timesAsked(VelmoraTask.updateCheckPointAssignTo)).toBe(0)
  await press('Đổi người chấm')
  await press('Trần Văn Bình')
  refuseNext(VelmoraTask.updateCheckPointAssignTo, 'Phiếu đang được chấm.')
  await press('Xong (2)')
  expect(said).toEqual(['Phiếu đang được chấm.'])
  // The list behind may be just as old.
  expect(deleteTemp).toHaveBeenCalledTimes(1)
  // The refused choice isn't shown: the page still names the former scorer alone.
  expect(screen.getByText('Đặng Phương Thảo')).toBeVisible()

  // The picker starts from the record again, so the second person has to be ticked anew.
  await press('Đổi người chấm')
  await press('Trần Văn Bình')
  // Whoever is ticked isn't lost by a swipe.
  await press('Quay lại')
  // Declining to leave keeps the picker open with both people ticked, as the next button's count
  // of 2 shows.
  await press('Hủy')
  await press('Xong (2)')
  expect(said.at(-1)).toBe('Thay đổi người chấm điểm thành công.')
  // Looks into the sandbox store itself, so the change has arrived there and isn't just on the
  // page.
  expect(checkLists.find(7001)?.tempInfoUsers).toHaveLength(2)
  expect(screen.getByText('Đặng Phương Thảo, Trần Văn Bình')).toBeVisible()
  await press('Lịch sử')
  expect(screen.getByText(/đã thay đổi người chấm điểm/)).toBeVisible()
})

test('nobody takes a check-list from somebody whom a colleague has just named', async () => {
  const hand = async () => {
    await press('Đổi người chấm')
    await press('Trần Văn Bình')
    await press('Xong (2)')
  }
  const open = () => openScreen('DetailPoint', { data: { id: 7001 } }, { as: 'Dũng' })
  // The colleague's change sets the scorers to [1] while `hand` is choosing others. It is the
  // comparison in `changeScorer` that has to notice it.
  expect(await overlooked(checkLists, 7001, { assignTos: [1] }, open, hand)).toEqual([])
})

test('from a result to its criterion, and to what its label means', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo' })
  await press('Tiêu chí')
  await press('Điểm liệt toàn bộ phiếu')
  expect(screen.getByText('Điểm của phiếu bằng 0 nếu tiêu chí này không đạt.')).toBeVisible()
  await press('Đã hiểu')
  await press('Phiếu không đạt')
  expect(screen.getByText('Mức sạch của khu sơ chế')).toBeVisible()
})

test('after scoring again the page shows the new points, and the issue of what passes now is gone', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo' })
  // The points before: passing one more criterion lifts them by 1.5, from 5.5 to 7.
  expect(screen.getByText('5.5')).toBeVisible()
  await press('Chấm lại')
  // Every criterion offers the same answers, so the press has to be looked for within the group of
  // this one.
  const row = screen.getByRole('radiogroup', { name: 'Khách chờ thanh toán không quá 5 phút' })
  fireEvent.click(within(row).getByText('Đạt'))
  await press('Cập nhật')
  await press('Đồng ý')
  expect(said).toEqual(['Cập nhật phiếu chấm điểm thành công'])
  expect(screen.getByText('7')).toBeVisible()
  await press('Phiếu không đạt')
  // Only the issue of the criterion that passes now may go; this other one still fails and stays.
  expect(screen.getByText('Mức sạch của khu sơ chế')).toBeVisible()
  expect(screen.queryByText('Khách chờ thanh toán không quá 5 phút')).toBeNull()
})

test('whoever scores again hears that points which an approval gave back will go', async () => {
  // The marks alone bring 5.5, as the test above shows. A record that says 7 with the same marks
  // therefore holds 1.5 that was given back.
  const before = () => checkLists.change(7010, { point: 7 })
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo', before })
  await press('Chấm lại')
  await press('Cập nhật')
  expect(screen.getByText(/^Điểm được trả lại/)).toBeVisible()
  await press('Hủy')
  // Also with the marks that the device has kept.
  const row = screen.getByRole('radiogroup', { name: 'Khách chờ thanh toán không quá 5 phút' })
  fireEvent.click(within(row).getByText('Đạt'))
  // Lets pending work finish before the page is left, since the marks have to be there when
  // scoring is opened again.
  await settled()
  await press('Quay lại')
  await press('Để sau')
  await press('Chấm lại')
  await press('Cập nhật')
  expect(screen.getByText(/Điểm được trả lại/)).toBeVisible()
  // The warning comes before anything is sent, and neither round went past it.
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(0)
})

test('an issue that could not be taken back after scoring again goes with the next press', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo' })
  await press('Chấm lại')
  const criterion = 'Khách chờ thanh toán không quá 5 phút'
  fireEvent.click(within(screen.getByRole('radiogroup', { name: criterion })).getByText('Đạt'))
  // Only the removal of the old issue fails; the marks themselves are saved before it.
  failNext(VelmoraTask.deleteIssueAll)
  // The first round saves the marks and fails at the removal. The second has just the removal left
  // to do, which is why the update is counted once at the end.
  for (const _ of [1, 2]) {
    await press('Cập nhật')
    await press('Đồng ý')
  }
  expect(said).toEqual([
    'Đã lưu kết quả chấm, nhưng phiếu không đạt cũ chưa xoá được. Vui lòng gửi lại.',
    'Cập nhật phiếu chấm điểm thành công',
  ])
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(1)
  await press('Phiếu không đạt')
  expect(screen.queryByText(criterion)).toBeNull()
})

test('a mark that is changed after the others had arrived without an answer says that it was not sent', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo' })
  await press('Chấm lại')
  const [waiting, greeting] = ['Khách chờ thanh toán không quá 5 phút', 'Nhân viên thu ngân chào và cảm ơn khách']
  // The marks arrive, but the answer doesn't, so the page can't tell at first whether they were
  // saved.
  loseNext(VelmoraTask.updateCheckPointAndIssues)
  // The first round sends one mark and loses the answer. The second adds another mark, and then it
  // turns out that only the earlier one had arrived.
  for (const criterion of [waiting, greeting]) {
    fireEvent.click(within(screen.getByRole('radiogroup', { name: criterion })).getByText('Đạt'))
    await press('Cập nhật')
    await press('Đồng ý')
  }
  expect(said.at(-1)).toBe(failureTexts.onlyEarlier)
  // The issues confirm it: that of the first criterion is gone, while that of the second is still
  // there because its mark was never saved.
  await press('Phiếu không đạt')
  expect(screen.queryByText(waiting)).toBeNull()
  expect(screen.getByText(greeting)).toBeVisible()
})
