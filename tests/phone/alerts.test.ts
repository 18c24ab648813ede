import { Alert } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { lock, unlock } from '@/navigation/locked'
import { VelmoraHr } from '@/services/hr'
import { saveCode } from '@/shell/lock/record'
import { store } from '@/store'
import { settled } from '../application'
import { timesAsked } from '../requests'
import { views } from './display'
import { go, openScreen, tap } from './phone'

const ask = jest.spyOn(Alert, 'alert')
const answer = async () => {
  ask.mock.lastCall?.[2]?.[0]?.onPress?.()
  await settled()
}

beforeEach(async () => {
  ask.mockReset().mockReturnValue()
  await openScreen('SupportInfo', undefined)
})

test('a question waits for the lock to open; one that was open before is asked again', async () => {
  const send = jest.fn()
  const close = async () => {
    lock(store.getState().app.lockScreen!.passCode)
    await settled()
  }
  const open = async () => {
    unlock()
    await settled()
  }
  await saveCode('2580')
  await close()
  showAlert('Gửi thư này?', [{ text: 'Gửi', onPress: send }])
  await settled()
  expect(ask).not.toHaveBeenCalled()
  await open()
  expect(ask).toHaveBeenCalledTimes(1)

  await close()
  await answer()
  await open()
  expect([ask.mock.calls.length, send.mock.calls.length]).toEqual([2, 0])
  await answer()
  expect(send).toHaveBeenCalledTimes(1)
})

test('questions wait until the application is in sight again, and then for each other', async () => {
  const asked = () => ask.mock.calls.map(([, message]) => message)
  await go('background')
  showAlert('Chưa gửi được', undefined, undefined, { isDismissible: true })
  showAlert('Đã hết giờ')
  showAlert('Gửi lại?')
  await settled()
  expect(asked()).toEqual([])
  await go('active')
  expect(asked()).toEqual(['Chưa gửi được'])
  ask.mock.lastCall?.[3]?.onDismiss?.()
  await settled()
  expect(asked()).toEqual(['Chưa gửi được', 'Đã hết giờ'])
  await answer()
  expect(asked()).toEqual(['Chưa gửi được', 'Đã hết giờ', 'Gửi lại?'])
})

test('the page behind a question stays as it was read, until it is answered or a touch says that it has gone', async () => {
  const reads = () => timesAsked(VelmoraHr.getLeavesDeatail)
  const comeBack = async () => {
    await go('background')
    jest.setSystemTime(Date.now() + 60_000)
    await go('active')
  }
  await openScreen('ApprovedLeaveDetail', { item: { id: 11 } }, { as: 'Bình' })
  const before = reads()
  showAlert('Duyệt phiếu này?')
  showAlert('Duyệt cả phiếu sau?')
  await settled()
  await comeBack()
  expect([ask.mock.calls.length, reads() - before]).toEqual([1, 0])
  await answer()
  await comeBack()
  expect([ask.mock.calls.length, reads() - before]).toEqual([2, 0])
  await tap(views().find(({ name }) => name === 'RCTText')!)
  await comeBack()
  expect(reads() - before).toBe(1)
})
