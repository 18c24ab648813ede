import type { LocationOptions } from 'expo-location'
import * as notifications from 'expo-notifications'
import NotificationsEmitterModule from 'expo-notifications/build/NotificationsEmitterModule'
import { AppState, Linking, Platform } from 'react-native'
import { askExactPlace } from '@/core/device/place'
import { onNotificationTapped } from '@/core/device/push'
import { alerts } from '@/core/messages/alert'
import { keyStore, Storage } from '@/core/storage'
import { wrongPlaceText } from '@/features/attendance/checkIn/checkInRules'
import { draftKeeper } from '@/features/service_points/scoring/draft'
import { isLocked, unlock } from '@/navigation/locked'
import { forgetSignIn } from '@/navigation/signOut'
import { VelmoraIc } from '@/services/ic'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { saveCode } from '@/shell/lock/record'
import { switchCompany } from '@/shell/switchCompany'
import { store } from '@/store'
import { setMood } from '../../sandbox'
import { setCheckInRules } from '../../sandbox/hr/attendance/places'
import { settled } from '../application'
import { textOf, views } from './display'
import { go, openScreen, press } from './phone'

jest.mock('expo-location', () => ({
  Accuracy: { Balanced: 3, High: 4 },
  getForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  getCurrentPositionAsync: jest.fn(),
  reverseGeocodeAsync: async () => [],
}))
jest.mock('expo-location/next', () => ({ Location: { requestForegroundPermissions: jest.fn(async () => {}) } }))
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  getLastNotificationResponse: jest.fn(() => null),
  clearLastNotificationResponse() {},
  dismissAllNotificationsAsync: async () => {},
  getPermissionsAsync: jest.fn(async () => ({ granted: false })),
  requestPermissionsAsync: jest.fn(async () => ({ granted: false })),
  getExpoPushTokenAsync: jest.fn(),
  setBadgeCountAsync: jest.fn(async () => true),
}))

const onAndroid = Platform.OS === 'android' ? test : test.skip

onAndroid('where location is switched off, check-in asks only once to switch it on', async () => {
  const listeners = jest.spyOn(AppState, 'addEventListener')
  let questions = 0
  const { getCurrentPositionAsync } = jest.requireMock('expo-location')
  getCurrentPositionAsync.mockImplementation(async ({ mayShowUserSettingsDialog = true }) => {
    // The question lies over the application, which counts as left meanwhile.
    if (mayShowUserSettingsDialog && questions++ < 5) {
      for (const state of ['background', 'active'] as const) {
        for (const [event, tell] of listeners.mock.calls) if (event === 'change') tell(state)
      }
    }
    throw new Error('Location is off')
  })
  await openScreen('CheckInV2', undefined)
  expect(questions).toBe(1)
})

const atStore = { latitude: 10.7733, longitude: 106.7009 }
const isShown = (text: string) => views().some(view => textOf(view).includes(text))

test('a first position that lies too far from the store is followed at once by an exact one', async () => {
  const { getCurrentPositionAsync } = jest.requireMock('expo-location')
  let giveExact = () => {}
  getCurrentPositionAsync.mockImplementation(async ({ accuracy, timeInterval = 2000 }: LocationOptions) => {
    const isKnown = Platform.OS === 'android' && timeInterval > 0
    if (accuracy! < 4 || isKnown) return { coords: { ...atStore, latitude: 10.7753 } }
    await new Promise<void>(give => {
      giveExact = give
    })
    return { coords: atStore }
  })
  await openScreen('CheckInV2', undefined, { before: () => setCheckInRules({ isAway: true, isMustMatch: true }) })
  expect(isShown(wrongPlaceText)).toBe(true)
  giveExact()
  await settled()
  expect(isShown(wrongPlaceText)).toBe(false)
})

const onApple = Platform.OS === 'ios' ? test : test.skip

onApple('whoever allowed the position only once is asked again when they come back', async () => {
  const { getCurrentPositionAsync, getForegroundPermissionsAsync, requestForegroundPermissionsAsync } =
    jest.requireMock('expo-location')
  let granted = true
  getForegroundPermissionsAsync.mockImplementation(async () => {
    return { granted, status: granted ? 'granted' : 'undetermined', ios: { accuracy: 'full' } }
  })
  requestForegroundPermissionsAsync.mockImplementation(async () => {
    granted = true
    return { granted }
  })
  getCurrentPositionAsync.mockImplementation(async () => {
    if (!granted) throw new Error('Not authorized to use location services')
    return { coords: atStore }
  })
  await openScreen('CheckInV2', undefined)
  await go('background')
  granted = false
  await go('active')
  expect(isShown('Chưa xác định được vị trí của bạn')).toBe(false)
  expect(requestForegroundPermissionsAsync).toHaveBeenCalledTimes(1)
})

test.each([
  [{ android: { accuracy: 'fine' }, ios: { accuracy: 'full' } }, 0],
  [{ android: { accuracy: 'coarse' } }, 1],
  [{ ios: { accuracy: 'reduced' } }, 1],
])(
  'who allowed %j is asked for the exact place %i times, and hears what keeping the other means',
  async (details, times) => {
    const { getForegroundPermissionsAsync } = jest.requireMock('expo-location')
    const { requestForegroundPermissions } = jest.requireMock('expo-location/next').Location
    getForegroundPermissionsAsync.mockResolvedValue({ granted: true, ...details })
    requestForegroundPermissions.mockClear()
    const warn = jest.fn()
    const stop = alerts.add(warn)
    expect(await askExactPlace()).toBe(true)
    expect(requestForegroundPermissions).toHaveBeenCalledTimes(times)
    expect(warn).toHaveBeenCalledTimes(times)
    stop()
  },
)

test('notifications stay on the phone until somebody has looked at them, or leaves', async () => {
  const badges = jest.mocked(notifications.setBadgeCountAsync)
  await openScreen('TabStack', undefined, {
    before() {
      badges.mockClear()
      setMood('server error', 'ic/notification')
    },
  })
  await switchCompany(store.getState().app.companies.at(-1)!.id)
  await settled()
  expect(badges).not.toHaveBeenCalledWith(0)
  setMood('usual', 'ic/notification')
  await press('Thông báo')
  expect(badges).toHaveBeenLastCalledWith(0)
  badges.mockClear()
  await forgetSignIn()
  await settled()
  expect(badges.mock.calls).toEqual([[0]])
})

test('the number on the icon goes once somebody has looked at the notifications on another device', async () => {
  const badges = jest.mocked(notifications.setBadgeCountAsync)
  await openScreen('TabStack', undefined)
  expect(badges).toHaveBeenLastCalledWith(4)
  await VelmoraIc.updateCountNotiCenter()
  await go('background')
  await go('active')
  expect(badges).toHaveBeenLastCalledWith(0)
})

test('who allows notifications only later, in the settings, gets them from then on', async () => {
  const look = jest.mocked(notifications.getPermissionsAsync)
  const token = jest.mocked(notifications.getExpoPushTokenAsync).mockReturnValue(new Promise(() => {}))
  await openScreen('TabStack', undefined)
  const ask = jest.mocked(notifications.requestPermissionsAsync).mockClear()
  for (const granted of [false, true]) {
    expect(token).not.toHaveBeenCalled()
    look.mockResolvedValueOnce({ granted } as never)
    await go('background')
    await go('active')
  }
  expect(token).toHaveBeenCalledTimes(1)
  expect(ask).not.toHaveBeenCalled()
})

test('a tapped notification is handed over once, also when the system reports it to the next start again', async () => {
  const response = { notification: { request: { identifier: 'n1', content: { data: { id: 5 } } } } }
  jest.mocked(notifications.getLastNotificationResponse).mockReturnValue(response as never)
  const tapped = jest.fn()
  for (const _ of ['first start', 'second start']) {
    const stop = onNotificationTapped(tapped)
    await settled()
    stop()
  }
  expect(tapped.mock.calls).toEqual([[{ id: 5 }]])
})

test('the file of a tapped notification opens only after the lock that comes up meanwhile', async () => {
  await openScreen('TabStack', undefined)
  await saveCode('2580')
  await settled()
  const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue()
  await go('background')
  jest.setSystemTime(Date.now() + 20_000)
  const link = 'https://files.example/a?fileError=false&fileUrl=https://files.example/a.xlsx&fileName=a.xlsx'
  const content = { data: { module: 16, link } }
  // The phone tells of the tap before it shows the application.
  NotificationsEmitterModule.emit('onDidReceiveNotificationResponse', {
    notification: { request: { identifier: 'n2', content } },
  } as never)
  await settled()
  await go('active')
  expect(isLocked()).toBe(true)
  expect(openUrl).not.toHaveBeenCalled()
  unlock()
  await settled()
  expect(openUrl.mock.calls).toEqual([['https://files.example/a.xlsx']])
})

test('a mark whose photos have arrived while people look at another application is kept there', async () => {
  await openScreen('SupportInfo', undefined)
  AppState.currentState = 'background'
  const dataDetail = { id: 7002 } as CheckList
  draftKeeper(dataDetail).keep({ dataDetail, items: [], failedBefore: [], isEdit: false })
  // Timers stand still there.
  for (let turn = 0; turn < 20; turn++) await nextTurn()
  expect(await Storage.load(keyStore.localPoint)).toMatchObject({ dataDetail })
  AppState.currentState = 'active'
})
