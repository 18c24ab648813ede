import { Alert } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { lock, unlock } from '@/navigation/locked'
import { saveCode } from '@/shell/lock/record'
import { store } from '@/store'
import { settled } from '../application'
import { go, openScreen } from './phone'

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
