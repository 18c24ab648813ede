/*
 * Checks what the store promises to callers, by dispatching to the one shared store and reading
 * its state back. An action with a payload is applied first and its result after it, within the
 * same `dispatch`, so most tests can read the state straight away. Where the two steps must be
 * told apart, `rootReducer` is called directly. Since state outlives a test, sign-out and an
 * emptied `localStorage` come before each one.
 */
import { actions, boundActions, rootReducer, store } from '.'

const state = () => store.getState()

beforeEach(() => {
  store.dispatch({ type: 'USER_LOGOUT' })
  localStorage.clear()
})

/** How many actions are applied before `dispatch` returns. */
function applied(dispatch: () => void) {
  // Subscribers are called once for each action that gets through, so a count of 2 means the
  // action and then its result. Anything applied after `stop()` would go uncounted.
  const listener = jest.fn()
  const stop = store.subscribe(listener)
  dispatch()
  stop()
  return listener.mock.calls.length
}

test.each([
  ['an action is followed by its result', { type: 'X', payload: { body: null } }, 2],
  ['without a payload it is not', { type: 'X' }, 1],
  ['nor is a result', actions.discuss.loadGroupList(), 1],
  ['or what only looks like one', { type: 'X_SUCCESSOR', payload: {} }, 1],
  ['a creator called with nothing makes a payload', actions.task.resetChildTaskList(), 2],
])('%s', (_, action, count) => {
  expect(applied(() => store.dispatch(action))).toBe(count)
})

test('a field changes on the action or on its result, and holds the value when dispatch returns', () => {
  const onAction = rootReducer(undefined, actions.notifi.getNotiListReload(7))
  const onResult = rootReducer(undefined, actions.mainTen.getMaintenReload(true))
  // A bare reducer sends no result after the action: the field made with `set` already holds 7,
  // while the one made with `setOnResult` is still null.
  expect([onAction.notifi.reloadNotiStatus, onResult.mainTen.reloadMaintenStatus]).toEqual([7, null])
  boundActions.mainTen.getMaintenReload(true)
  boundActions.lnd.passIsDirectManager(true)
  expect([state().mainTen.reloadMaintenStatus, state().lnd.isDirectManager]).toEqual([true, true])
})

test('slices that name the same type change together', () => {
  boundActions.approvedRequest.getDataModalScreen('list')
  const { approvedWork, approvedRequest, approveSignOT } = state()
  expect([approvedWork, approvedRequest, approveSignOT].map(slice => slice.dataModalScreen)).toEqual(
    Array(3).fill('list'),
  )
  boundActions.task.setReload(true, 'taskList')
  expect(state().task.reload).toEqual({ taskList: true, projectList: false, memberList: false, taskInfo: false })
  // `lnd` has no `taskList` flag at first, yet gains one, because both slices answer to the type
  // of `setReload`. Its own flags stay null.
  expect(state().lnd.reload).toMatchObject({ taskList: true, dashboard: null })
})

test('child tasks are added, replaced and dropped', () => {
  const [a, b, edited] = [{ idVirtual: 'a' }, { idVirtual: 'b' }, { idVirtual: 'a', name: 'Kiểm kho' }]
  boundActions.task.setChildTaskList(a)
  boundActions.task.setChildTaskList(b)
  // The match is by `idVirtual`, so the edited task takes the place of `a` and stays ahead of `b`.
  boundActions.task.updateChildTask(edited)
  expect(state().task.childTaskList).toEqual([edited, b])
  boundActions.task.resetChildTaskList()
  expect(state().task.childTaskList).toEqual([])
})

test('company structures are kept until the company changes', () => {
  boundActions.treeCompany.uploadTreeCompany('[1]', 'TREE_COMPANY_1')
  boundActions.getColleague(null)
  expect(state().treeCompany.TREE_COMPANY_1).toBe('[1]')
  boundActions.setCompanyInfo({ id: 2, name: 'Kho Bắc' })
  expect(state().treeCompany.TREE_COMPANY_1).toBe('')
})

test('sign-out empties every slice', () => {
  // Sign-out has just run in `beforeEach`, so this is the initial state to compare with.
  const first = state()
  boundActions.setIsLoadingUserPermission(false)
  boundActions.tavro.setReload(true, 'formList')
  boundActions.treeCompany.uploadTreeCompany('[1]', 'TREE_COMPANY_11')
  expect(applied(() => store.dispatch({ type: 'USER_LOGOUT' }))).toBe(1)
  expect(state()).toEqual(first)
  expect(first.app.isLoadingUserPermission).toBe(true)
})

test('an action with a key is also stored on the device, unless a slice fails on it', () => {
  store.dispatch({ type: 'X', keyStore: 'listMenu', payload: { body: [1, 2] } })
  expect(localStorage.getItem('listMenu')).toBe('[1,2]')
  // The list needs a task in it: with an empty payload the draft is undefined, and the reducer
  // only reads its `idVirtual` while going through existing tasks. An empty list would not throw.
  boundActions.task.setChildTaskList({ idVirtual: 'a' })
  const before = state()
  expect(() => store.dispatch({ type: 'UPDATE_CHILD_TASK', keyStore: 'listNews', payload: {} })).toThrow(TypeError)
  expect([state(), localStorage.getItem('listNews')]).toEqual([before, null])
})

test('a failure on the result is reported and keeps what the action set', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation()
  const failure = new Error('drawing failed')
  let calls = 0
  const stop = store.subscribe(() => {
    calls += 1
    // The first call belongs to the action and the second to its result, so the error strikes when
    // the title is already set.
    if (calls === 2) throw failure
  })
  boundActions.setTitleHello('Chào buổi sáng')
  stop()
  expect([calls, state().app.textHelloHome]).toEqual([3, 'Chào buổi sáng'])
  expect(warn).toHaveBeenCalledWith('Error middleware', failure)
  warn.mockRestore()
})
