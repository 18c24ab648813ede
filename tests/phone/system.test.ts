import { File, Paths } from 'expo-file-system'
import PushTokenManager from 'expo-notifications/build/PushTokenManager'
import { Platform } from 'react-native'
import { keyValueStore } from '@/core/device/keyValueStore'
import { alerts } from '@/core/messages/alert'
import { navigation, open } from '@/navigation/navigate'
import { forgetUser, signOut } from '@/navigation/signOut'
import { sendInForm } from '@/services/files/upload'
import { SetAuthInfo } from '@/services/identity/session'
import { boundActions } from '@/store'
import { setMood } from '../../sandbox'
import { settled } from '../application'
import { personNamed, recordOf } from '../people'
import { send, textOf, views } from './display'
import { fromSystem, openScreen, press } from './phone'

// An iPhone whose owner has refused Face ID to the application.
jest.mock('expo-local-authentication', () => ({
  AuthenticationType: { FACIAL_RECOGNITION: 2 },
  hasHardwareAsync: async () => false,
  isEnrolledAsync: async () => false,
  supportedAuthenticationTypesAsync: async () => [2],
}))

test('a photo arrives at the service whole', async () => {
  await openScreen('SupportInfo', undefined)
  const photo = new File(Paths.cache, 'a.jpg')
  await photo.write(new Uint8Array([255, 216, 0, 13, 10]))
  const stored = await sendInForm([{ uri: photo.uri, name: 'a.jpg', type: 'image/jpg' }])
  expect(stored).toMatchObject([{ name: 'a.jpg', size: 5 }])
})

test('the phone gives back whole what it keeps, however long', async () => {
  for (const text of ['ệ😀'.repeat(500_000), 'ngắn']) {
    await keyValueStore.set('long', text)
    expect((await keyValueStore.get('long')) === text).toBe(true)
  }
})

test('a sheet that opens while somebody types stands above the keyboard', async () => {
  await openScreen('MoreSetting', undefined)
  const keyboard = { endCoordinates: { height: 300 } }
  await fromSystem('keyboardWillShow', keyboard)
  await fromSystem('keyboardDidShow', keyboard)
  await press('Đăng xuất')
  expect(views().some(({ props }) => props.bottom === 300)).toBe(true)
  await fromSystem('keyboardWillHide', keyboard)
  await fromSystem('keyboardDidHide', keyboard)
})

if (Platform.OS === 'ios') {
  test('who has refused Face ID is led to the settings', async () => {
    const before = () => boundActions.getLockScreen({ passCode: 'x', isBiometric: false } as never)
    await openScreen('MoreSetting', undefined, { before })
    const warn = jest.fn()
    const stop = alerts.add(({ buttons }) => warn(buttons[1]?.text))
    await press('Xác thực khuôn mặt, vân tay')
    expect(warn.mock.calls).toEqual([['Mở cài đặt']])
    stop()
  })
}

if (Platform.OS === 'android') {
  test('the back button closes the screen in front, whatever a web page beneath could do', async () => {
    await openScreen('CardOfferService', undefined)
    const page = views().find(({ name }) => name === 'RNCWebView')!
    send(page, 'topLoadingFinish', { url: 'http://www.localhost/second', canGoBack: true })
    open('SupportInfo')
    await settled()
    await fromSystem('hardwareBackPress')
    expect(navigation.getCurrentRoute()?.name).toBe('CardOfferService')
  })

  test('the back button leads from an account that was not accepted to the sign-in of another', async () => {
    await openScreen('SupportInfo', undefined)
    await SetAuthInfo(recordOf(personNamed('Yến')))
    await forgetUser()
    await settled()
    const isIn = (text: string) => views().some(view => textOf(view).includes(text))
    expect(isIn('Úiii!')).toBe(true)
    await fromSystem('hardwareBackPress')
    expect(isIn('Úiii!')).toBe(false)
    expect(isIn('Đăng nhập')).toBe(true)
  })
}

test('signing out comes to its end, and notifications too where the service keeps the device', async () => {
  await openScreen('MoreSetting', undefined)
  await keyValueStore.set('DeviceUUId', 'phone')
  setMood('refused', 'ic/device')
  const stopped = jest.spyOn(PushTokenManager, 'unregisterForNotificationsAsync')
  const leaving = signOut().catch(String)
  await settled()
  expect(await leaving).toBe(true)
  expect(stopped).toHaveBeenCalled()
})
