import { Camera } from 'expo-camera'
import ExpoVideo from 'expo-video/build/ExpoVideo'
import { AppRegistry, Platform } from 'react-native'
import { Provider } from 'react-redux'
import { askCamera } from '@/core/device/media/camera'
import { VideoPlayer } from '@/kit/media/VideoPlayer'
import { isLocked, lock, unlock } from '@/navigation/locked'
import LockOverlay from '@/shell/lock/LockOverlay'
import { saveCode } from '@/shell/lock/record'
import { actions, store } from '@/store'
import { settled } from '../application'
import { send, views } from './display'
import { go, press } from './phone'

let mockIsAway = false
jest.mock('expo-local-authentication', () => {
  let isAsking = false
  return {
    async authenticateAsync() {
      if (isAsking) return { success: false, error: 'app_cancel' }
      isAsking = mockIsAway
      // Android asks nobody there, and says nothing of it.
      return isAsking ? new Promise(() => {}) : { success: true }
    },
    async cancelAuthenticate() {
      isAsking = false
    },
  }
})

// An iPhone tells a question, and a film on the full screen, from an absence by itself.
const onAndroid = Platform.OS === 'android' ? describe : describe.skip

/** The application comes back after so many seconds, and after what happened at their end. */
async function beAway(seconds: number, atLast?: () => Promise<unknown>) {
  await go('background')
  const isCovered = views().some(({ name }) => name.includes('Modal'))
  jest.setSystemTime(Date.now() + seconds * 1000)
  await atLast?.()
  await go('active')
  const wasLocked = isLocked()
  unlock()
  return { isCovered, wasLocked }
}

onAndroid('the application lock', () => {
  let film: InstanceType<typeof ExpoVideo.VideoPlayer>
  beforeAll(async () => {
    const play = jest.spyOn(ExpoVideo.VideoPlayer.prototype, 'play')
    AppRegistry.registerComponent('film', () => () => (
      <Provider store={store}>
        <VideoPlayer uri="file:///a.mp4" />
        <LockOverlay />
      </Provider>
    ))
    AppRegistry.runApplication('film', { rootTag: 1, initialProps: {} } as never)
    await saveCode('2580')
    await settled()
    film = play.mock.contexts[0] as typeof film
  })

  test('waits for the answer to a question of the system, but not for ever', async () => {
    expect(await beAway(20)).toEqual({ isCovered: true, wasLocked: true })
    const answer = Promise.withResolvers<{ granted: boolean }>()
    jest.spyOn(Camera, 'getCameraPermissionsAsync').mockResolvedValue({ granted: false } as never)
    jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockReturnValue(answer.promise as never)
    const asked = askCamera()
    await settled()
    expect(await beAway(20)).toEqual({ isCovered: false, wasLocked: false })
    expect(await beAway(90)).toMatchObject({ wasLocked: true })
    expect(await beAway(1)).toMatchObject({ wasLocked: false })
    answer.resolve({ granted: true })
    expect(await asked).toBe(true)
    expect(await beAway(20)).toEqual({ isCovered: true, wasLocked: true })
  })

  test('is not put off by an answer that comes late, just before people are back', async () => {
    const answer = Promise.withResolvers<{ granted: boolean }>()
    jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockReturnValue(answer.promise as never)
    const asked = askCamera()
    await settled()
    const late = () => {
      answer.resolve({ granted: true })
      return asked
    }
    expect(await beAway(90, late)).toMatchObject({ wasLocked: true })
    expect(await beAway(20)).toEqual({ isCovered: true, wasLocked: true })
  })

  test('leaves people alone who watch a film on the full screen', async () => {
    const view = views().find(({ name }) => name.includes('Video'))!
    send(view, 'topFullscreenEnter')
    await settled()
    expect(await beAway(600)).toEqual({ isCovered: false, wasLocked: false })
    // As Android does when they leave the application from there.
    film.pause()
    await settled()
    expect(await beAway(20)).toEqual({ isCovered: true, wasLocked: true })
  })

  test('asks for the fingerprint of whoever looked elsewhere as it came up', async () => {
    const record = store.getState().app.lockScreen!
    store.dispatch(actions.getLockScreen({ ...record, isBiometric: true }))
    const comeUpUnseen = async () => {
      mockIsAway = true
      lock(record.passCode)
      await settled()
      mockIsAway = false
    }
    await go('background')
    await comeUpUnseen()
    await go('active')
    expect(isLocked()).toBe(false)
    // The application may hear only later that they have left.
    await comeUpUnseen()
    await press('Dùng khuôn mặt hoặc vân tay')
    expect(isLocked()).toBe(false)
  })
})

if (Platform.OS === 'ios') {
  test('nobody reads the page in the list of running applications', async () => {
    AppRegistry.registerComponent('lock', () => () => (
      <Provider store={store}>
        <LockOverlay />
      </Provider>
    ))
    AppRegistry.runApplication('lock', { rootTag: 1, initialProps: {} } as never)
    await saveCode('2580')
    await settled()
    const isCovered = () => views().some(({ name }) => name.includes('FullWindowOverlay'))
    await go('inactive')
    expect(isCovered()).toBe(true)
    await go('active')
    expect(isCovered()).toBe(false)
  })
}
