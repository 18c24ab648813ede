import { Camera } from 'expo-camera'
import { Album, Asset, addListener, presentPermissionsPicker, requestPermissionsAsync } from 'expo-media-library'
import { getAssetsAsync } from 'expo-media-library/legacy'
import ExpoVideo from 'expo-video/build/ExpoVideo'
import { AppRegistry, AppState, Platform } from 'react-native'
import * as codes from '@/core/device/media/codes'
import { saveFile } from '@/core/device/media/files'
import { getAlbums } from '@/core/device/media/photoLibrary'
import { CacheImage } from '@/kit/media/CacheImage'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { PhotoPicker } from '@/kit/media/PhotoPicker'
import { Picture } from '@/kit/media/Picture'
import { VideoPlayer } from '@/kit/media/VideoPlayer'
import { said, settled } from '../application'
import { buttons, nameOf, send, textOf, views } from './display'
import { go, openScreen, press } from './phone'

// A phone whose owner shows the application only some photos.
jest.mock('expo-media-library', () => ({
  ...jest.requireActual('expo-media-library'),
  getPermissionsAsync: async () => ({ granted: true, accessPrivileges: 'limited' }),
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
  presentPermissionsPicker: jest.fn(async () => {}),
  addListener: jest.fn(() => ({ remove() {} })),
}))
jest.mock('expo-media-library/legacy', () => ({
  getAlbumsAsync: () => Promise.reject(new Error('No full access')),
  getAssetsAsync: jest.fn(async () => ({ assets: [], totalCount: 0, endCursor: '' })),
}))

test('a video stops to load and goes on; the person who stops it is heard', async () => {
  const play = jest.spyOn(ExpoVideo.VideoPlayer.prototype, 'play')
  const tell = jest.fn()
  AppRegistry.registerComponent('video', () => () => <VideoPlayer uri="file:///a.mp4" onPlayingChange={tell} />)
  AppRegistry.runApplication('video', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const player = play.mock.contexts[0] as InstanceType<typeof ExpoVideo.VideoPlayer>
  Object.assign(player, { status: 'loading' })
  player.pause()
  Object.assign(player, { status: 'readyToPlay' })
  player.play()
  expect(tell).not.toHaveBeenCalledWith(false)
  player.pause()
  expect(tell).toHaveBeenLastCalledWith(false)
})

test("a lesson's film that failed goes on where it was", async () => {
  const pause = jest.spyOn(ExpoVideo.VideoPlayer.prototype, 'pause')
  await openScreen('LessonScreen', { learning_turn_id: 'cashier-turn0', subject_id: 'cashier' })
  await press('Nội dung trước')
  const film = () => pause.mock.contexts.at(-1) as InstanceType<typeof ExpoVideo.VideoPlayer>
  const first = film()
  first.currentTime = 1500
  const tell = async (status: 'error' | 'readyToPlay') => {
    first.emit('statusChange', { status })
    // An iPhone is given a moment.
    for (const _ of [1, 2]) await settled()
  }
  const turn = (event: string) => send(views().find(({ name }) => name.includes('Video'))!, event)

  // The full screen's own button plays it again.
  turn('topFullscreenEnter')
  for (const status of ['error', 'readyToPlay'] as const) await tell(status)
  turn('topFullscreenExit')
  if (Platform.OS === 'ios') {
    await go('background')
    await tell('error')
    await Promise.all([go('active'), tell('readyToPlay')])
  }
  expect(textOf()).not.toContain('Chưa phát được bài học')

  await tell('error')
  await press('Thử lại')
  expect(film()).not.toBe(first)
  expect(film().currentTime).toBe(1500)
})

test('the camera opens for who comes back from the settings, and says when it can not start', async () => {
  jest.spyOn(Camera, 'requestCameraPermissionsAsync').mockResolvedValue({ granted: false } as never)
  const look = jest.spyOn(Camera, 'getCameraPermissionsAsync').mockResolvedValue({ granted: false } as never)
  await openScreen('QRScannerScreen', undefined)
  expect(textOf()).toContain('Không mở được máy ảnh')
  look.mockResolvedValue({ granted: true } as never)
  for (const state of ['background', 'active'] as const) {
    for (const [event, listen] of jest.mocked(AppState.addEventListener).mock.calls) {
      if (event === 'change') listen(state)
    }
  }
  await settled()
  expect(textOf()).not.toContain('Không mở được máy ảnh')
  send(views().find(({ name }) => name.includes('Camera'))!, 'topMountError', { message: 'No camera' })
  expect(said).toEqual(['Không mở được máy ảnh.'])
})

if (Platform.OS === 'ios') {
  test('a scanner reads a code from a picture of the photo library', async () => {
    const photo = { id: '1', uri: 'ph://1', filename: 'IMG_1.HEIC', mediaType: 'photo' }
    jest.mocked(getAssetsAsync).mockResolvedValue({ assets: [photo], totalCount: 1, endCursor: '1' } as never)
    const read = jest.spyOn(codes, 'codesInPicture').mockResolvedValue([])
    await openScreen('QRScannerScreen', undefined)
    await press('Chọn ảnh')
    await press('IMG_1.HEIC')
    expect(read).toHaveBeenCalledWith('file:///1.HEIC', ['qr'])
    expect(textOf()).not.toContain('Cuộn Camera')
  })

  test('who shows the application only some photos can save one, and opens the library without its albums', async () => {
    const refuse = () => Promise.reject(new Error('No full access'))
    Object.assign(Album, { get: refuse, create: refuse })
    Asset.create = jest.fn()
    expect(await saveFile('file:///a.jpg', {})).toEqual(['success', 'Lưu ảnh thành công.'])
    expect(await getAlbums()).toEqual([])
  })
}

test('who shows the application only some photos chooses others when they want to', async () => {
  AppRegistry.registerComponent('photos', () => () => <PhotoPicker onClose={() => {}} onChoose={() => {}} />)
  AppRegistry.runApplication('photos', { rootTag: 1, initialProps: {} } as never)
  await settled()
  expect([requestPermissionsAsync, presentPermissionsPicker].map(ask => jest.mocked(ask).mock.calls.length)).toEqual([
    0, 0,
  ])
  const photo = { id: '1', uri: 'file:///more.jpg', filename: 'more.jpg', mediaType: 'photo' }
  const isAside = () => views().some(({ props }) => props.opacity === 0 && props.pointerEvents === 'none')
  await press('Cho phép xem thêm ảnh')
  expect(presentPermissionsPicker).toHaveBeenCalled()
  if (Platform.OS === 'ios') {
    // The system's page is up, beneath the picker if that stayed.
    expect(isAside()).toBe(true)
    jest.mocked(getAssetsAsync).mockResolvedValue({ assets: [photo], totalCount: 1, endCursor: '1' } as never)
    for (const [tell] of jest.mocked(addListener).mock.calls) tell({ hasIncrementalChanges: false })
    await settled()
    expect(isAside()).toBe(false)
    expect(buttons().map(nameOf)).toContain('more.jpg')
  }
})

test('a photo that was taken elsewhere meanwhile stands in the open picker', async () => {
  AppRegistry.registerComponent('photos', () => () => <PhotoPicker onClose={() => {}} onChoose={() => {}} />)
  AppRegistry.runApplication('photos', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const photo = { id: '1', uri: 'file:///new.jpg', filename: 'new.jpg', mediaType: 'photo' }
  jest.mocked(getAssetsAsync).mockResolvedValueOnce({ assets: [photo], totalCount: 1, endCursor: '1' } as never)
  for (const state of ['background', 'active'] as const) await go(state)
  expect(buttons().map(nameOf)).toContain('new.jpg')
})

const uri = 'https://files.example/a.jpg'
test.each([
  ['photo', <Picture key="1" from={[uri]} />],
  ['kept picture', <CacheImage key="1" source={{ uri }} cacheKey="a" />],
  ['photo on the whole screen', <MediaViewer key="1" items={[{ uri }]} onClose={() => {}} />],
])('a %s that did not come where the signal was weak comes later, or when people are back', async (_, picture) => {
  AppRegistry.registerComponent('photo', () => () => picture)
  AppRegistry.runApplication('photo', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const photo = () => views().find(({ name }) => name.includes('Image'))
  const seen = new Set<number>()
  const fail = async () => {
    seen.add(photo()!.tag)
    send(photo()!, 'topError', { error: 'No connection' })
    await settled()
  }
  await fail()
  jest.advanceTimersByTime(5000)
  await settled()
  await fail()
  for (const state of ['background', 'active'] as const) await go(state)
  expect(seen.add(photo()!.tag).size).toBe(3)
})
