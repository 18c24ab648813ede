import { NativeModules } from 'react-native'
import { analytics } from '@/core/device/analytics'

const told: unknown[][] = []
const mockTell = (what: string) => async (_service: unknown, value: unknown) => {
  told.push([what, value])
}
jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: () => ({}),
  setAnalyticsCollectionEnabled: mockTell('collects'),
  setUserProperties: mockTell('user'),
  logEvent: mockTell('event'),
}))

test('only a build that has the analytics library reports a sign-in', async () => {
  const user = { org_id: '5', org_name: 'An Phú', zeni_id: '101' }
  const signIn = () => analytics.start(user).then(() => analytics.log('login_android'))
  await signIn()
  expect(told).toEqual([])
  NativeModules.NativeRNFBTurboAnalytics = {}
  await signIn()
  expect(told).toEqual([
    ['collects', true],
    ['user', user],
    ['event', 'login_android'],
  ])
})
