import { fireEvent, screen, within } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { secrets } from '@/core/device/security/secrets'
import { showAlert } from '@/core/messages/alert'
import { keyStore } from '@/core/storage'
import { isLocked, lock, unlock } from '@/navigation/locked'
import { checkDevice } from '@/published/shell/lock/deviceLabels'
import { ClearAuthInfo } from '@/services/identity/session'
import { actions, store } from '@/store'
import { openScreen, press, settled } from '../../../tests/openScreen'
import { personNamed } from '../../../tests/people'
import { checkLockScreen } from './checkLockScreen'
import { tryCode, waitAfter, waitLeft } from './code'
import { isOver } from './LockOverlay'
import { saveCode } from './record'
import { begin, enter, type LockMode } from './steps'

const lockOf = () => store.getState().app.lockScreen

test.each<[LockMode, string, string]>([
  ['setupPassword', '1234 1234', 'done 1234'],
  ['setupPassword', '1234 1111', 'Xác nhận lại mã khóa, mismatch'],
  ['setupPassword', '1234 1111 1234', 'done 1234'],
  ['changePassword', '1234', 'Vui lòng nhập mã khóa cũ, mismatch'],
  ['changePassword', '0000 1234', 'Xác nhận lại mã khóa mới'],
  ['changePassword', '0000 1234 0000 1234', 'done 1234'],
  ['deletePassword', '1234', 'Vui lòng nhập mã khóa, mismatch'],
  ['deletePassword', '1234 0000', 'done '],
])('%s with %s', async (mode, codes, expected) => {
  let progress = begin(mode)
  for (const typed of codes.split(' ')) {
    progress = await enter({ ...progress, isMismatch: false }, typed, async code => code === '0000')
  }
  const { step, isMismatch, isDone, newCode } = progress
  expect(isDone ? `done ${newCode}` : step.prompt + (isMismatch ? ', mismatch' : '')).toBe(expected)
})

test('the fifth wrong code in a row makes people wait, longer each time', () => {
  expect([4, 5, 6, 7].map(waitAfter)).toEqual([0, 30_000, 60_000, 120_000])
  const sixth = { misses: 6, missedAt: 1_000_000 }
  expect([1_000_000, 1_059_999, 1_060_000].map(now => waitLeft(sixth, now))).toEqual([60_000, 1, 0])
})

test.each([
  ['one millisecond early', 14_999, false],
  ['in time', 15_000, true],
  ['with the clock turned back', -1, true],
])('comes back %s', (_, away, expected) => {
  expect(isOver(15, 1_000_000, 1_000_000 + away)).toBe(expected)
})

test('a stored code keeps the next start closed, and wrong tries outlive it', async () => {
  await saveCode('2580')
  const { passCode } = lockOf()!
  // Whole: the random name under which it is kept may hold the same digits.
  expect(localStorage.getItem(keyStore.lockScreen)).not.toContain('"2580"')

  for (const wrong of ['0000', '1111', '2222', '3333', '4444']) expect(await tryCode(passCode, wrong)).toBe(false)
  const opened = jest.fn()
  const started = checkLockScreen().then(opened)
  // It had run ahead.
  jest.setSystemTime(Date.now() - 3_600_000)
  expect(await tryCode(passCode, '2580')).toBe(false)
  jest.advanceTimersByTime(30_000)
  expect(await tryCode(passCode, '2580')).toBe(true)
  expect(opened).not.toHaveBeenCalled()
  unlock()
  await started
})

test('a code goes with its record; a record without its code locks nobody out', async () => {
  await saveCode('2580')
  const { passCode } = lockOf()!
  await saveCode('1470')
  expect(await tryCode(passCode, '2580')).toBe(false)
  const started = checkLockScreen()
  await settled()
  store.dispatch({ type: 'USER_LOGOUT' })
  await started
  await checkLockScreen()
  expect(lockOf()).toBeNull()
})

test('a code locks out nobody but its owner, when somebody else signs in after them', async () => {
  const [an, binh] = [personNamed('An'), personNamed('Bình')]
  store.dispatch(actions.getColleague(an))
  await saveCode('2580')
  // As after a start: the device has kept the record and its code.
  const record = lockOf()
  jest.spyOn(secrets, 'remove').mockResolvedValueOnce(undefined)
  store.dispatch({ type: 'USER_LOGOUT' })
  localStorage.setItem(keyStore.lockScreen, JSON.stringify(record))
  store.dispatch(actions.getColleague(an))
  checkLockScreen()
  await settled()
  expect(isLocked()).toBe(true)
  unlock()
  store.dispatch(actions.getColleague(binh))
  await checkLockScreen()
  expect(localStorage.getItem(keyStore.lockScreen)).toBeNull()
})

test.each([
  ['Windows NT 10.0; Android 14', 'Windows'],
  ['Macintosh; Intel Mac OS X 10_15', 'Mac OS'],
  ['Macintosh', 'Thiết bị không xác định'],
])('%s is %s', (userAgent, expected) => {
  expect(checkDevice(userAgent)).toBe(expected)
})

const user = userEvent.setup({ delay: null })
const typeCode = async (code: string) => {
  for (const digit of code) await user.click(screen.getByText(digit))
  await settled()
}
const see = async (visibility: DocumentVisibilityState) => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(visibility)
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
}

test('a new code closes the application to whoever comes back late', async () => {
  await openScreen('LockScreenStatus', undefined)
  await press('Đặt mã khóa')
  await typeCode('2580')
  await typeCode('2581')
  expect(screen.getByText('Mã khóa không khớp')).toBeVisible()
  await typeCode('2580')
  expect(screen.getByRole('switch')).toBeChecked()

  await see('hidden')
  jest.advanceTimersByTime(15_000)
  await see('visible')
  const lock = within(screen.getByRole('dialog', { name: 'Khóa ứng dụng' }))
  expect(lock.getByText('Nhập mã khóa')).toBeVisible()
  await user.tab()
  expect(screen.getByRole('dialog')).toContainElement(document.activeElement as HTMLElement)
  await typeCode('2581')
  expect(lock.getByText('Mã khóa không khớp')).toBeVisible()
  for (const key of ['2', '5', '9', '{Backspace}', 'a', '8', '0']) await user.keyboard(key)
  await settled()
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('what comes up while the application is locked waits beneath, and leaves with its person', async () => {
  const inSight = () => screen.queryAllByRole('dialog').map(dialog => dialog.getAttribute('aria-label'))
  await openScreen('MoreSetting', undefined)
  await saveCode('2580')
  const signOut = screen.getByText('Đăng xuất')
  lock(lockOf()!.passCode)
  await settled()
  // As an answer does that arrives now.
  fireEvent.click(signOut)
  await settled()
  showAlert('Bạn có chắc chắn muốn gửi?')
  await settled()
  expect(inSight()).toEqual(['Khóa ứng dụng'])
  unlock()
  await settled()
  expect(inSight()).toEqual(['Thông báo'])
  await press('Đồng ý')
  expect(inSight()).toEqual(['Bạn muốn đăng xuất?'])

  lock(lockOf()!.passCode)
  showAlert('Bạn có chắc chắn muốn gửi?')
  await ClearAuthInfo()
  await settled()
  expect(screen.queryByText('Phiên đăng nhập đã hết')).toBeNull()
  await press('Quên mã khóa?')
  await press('Đăng nhập lại')
  expect(inSight()).toEqual([])
})

test('turning automatic locking off asks for the code and keeps it', async () => {
  await openScreen('AutoLockScreen', undefined)
  await saveCode('2580')
  await settled()
  await press('Không tự động khóa')
  for (const wrong of ['2581', '2582', '2583', '2584', '2585', '2580']) await typeCode(wrong)
  expect(screen.getByText(/^Thử lại sau/)).toBeVisible()
  expect(lockOf()).toHaveProperty('autoLockTime.time', 15)
  jest.advanceTimersByTime(30_000)
  await settled()
  await typeCode('2580')
  expect(lockOf()).toEqual({ passCode: expect.any(String) })

  jest.spyOn(Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('full')
  })
  await press('1 phút')
  expect(lockOf()).not.toHaveProperty('autoLockTime')
})
