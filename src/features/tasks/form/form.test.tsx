/*
 * Tests the rules of the task form by themselves, then whole screens against the sandbox's task
 * service. The screen tests press and type by visible label, and judge by the texts shown, the
 * messages in `said`, the requests in `sent` and the stored records. Helpers such as `refuseNext`,
 * `failNext`, `loseNext` and `holdNext` act on the next call of an operation, so they stand right
 * before the step that causes it. A press elsewhere also leaves a text field, which is what saves
 * its text.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation, open } from '@/navigation/navigate'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import { setMood } from '../../../../sandbox/moods'
import { tasks } from '../../../../sandbox/tasks/work/records'
import {
  chooseFiles,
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
import { sent } from '../../../../tests/requests'
import { newTaskForm } from '../common/taskFormState'
import { changesOf, type DateKey, onSetDateTime, withChange, writeFailure } from './formRules'

/**
 * Splits "2031-03-05 10:00" at fixed positions into its day and "10:00". A day alone gives an
 * empty time, and an empty text gives two empty strings, the form's way of saying that no date is
 * set.
 */
const plan = (text: string) => ({ date: text.slice(0, 10), time: text.slice(11) })
/**
 * Bodies in the order of sending. Refused and failed requests are among them, so the lists below
 * count attempts, not successes.
 */
const bodiesOf = (name: string) =>
  sent.filter(({ request }) => request.url.includes(name)).map(({ body }) => JSON.parse(body))
const task = { task_id: '8002' }

// Each row holds the picked key, start, end, what is kept and the warning. A start at 10:00 with
// an end at 09:59 on the same day keeps the day but loses the time; with an end that has no time,
// nothing is compared and 10:00 stays. An end without any start is refused outright.
test.each<[DateKey, string, string, string | undefined, RegExp | undefined]>([
  ['start_date', '2031-03-06', '2031-03-05', undefined, /^Ngày bắt đầu phải trước/],
  ['start_date', '2031-03-06', '', '2031-03-06', undefined],
  ['start_date', '2031-03-05 10:00', '2031-03-05', '2031-03-05 10:00', undefined],
  ['start_date', '2031-03-05 10:00', '2031-03-05 09:59', '2031-03-05', /^Thời gian không hợp lệ/],
  ['end_date', '2031-03-05', '2031-03-04', undefined, /^Ngày hoàn thành phải sau/],
  ['end_date', '', '2031-03-04', undefined, /^Ngày hoàn thành phải sau/],
  ['end_date', '2031-03-05 10:00', '2031-03-05 09:00', '2031-03-05', /^Thời gian không hợp lệ/],
  ['end_date', '2031-03-05 10:00', '2031-03-05 10:00', '2031-03-05 10:00', undefined],
  ['end_date', '2031-03-05 10:00', '2031-03-06 09:00', '2031-03-06 09:00', undefined],
])('picking the %s of "%s" to "%s"', (key, start, end, kept, warning) => {
  // The picked side is blanked in the held form, so the result can only come from the picked
  // argument. `toEqual` ignores undefined properties, which lets one expectation cover results
  // without a value or without a warning.
  const dates = { start_date: plan(start), end_date: plan(end) }
  expect(onSetDateTime({ ...dates, [key]: plan('') }, key, dates[key])).toEqual({
    value: kept && plan(kept),
    warning: warning && expect.stringMatching(warning),
  })
})

test('a changed day reaches from its first to its last minute, and a removed person is null', () => {
  // The expected instants are seven hours behind local time: 00:00 becomes 17:00 of the day
  // before, and 23:59 becomes 16:59. An approver of null is sent as null, whereas one that is left
  // out would not be sent at all.
  expect(changesOf({ start_date: plan('2031-03-05'), end_date: plan('2031-03-05'), approver: null })).toEqual({
    planStartAt: '2031-03-04T17:00:00.000Z',
    planEndAt: '2031-03-05T16:59:00.000Z',
    approverId: null,
  })
})

// The maker is number 1 in each row. Assigned to themselves with 2 as approver, they may no longer
// set status 3, so it falls back to 0. With assignee 3 the status stays, whether 2 or the maker
// approves.
test.each([
  ['their own', 1, 2, 0],
  ["somebody else's", 3, 2, 3],
  ['one that they approve themselves', 3, 1, 3],
])('a new task that was finished before its approver was named, %s', (_, assignee, approver, status) => {
  const [assignTo, named] = [assignee, approver].map(zeniId => ({ zeniId, fullName: '' }))
  expect(withChange(newTaskForm({ status: 3, assignTo }), { approver: named }, 1).status).toBe(status)
})

// Builds a form with one child draft, has its creation refused once, and sends it again without
// touching it.
test('a refused task keeps its form and its drafts, and then goes to its board', async () => {
  await openScreen('CreateTaskScreen', { project_id: 'p1' }, { as: 'Bình' })
  await type('Tên Công Việc', 'Dán decal')
  await press('Người duyệt')
  await press(/ Hà$/)
  await press('Trạng thái')
  await press('Chờ duyệt')
  // Choosing the same approver a second time takes them away. The status that was to await their
  // approval then falls back to 0, as the request at the end shows.
  await press('Người duyệt')
  await press(/ Hà$/)
  await press('Tạo công việc con')
  await type('Tên Công Việc', 'Đo')
  await press('Người thực hiện')
  await press(/ An$/)
  // For a child's assignee a second choice must not deselect: the hint is absent, and the request
  // still carries a number for `assignToId`.
  await press(/^Người thực hiện/)
  expect(screen.queryByText(/để bỏ chọn/)).toBeNull()
  await press(/ An$/)
  await press('Lưu công việc con')
  // Pressing a saved draft opens it for editing; the new name must replace the old one rather than
  // add a second child.
  await press('Đo')
  await type('Tên Công Việc', 'Đo cửa')
  await press('Lưu công việc con')
  // A further draft is added and removed again, so exactly one child may be left in the request.
  await press('Tạo công việc con')
  await type('Tên Công Việc', 'Thừa')
  await press('Lưu công việc con')
  await press('Thừa')
  await press('Xoá công việc')
  await press('Xác nhận')
  const create = () => {
    screen.getByRole('button', { name: 'Tạo công việc' }).click()
    return settled()
  }
  // Only the first of the two attempts is refused. The form must survive it, or the second would
  // have nothing to send.
  refuseNext(VelmoraTask.createTask, 'Dự án đã khoá.')
  await create()
  expect(said).toEqual(['Dự án đã khoá.'])
  await create()
  expect(said).toContain('Tạo công việc thành công')
  await screen.findByText(/^\[.+\] Dán decal$/)
  // Index 1 is the second attempt, the one that was accepted. The child carries the project of its
  // parent, although none was chosen for it.
  expect(bodiesOf('createTask')[1]).toMatchObject({
    status: 0,
    approverId: null,
    projectId: 'p1',
    taskChilds: [{ name: 'Đo cửa', projectId: 'p1', assignToId: expect.any(Number) }],
  })
})

test('a project chosen by mistake can be taken away, unless the task is made from its board', async () => {
  await openScreen('CreateTaskScreen', { fetch_project_list: true }, { as: 'Bình' })
  // The same two presses run twice: the first pass chooses the project, the second takes it away.
  for (const _ of ['chosen', 'taken away']) {
    await press(/^Theo dự án/)
    await press(/^Khai trương/)
  }
  expect(screen.queryByText(/^Khai trương/)).toBeNull()
  // Opened from a board, the same presses must leave the project standing.
  await openScreen('CreateTaskScreen', { project_id: 'p1' }, { as: 'Bình' })
  await press(/^Theo dự án/)
  await press(/^Khai trương/)
  expect(screen.getByText(/^Khai trương/)).toBeVisible()
})

test('a task made from a board belongs to it, also when the project was out of reach', async () => {
  // The failure is armed in `before`, ahead of the screen's first request for the project. The id
  // from the route must then be enough for the task to be created.
  await openScreen(
    'CreateTaskScreen',
    { project_id: 'p1' },
    { as: 'Bình', before: () => failNext(VelmoraTask.getProject) },
  )
  await type('Tên Công Việc', 'Lắp đèn')
  screen.getByRole('button', { name: 'Tạo công việc' }).click()
  await settled()
  expect(bodiesOf('createTask')).toEqual([expect.objectContaining({ projectId: 'p1' })])
  expect(screen.getByText(/^Khai trương/)).toBeVisible()
})

test('each change is sent alone; a refused one goes back, but a description stays to be sent again', async () => {
  await openScreen('TaskDetailScreen', task)
  // A blank name isn't sent: leaving the field brings back the old one, and the bodies at the end
  // hold no name.
  await type('Tên Công Việc', ' ')
  await press('Mô tả công việc')
  expect(screen.getByLabelText('Tên Công Việc')).toHaveValue('Lên sơ đồ trưng bày quầy kệ')

  // The refused status is shown as it was before. Here the user reads the general `writeFailure`,
  // not the service's own text as at creation.
  refuseNext(VelmoraTask.updateTaskInfo, 'Không')
  await press('Trạng thái')
  await press('Tạm ngưng')
  expect(screen.getByText('Đang làm')).toBeVisible()

  // A failed description stays in its field and can be sent again by button, hence the two equal
  // bodies below.
  await type('Thêm mô tả công việc', 'Vẽ lại')
  failNext(VelmoraTask.updateTaskInfo)
  await press('Lịch sử')
  expect(said).toEqual([writeFailure, failureTexts.offline])
  await press('Lưu lại mô tả')
  // Lists are sent whole: without the removed label only `l2` is left, then `l3` and the new label
  // join it in one request.
  await press('Bỏ nhãn Gấp')
  await press('Nhãn')
  await press('Kho')
  await press('Tạo nhãn')
  await type('Tên nhãn', 'Quầy')
  await press('Tạo')
  await screen.findByLabelText('Bỏ nhãn Quầy')
  await press('Người theo dõi')
  await press(/^Xoá .* Dũng$/)
  await press('Xong')
  expect(screen.getByText('+1')).toBeVisible()
  // Six bodies, each with a single field: the refused status, the description twice, the labels
  // twice and the followers once.
  expect(bodiesOf('updateTaskInfo')).toEqual([
    { status: 5 },
    { content: 'Vẽ lại' },
    { content: 'Vẽ lại' },
    { labelIds: ['l2'] },
    { labelIds: ['l2', 'l3', expect.any(String)] },
    { followerIds: [expect.any(Number), expect.any(Number)] },
  ])
})

test("what a colleague has changed meanwhile isn't undone: a field is shown anew, a list keeps both changes", async () => {
  await openScreen('TaskDetailScreen', task)
  // This is the sandbox's own record, so writing to it acts as a colleague's change that the open
  // screen hasn't seen yet.
  const stored = tasks.find('8002')!
  stored.status = 5
  await press('Trạng thái')
  await press('Chờ duyệt')
  // The status was replaced behind the screen's back, so the choice isn't sent; the user is told
  // and sees the stored status.
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.getByText('Tạm ngưng')).toBeVisible()
  // A status stands for the whole work, so even a changed name stops it: the stored status stays
  // 5.
  stored.name = 'Vẽ sơ đồ kho'
  await press('Trạng thái')
  await press('Mới')
  expect(stored.status).toBe(5)
  // A list is merged instead. The screen takes one label away, the colleague has added `l3`, and
  // `l2` with `l3` is sent. It is the only body so far, which shows that both status choices sent
  // nothing.
  stored.labelIds = [...stored.labelIds, 'l3']
  await press('Bỏ nhãn Gấp')
  expect(bodiesOf('updateTaskInfo')).toEqual([{ labelIds: ['l2', 'l3'] }])

  // When both wrote a description, the typed text stays in the field and the colleague's is shown
  // beside it. Only sending again on purpose replaces the stored one.
  await press('Mô tả công việc')
  await type('Thêm mô tả công việc', 'Vẽ lại')
  stored.content = 'Của Hà'
  await press('Lịch sử')
  expect(screen.getByLabelText('Thêm mô tả công việc')).toHaveValue('Vẽ lại')
  expect(screen.getByText('Của Hà')).toBeVisible()
  await press('Lưu lại mô tả')
  expect(stored.content).toBe('Vẽ lại')
  expect(screen.queryByText('Của Hà')).toBeNull()

  await type('Thêm mô tả công việc', 'Vẽ hai bản')
  // This press also leaves the description, which is saved while the sheet is open. The status
  // chosen next must not take that text for somebody else's change.
  await press('Trạng thái')
  // Where a file lies may change by itself, and so may the order of files.
  stored.attachments = stored.attachments.map(file => ({ ...file, url: `${file.url}?key=2` })).reverse()
  // Files are compared by sorted names here, so new addresses and another order don't hold the
  // status back.
  await press('Mới')
  expect(stored).toMatchObject({ content: 'Vẽ hai bản', status: 0 })
})

test("what came while somebody wrote or chose isn't undone", async () => {
  await openScreen('TaskDetailScreen', task)
  const stored = tasks.find('8002')!
  await press('Mô tả công việc')
  Object.assign(stored, { content: 'Của Hà', labelIds: [...stored.labelIds, 'l6'] })
  // Holding the log's answer delays the fresh data until the description has been typed and the
  // label sheet is open.
  const arrive = holdNext(VelmoraTask.getTaskLog)
  await press('Trạng thái')
  await press('Tạm ngưng')
  await type('Thêm mô tả công việc', 'Của An')
  await press('Nhãn')
  // The colleague's changes arrive now, in the midst of the choice.
  await arrive()
  await press('Kho')
  await press(/^Chọn \d+ mục/)
  // The labels hold both the chosen `l3` and the colleague's `l6`. The typed description hasn't
  // replaced the stored one, and the notice shows that they differ.
  expect(stored).toMatchObject({ content: 'Của Hà', labelIds: expect.arrayContaining(['l3', 'l6']) })
  expect(screen.getByText('Người khác vừa viết')).toBeVisible()
})

test('the end of a task is nothing that sets itself, and can be taken away', async () => {
  await openScreen('TaskDetailScreen', task)
  await press(/^Ngày hoàn thành/)
  await press('Bỏ ngày')
  expect(tasks.find('8002')!.planEndAt).toBeNull()
  // Opening the picker on an empty end and confirming must not store whatever day it happens to
  // show.
  await press(/^Ngày hoàn thành/)
  await press('Xong')
  expect(tasks.find('8002')!.planEndAt).toBeNull()
  // Setting a time is a choice, so now the end is stored: 03:00 UTC is 10:00 local time.
  await press('Đặt giờ cụ thể')
  await press('Xong')
  expect(tasks.find('8002')!.planEndAt).toBe('2031-03-05T03:00:00.000Z')
})

test("a saved task's file goes for everybody, so only after a question", async () => {
  await openScreen('TaskDetailScreen', task)
  await press('Xóa Mặt bằng.png')
  const { attachments } = tasks.find('8002')!
  // The cross alone removes nothing; both files are still stored while the question is open.
  expect(attachments).toHaveLength(2)
  // Where a file lies may change by itself.
  tasks.change('8002', { attachments: attachments.map(file => ({ ...file, url: `${file.url}?key=2` })) })
  await press('Xác nhận')
  // The file is still recognised although its address gained a query after the question was asked.
  expect(tasks.find('8002')!.attachments).toHaveLength(1)
})

test('a photo for a saved task takes nothing away, also when its files have got new addresses meanwhile', async () => {
  await openScreen('TaskDetailScreen', task)
  // The order matters: the library is open first, then the addresses change and the screen
  // reloads, and only then the photo comes. Two old files and one new make three; matching by full
  // address could lose or double the old ones.
  await press('Thêm file')
  await press('Chọn từ thư viện')
  const { attachments } = tasks.find('8002')!
  tasks.change('8002', { attachments: attachments.map(file => ({ ...file, url: `${file.url}?key=2` })) })
  boundActions.task.setReload(true, 'taskInfo')
  await choosePhotos(['Kệ hàng.png'])
  expect(tasks.find('8002')!.attachments).toHaveLength(3)
})

test('a description whose answer got lost has arrived, and is nobody else’s', async () => {
  await openScreen('TaskDetailScreen', task)
  await press('Mô tả công việc')
  await type('Thêm mô tả công việc', 'Vẽ lại')
  // The service stores the text, but its answer doesn't arrive. The user reads that they are
  // offline, yet no button to send again is shown, because the stored text is already theirs.
  loseNext(VelmoraTask.updateTaskInfo)
  await press('Lịch sử')
  expect(said).toEqual([failureTexts.offline])
  expect(screen.queryByText('Lưu lại mô tả')).toBeNull()
  // Writing on from there must not bring up the notice about another person's text, and the longer
  // version must be saved as usual.
  await type('Thêm mô tả công việc', 'Vẽ lại hai bản')
  expect(screen.queryByText('Người khác vừa viết')).toBeNull()
  await press('Lịch sử')
  expect(tasks.find('8002')!.content).toBe('Vẽ lại hai bản')
})

test('a task without the id of its project still names it, and keeps it', async () => {
  await openScreen('SupportInfo', undefined)
  // The mood is set while another screen is open, so it is in force before the task is first read.
  setMood('own fields left out', 'tasks/task/getTaskInfo')
  open('TaskDetailScreen', task)
  await settled()
  expect(screen.getByText(/^Khai trương/)).toBeVisible()
  // The project is named but can't be pressed, since a task with a project keeps it.
  expect(screen.queryByRole('button', { name: /^Theo dự án/ })).toBeNull()
})

test('a failed upload leaves the files as they were', async () => {
  await openScreen('TaskDetailScreen', task)
  // The upload fails at its first step, before the task is written to, so `updateTaskInfo` must
  // not be asked at all.
  failNext(uploadOperations.getUrlUploadFile)
  await press('Thêm file')
  await press('Chọn file')
  await chooseFiles(['Sơ đồ.pdf'])
  expect(said).toHaveLength(1)
  expect(timesAsked(VelmoraTask.updateTaskInfo)).toBe(0)
  expect(screen.getByText('Mặt bằng.png')).toBeVisible()
})

test('the parent follows its children, and a name typed just before leaving is saved', async () => {
  await openScreen('TaskDetailScreen', task, { as: 'Bình' })
  await press('Tạo công việc con')
  await type('Tên Công Việc', 'In sơ đồ')
  await press('Lưu công việc con')
  expect(said).toEqual(['Tạo công việc con thành công'])
  // The new child stands in its parent's list without a manual reload.
  await press('In sơ đồ')
  await type('Tên Công Việc', 'In A3')
  // Going back doesn't leave the field first, so the guard on leaving has to save the name. The
  // parent then shows it.
  goBack()
  await settled()
  await press('In A3')
  await press('Mô tả công việc')
  await type('Thêm mô tả công việc', 'Hai bản')
  // This time the save fails, so going back is called off and the child stays open with its text.
  failNext(VelmoraTask.updateTaskInfo)
  goBack()
  await settled()
  expect(screen.getByLabelText('Thêm mô tả công việc')).toHaveValue('Hai bản')
  await press('Lưu lại mô tả')
  await press('Xoá công việc')
  await press('Xác nhận')
  // A sibling is visible, so the parent is on screen again, and the deleted child is no longer in
  // its list.
  expect(screen.getByText('Đo diện tích từng khu vực')).toBeVisible()
  expect(screen.queryByText('In A3')).toBeNull()
})

test('whoever leaves without waiting for a slow save stays where they went', async () => {
  // Two screens lie beneath the task, so that one step back too many would show: it would end on
  // the first instead of the second.
  await openScreen('SupportInfo', undefined, { as: 'Bình' })
  open('AutoLockScreen')
  open('TaskDetailScreen', task)
  await settled()
  await press('Mô tả công việc')
  await type('Thêm mô tả công việc', 'Hai bản')
  const arrive = holdNext(VelmoraTask.updateTaskInfo)
  // The first step back waits for the held save; the second brings the question, and confirming it
  // leaves at once.
  goBack()
  await settled()
  goBack()
  await settled()
  await press('Thoát')
  expect(navigation.getCurrentRoute()?.name).toBe('AutoLockScreen')
  // The save that ends late must not go back a second time.
  await arrive()
  expect(navigation.getCurrentRoute()?.name).toBe('AutoLockScreen')
})

test('a child that was deleted although the answer got lost is gone from its parent, too', async () => {
  await openScreen('TaskDetailScreen', task, { as: 'Bình' })
  await press('Đo diện tích từng khu vực')
  // The child is deleted, but its screen doesn't learn so and stays. Going back by hand must still
  // make the parent read its children anew.
  loseNext(VelmoraTask.deleteTask)
  await press('Xoá công việc')
  await press('Xác nhận')
  goBack()
  await settled()
  expect(screen.queryByText('Đo diện tích từng khu vực')).toBeNull()
})
