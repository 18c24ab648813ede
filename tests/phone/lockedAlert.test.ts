import { Alert } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { lock, unlock } from '@/kit/locked'
import { saveCode } from '@/shell/lock/record'
import { store } from '@/store'
import { settled } from '../application'
import { openScreen } from './phone'

test('a question waits for the lock to open; one that was open before is asked again', async () => {
  const ask = jest.spyOn(Alert, 'alert').mockReturnValue()
  const send = jest.fn()
  const close = async () => {
    lock(store.getState().app.lockScreen!.passCode)
    await settled()
  }
  const open = async () => {
    unlock()
    await settled()
  }
  const answer = async () => {
    ask.mock.lastCall?.[2]?.[0]?.onPress?.()
    await settled()
  }
  await openScreen('SupportInfo', undefined)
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
