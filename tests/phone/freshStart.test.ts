import { getCalendars } from 'expo-localization'
import { DeviceEventEmitter, Dimensions, type ScaledSize } from 'react-native'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { setMood } from '../../sandbox'
import { go, openScreen } from './phone'

jest.mock('expo-localization', () => ({
  ...jest.requireActual('expo-localization'),
  getCalendars: jest.fn(() => [{ timeZone: 'Asia/Ho_Chi_Minh' }]),
}))

const restart = jest.fn()
const start = Dimensions.get('screen')
const { width, height, scale } = start

type News = { timeZone?: string; screen?: ScaledSize; window?: ScaledSize }

/** How often the application started anew after people were away, and the phone had this to tell. */
async function comeBack({ timeZone = 'Asia/Ho_Chi_Minh', screen = start, window = screen }: News) {
  restart.mockClear()
  await go('background')
  jest.mocked(getCalendars).mockReturnValue([{ timeZone }] as never)
  // Android first lays out the page.
  setTimeout(() => DeviceEventEmitter.emit('didUpdateDimensions', { screen, window }), 500)
  await go('active')
  return restart.mock.calls.length
}

beforeAll(async () => {
  globalThis.expo.reloadAppAsync = restart
  await openScreen('SupportInfo', undefined)
})

test.each([
  ['nothing new', {}, 0],
  ['another time zone', { timeZone: 'Asia/Singapore' }, 1],
  ['another with the same time', { timeZone: 'Asia/Phnom_Penh' }, 0],
  ['a larger display size', { screen: { ...start, width: width * 0.9, height: height * 0.9, scale: scale / 0.9 } }, 1],
  ['a folded phone', { screen: { ...start, width: width / 2 } }, 1],
  ['a turned phone', { screen: { ...start, width: height, height: width } }, 0],
  ['half of the screen', { window: { ...start, height: height / 2 } }, 0],
])('after %s, people come back to the application: fresh starts', async (_, news, times) => {
  expect(await comeBack(news)).toBe(times)
})

test('nobody loses what they have begun, or the page they see with a bad connection or none', async () => {
  const abroad = { timeZone: 'Asia/Singapore' }
  const done = askBeforeClosing()
  expect(await comeBack(abroad)).toBe(0)
  done()
  for (const mood of ['connection lost', 'slow'] as const) {
    setMood(mood)
    expect(await comeBack(abroad)).toBe(0)
  }
  setMood('usual')
  expect(await comeBack(abroad)).toBe(1)
})
