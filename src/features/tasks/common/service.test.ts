import { type ApiResult, dataOf } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import type { ListType } from '@/services/tasks/taskRules'
import { notices } from '../../../../sandbox/ic/notification'
import { callAs, changePerson } from '../../../../tests/services'
import { newTaskForm, taskPayload } from './taskFormState'

const got = async <Data>(asked: Promise<ApiResult<{ data: Data }>>) => dataOf(await asked)
const ids = (rows: { id: string }[]) => rows.map(({ id }) => id)

test('a task goes from its maker over its assignee to its approver, and lists, counts and history follow', async () => {
  const approver = await callAs('Hà')
  const assignTo = await changePerson('An')
  const waiting = async () => (await got(VelmoraTask.gettaskcount('')))[0]!.count
  const first = async (type: ListType, ...Statuses: string[]) =>
    (await got(VelmoraTask.getTaskInvolvedMe({ type, Statuses })))[0]?.id
  const before = await waiting()

  await changePerson('Bình')
  const payload = taskPayload(
    newTaskForm({ name: 'Dọn kho', assignTo, approver }),
    ['Quét', 'Lau'].map(name => newTaskForm({ name })),
  )
  const { id } = await got(VelmoraTask.createTask(payload))

  await changePerson('An')
  expect([await first(1, '0'), await waiting()]).toEqual([id, before + 1])
  expect(await VelmoraTask.updateTaskInfo(id, { status: 3 })).toMatchObject({ error: true })
  expect(await VelmoraTask.deleteTask(id)).toMatchObject({ error: true })
  await got(VelmoraTask.updateTaskInfo(id, { status: 2 }))
  expect(notices.all()[0]).toMatchObject({ sendToUser: [approver.zeniId], module: 5 })

  await changePerson('Hà')
  expect(await first(5, '2')).toBe(id)
  await got(VelmoraTask.updateTaskInfo(id, { status: 3 }))
  const { logs, taskChilds } = await got(VelmoraTask.getTaskInfo(id))
  expect(logs?.[0]?.value).toEqual(['Chờ duyệt', 'Hoàn thành'])
  expect(taskChilds?.map(({ name }) => name)).toEqual(['Quét', 'Lau'])
  await changePerson('An')
  expect(await waiting()).toBe(before)
})

test('a board keeps its order, and its project counts what is on it', async () => {
  await callAs('Bình')
  const project = await got(VelmoraTask.getProject('p4'))
  const add = async (name: string, isGroupTask: boolean, prevId?: string) =>
    (await got(VelmoraTask.createTask({ ...taskPayload(newTaskForm({ name, project })), isGroupTask }, { prevId }))).id
  const board = async (lastId?: string) => ids(await got(VelmoraTask.getProjectBoard({ projectId: 'p4', lastId })))
  const early = await add('Đầu', true)
  const late = await add('Cuối', true)
  const task = await add('Việc', false, early)
  expect(await board()).toEqual([early, task, late])
  await got(VelmoraTask.updatePositionTask({ id: late, listType: 2, next_id: early }))
  expect([await board(), await board(early)]).toEqual([[late, early, task], [task]])
  expect((await got(VelmoraTask.getTaskCounting('p4'))).sum).toBe(1)

  await got(VelmoraTask.deleteProject('p4'))
  expect(await VelmoraTask.getTaskInfo(task)).toMatchObject({ error: true })
})

test('a new manager leaves the former one a member, and members remove nobody', async () => {
  const binh = await callAs('Bình')
  const ha = await changePerson('Hà')
  await got(VelmoraTask.updateProjectManager({ id: 'p3', managerId: binh.zeniId }))
  const { manager, members } = await got(VelmoraTask.getMemberList({ id: 'p3' }))
  expect([manager?.employee?.zeniId, members?.[0]?.employee?.zeniId]).toEqual([binh.zeniId, ha.zeniId])
  await changePerson('An')
  expect(await VelmoraTask.deleteProjectMember({ id: 'p3', memberId: ha.zeniId })).toMatchObject({ error: true })
})
