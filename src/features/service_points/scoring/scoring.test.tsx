/*
 * Plays whole scorings through the app as its user sees them, from opening a screen to what the
 * service was asked. The check-lists live in a sandbox that tests change directly, which plays the
 * part of a colleague at work, while helpers let the next request fail, be refused, be held or
 * lose its answer. Unsent marks are a draft in Storage under one key, so tests read that key to
 * see whether leaving, resuming and sending keep or remove it.
 */
import { fireEvent, screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { open, startWith } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { checkLists } from '../../../../sandbox/tasks/servicePoints/checkLists'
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
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'

const inspector = { as: 'Thảo' }
/** Six criteria, of which the first has its result already. */
const half = { data: { id: 7002 }, statusPoint: 1, isItem: true }

/** Gives a criterion its result, as a press in its own row or on its own page. */
async function give(criterion: string, result: string) {
  // More than one group may bear the name, in the list and on the criterion's own page; the last
  // in the document is the one pressed.
  const row = screen.getAllByRole('radiogroup', { name: criterion }).at(-1)!
  fireEvent.click(within(row).getByText(result))
  await settled()
}
const rest = ['Kệ hàng và tủ mát không bụi', 'Nhà vệ sinh sạch, đủ giấy', 'Hàng xếp đúng sơ đồ', 'Bảng giá đủ và đúng']
const last = 'Không có hàng quá hạn trên kệ'

test('an unfinished scoring waits on the home page, and nothing is lost until the service has it', async () => {
  await openScreen('DetailCheckPoint', half, inspector)
  expect(screen.getByText('Đã chấm 1/6 tiêu chí')).toBeVisible()
  for (const criterion of rest) await give(criterion, 'Đạt')
  await give(last, 'Không đạt')
  await press('Thêm hình ảnh, video không đạt')
  await press('Chọn từ thư viện')
  await choosePhotos(['kệ.jpg'])
  await type('Nội dung', 'Hai hộp sữa quá hạn')
  await press('Đồng ý')
  // It is critical for the whole check-list.
  expect(screen.getByText('0/10')).toBeVisible()
  // A slip of the finger costs no proof.
  await give(last, 'Đạt')
  // markAtOnce empties the description when a result changes, so the text in the sheet has to be
  // kept somewhere other than in the mark.
  await give(last, 'Không đạt')
  expect(screen.getByLabelText('Nội dung')).toHaveValue('Hai hộp sữa quá hạn')
  await press('Đồng ý')

  // Starts the navigation anew without leaving the scoring page by its own button, so what follows
  // has to rest on the stored draft.
  startWith('TabStack', undefined)
  await settled()
  await press('Tiếp tục chấm')
  expect(screen.getByText('Đã chấm 6/6 tiêu chí')).toBeVisible()
  expect(screen.getByLabelText('Sửa bằng chứng')).toBeVisible()
  failNext(VelmoraTask.updateCheckPointAndIssues)
  await press('Hoàn tất')
  expect(said).toEqual([`${failureTexts.offline} Kết quả đã chấm vẫn còn trên máy.`])
  // A refusal shows the service's own words with a button to close them and adds nothing to
  // `said`: the two entries counted below are the offline message and the one for the lost answer.
  refuseNext(VelmoraTask.updateCheckPointAndIssues, 'Phiếu đang được người khác chấm.')
  await press('Hoàn tất')
  await press('Đóng')

  await press('Tiếp tục chấm')
  // Now it arrives, and only the answer gets lost.
  loseNext(VelmoraTask.updateCheckPointAndIssues)
  await press('Hoàn tất')
  expect(said).toHaveLength(2)
  // The service has the first marks by now. A new deadline makes those on the device differ, so
  // sending again must not end as a plain success.
  await press('Sửa bằng chứng')
  await press('Chọn thời hạn xử lý')
  await press('Hết ngày mai')
  await press('Đồng ý')
  await press('Hoàn tất')
  expect(said.at(-1)).toBe(failureTexts.onlyEarlier)
  // These are the failed request, the refused one and the one whose answer was lost. The fourth
  // press asks for no further update.
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(3)
  expect(await Storage.load(keyStore.localPoint)).toBeNull()
  await press('Phiếu không đạt')
  expect(await screen.findByText(/quá hạn/)).toBeVisible()
})

test('criteria can be scored one at a time, and the last one ends the scoring', async () => {
  await openScreen('DetailCheckPoint', { ...half, homePage: true }, inspector)
  await press('Chấm từng tiêu chí')
  // Number 1 has its result already, so scoring opens at the first criterion that lacks one.
  expect(screen.getByText('Chi tiết tiêu chí #2')).toBeVisible()
  for (const criterion of [...rest, last]) {
    await give(criterion, 'Đạt')
    await press('Tiêu chí sau')
  }
  expect(said).toEqual(['Không còn dữ liệu để hiển thị'])
  expect(screen.getByText('10/10')).toBeVisible()
  await press('Hoàn tất')
  expect(said.at(-1)).toBe('Hoàn tất phiếu chấm điểm thành công')
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(1)
  expect(screen.getByText('Chi tiết phiếu chấm điểm')).toBeVisible()
})

test('marks that come after those of a colleague overwrite nothing', async () => {
  await openScreen('DetailCheckPoint', half, inspector)
  for (const criterion of [...rest, last]) await give(criterion, 'Đạt')
  checkLists.find(7002)!.completedDate = '2031-03-05T08:00:00Z'
  await press('Hoàn tất')
  // The change is noticed before sending, so no update is asked for at all.
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(0)
  // Closing the message keeps the draft, as the home page still offers to go on; it goes once the
  // result is opened.
  await press('Đóng')

  startWith('TabStack', undefined)
  await settled()
  await press('Tiếp tục chấm')
  await press('Xem kết quả')
  expect(screen.getByText('Chi tiết phiếu chấm điểm')).toBeVisible()
  expect(await Storage.load(keyStore.localPoint)).toBeNull()
})

test('who comes back to marks that had arrived after all is shown what stands there', async () => {
  await openScreen('DetailCheckPoint', half, inspector)
  for (const criterion of [...rest, last]) await give(criterion, 'Đạt')
  // The update is stored and just its answer is lost, so the draft stays. The single request
  // counted below shows that coming back sends nothing again.
  loseNext(VelmoraTask.updateCheckPointAndIssues)
  await press('Hoàn tất')
  startWith('TabStack', undefined)
  await settled()
  await press('Tiếp tục chấm')
  expect(said.at(-1)).toBe('Kết quả gửi lần trước đã được lưu. Vui lòng xem lại.')
  expect(screen.getByText('Chi tiết phiếu chấm điểm')).toBeVisible()
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(1)
  expect(await Storage.load(keyStore.localPoint)).toBeNull()
})

test('the same marks from a colleague are not taken for those that were sent', async () => {
  await openScreen('DetailCheckPoint', half, inspector)
  for (const criterion of [...rest, last]) await give(criterion, 'Đạt')
  const list = checkLists.find(7002)!
  // The results equal the inspector's, and sections get none, so the marks alone can't tell whose
  // scoring this is.
  const items = list.items.map(item => ({ ...item, isCheck: item.type === 2 || undefined }))
  Object.assign(list, { items, completedDate: '2031-03-05T03:00:00Z', assignToId: personNamed('Bình').zeniId })
  await press('Hoàn tất')
  expect(said).toEqual([])
  expect(screen.getByText(/đã được chấm xong trong lúc bạn chấm dở/)).toBeVisible()
})

test.each([
  ['has been scored', { completedDate: '2031-03-05T03:00:00Z' }, /đã được chấm xong/],
  ['is somebody else’s', { assignToId: 1, assignTos: [1] }, /giao cho người khác/],
])('a check-list that %s since the page came is not scored', async (_, change, text) => {
  await openScreen('DetailPoint', { data: { id: 7002 } }, inspector)
  // Changed after the page has loaded, whose older copy would still allow scoring. Pressing the
  // button has to look at the list anew.
  Object.assign(checkLists.find(7002)!, change)
  await press('Bắt đầu chấm')
  expect(screen.getByText(text)).toBeVisible()
  await press('Quay lại')
  expect(screen.queryByText('Bắt đầu chấm')).toBeNull()
})

test('where the record of a check-list names no scorers, whoever the list names may score', async () => {
  await openScreen('ListPointDepart', undefined, { as: 'Bình' })
  // The names go after the list was drawn, so the page still has its own while the record fetched
  // later has none.
  for (const list of checkLists.all()) Object.assign(list, { assignToId: undefined, assignTos: undefined })
  await press('Bắt đầu chấm')
  expect(screen.getByText(/^Đã chấm 0\//)).toBeVisible()
})

test('marks of a check-list that somebody else scores by now can be given up', async () => {
  await openScreen('DetailPoint', { data: { id: 7002 } }, inspector)
  await press('Bắt đầu chấm')
  await give(rest[0]!, 'Đạt')
  await press('Quay lại')
  // "Để sau" keeps the marks, whereas "Xác nhận" in answer to "Quay lại" gives them up.
  await press('Để sau')
  Object.assign(checkLists.find(7002)!, { assignToId: 1, assignTos: [1] })
  startWith('TabStack', undefined)
  await settled()
  await press('Tiếp tục chấm')
  expect(screen.getByText(/giao cho người khác chấm, nên/)).toBeVisible()
  await press('Xem phiếu')
  expect(screen.queryByText('Bắt đầu chấm')).toBeNull()
  expect(await Storage.load(keyStore.localPoint)).toBeNull()
})

test('the marks on the device wait for no connection, and for what the check-list has got since', async () => {
  await openScreen('DetailPoint', { data: { id: 7002 } }, inspector)
  await press('Bắt đầu chấm')
  await give(rest[0]!, 'Đạt')
  await press('Quay lại')
  await press('Để sau')
  // The answer is held back until `arrive` is called, so the 2/6 must come from the device.
  const arrive = holdNext(VelmoraTask.getDetailCheckPoint)
  await press('Bắt đầu chấm')
  await settled()
  expect(screen.getByText('Đã chấm 2/6 tiêu chí')).toBeVisible()
  await arrive()
  await press('Quay lại')
  await press('Để sau')
  checkLists.find(7002)!.items.push({ type: 2, typePoint: 0, code: 'new', name: 'Có nước rửa tay', point: 1 })
  await press('Bắt đầu chấm')
  // The new criterion joins the draft without a result: 2 stay done, and the total rises from 6 to
  // 7.
  expect(screen.getByText('Đã chấm 2/7 tiêu chí')).toBeVisible()
})

test.each<[string, (items: CheckListItem[]) => unknown]>([
  ['a criterion that has come', items => items.push({ type: 2, typePoint: 0, code: 'new', name: 'Mới', point: 1 })],
  ['one that has gone', items => items.pop()],
  ['what one brings by now', items => Object.assign(items.at(-1)!, { point: 9 })],
])('%s while the page was open is not undone by sending', async (_, change) => {
  // This check-list opens with its results given, so it can be sent at once. The sandbox then
  // changes while the page holds the older criteria.
  await openScreen('DetailCheckPoint', { data: { id: 7004 }, editTarget: false, isItem: true }, inspector)
  change(checkLists.find(7004)!.items)
  await press('Hoàn tất')
  expect(screen.getByText(/vừa có thay đổi về tiêu chí/)).toBeVisible()
  expect(timesAsked(VelmoraTask.updateCheckPointAndIssues)).toBe(0)
})

test('behind marks that came too late, the page shows what holds by now', async () => {
  await openScreen('DetailPoint', { data: { id: 7002 } }, inspector)
  await press('Bắt đầu chấm')
  for (const criterion of [...rest, last]) await give(criterion, 'Đạt')
  checkLists.find(7002)!.completedDate = '2031-03-05T08:00:00Z'
  await press('Hoàn tất')
  await press('Đóng')
  await press('Quay lại')
  await press('Xác nhận')
  // The button would be back if the page below still showed the list as it was before the
  // colleague finished.
  expect(screen.queryByText('Bắt đầu chấm')).toBeNull()
})

test('leaving gives the marks up, and a damaged draft says so', async () => {
  await openScreen('ListCheckPoint', undefined, inspector)
  open('DetailCheckPoint', half)
  await settled()
  await give(rest[0]!, 'Đạt')
  // The two criteria with results bring 4 of the 10 points.
  expect(await Storage.load(keyStore.localPoint)).toMatchObject({ dataDetail: { id: 7002 }, point: 4 })
  // Whoever begins again from the list goes on, too.
  open('DetailCheckPoint', half)
  await settled()
  expect(screen.getByText('Đã chấm 2/6 tiêu chí')).toBeVisible()
  // Another check-list warns, and leaves those marks alone until it has some of its own.
  open('DetailCheckPoint', { data: { id: 7004 }, editTarget: false, isItem: true })
  await settled()
  expect(screen.getByText(/"Vệ sinh và trưng bày.*" chấm dở/)).toBeVisible()
  await press('Vẫn chấm')
  await press('Hoàn tất')
  expect(said).toEqual(['Hoàn tất phiếu chấm điểm thành công'])
  // 7004 was sent while the draft of 7002 was in place; clearing the key then would lose the marks
  // of another check-list.
  expect(await Storage.load(keyStore.localPoint)).toMatchObject({ dataDetail: { id: 7002 } })
  await press('Quay lại')
  await press('Để sau')
  expect(await Storage.load(keyStore.localPoint)).toMatchObject({ dataDetail: { id: 7002 } })
  open('DetailCheckPoint', { continuePoint: true })
  await settled()
  await press('Quay lại')
  await press('Xác nhận')
  expect(await Storage.load(keyStore.localPoint)).toBeNull()

  // The closing brace is missing, so this can't be parsed.
  await Storage.saveString(keyStore.localPoint, '{"dataDetail":{"id":7002}')
  open('DetailCheckPoint', { continuePoint: true })
  await settled()
  expect(screen.getByText(/bị hỏng/)).toBeVisible()
  // Read as raw text: the damaged entry itself must be gone, not merely unreadable.
  expect(await Storage.loadString(keyStore.localPoint)).toBeNull()
})
