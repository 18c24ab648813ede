import { inTimeZones } from '../../../../tests/timeZones'
import { instantOf, planOf, planText } from './planDateTime'
import { newTaskForm, taskPayload } from './taskFormState'

inTimeZones(['Asia/Ho_Chi_Minh', 'America/New_York'], () =>
  test.each([
    ['', undefined, '01/04/2031'],
    ['', '23:59', '01/04/2031'],
    ['00:00', '23:59', '01/04/2031 00:00'],
    ['09:30', '23:59', '01/04/2031 09:30'],
  ])('a planned time "%s" (a whole day is %s) comes back on the same clock', (time, wholeDay, text) => {
    const plan = { date: '2031-04-01', time }
    expect(planText(plan)).toBe(text)
    expect(planOf(instantOf(plan, wholeDay).replace('Z', ''), wholeDay)).toEqual(plan)
  }),
)

test('a task is sent with its children, and what is not set as nothing', () => {
  const start_date = { date: '2031-04-01', time: '' }
  const an = { zeniId: 1, fullName: 'An' }
  const child = newTaskForm({ name: 'Con', start_date, priority: 0 })
  const form = newTaskForm({
    name: 'Cha',
    start_date,
    end_date: start_date,
    assignTo: an,
    followers: [an],
    priority: 3,
  })
  const { taskChilds, ...parent } = taskPayload(form, [child])
  const [planStartAt, planEndAt] = ['2031-03-31T17:00:00.000Z', '2031-04-01T16:59:00.000Z']
  expect(parent).toMatchObject({ planStartAt, planEndAt, assignToId: 1, approverId: null })
  expect(parent).toMatchObject({ followerIds: [1], priority: 3, projectId: null })
  expect(taskChilds).toMatchObject([{ name: 'Con', status: 0, priority: null, planEndAt: null }])
  expect(taskChilds[0]).not.toHaveProperty('projectId')
})
