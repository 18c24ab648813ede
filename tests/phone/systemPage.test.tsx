import { File } from 'expo-file-system'
import { AppRegistry, Platform, TextInput } from 'react-native'
import { pickDocuments } from '@/core/device/media/documents'
import { saveIosFile } from '@/core/device/media/files'
import { useTurning } from '@/core/device/screen/display'
import { openSignOutPage } from '@/core/device/security/signInPage'
import { VideoPlayer } from '@/kit/media/VideoPlayer'
import { Sheet } from '@/kit/sheets/Sheet'
import { settled } from '../application'
import { send, views } from './display'
import { openScreen, press, tap } from './phone'

jest.mock('expo-document-picker', () => ({ getDocumentAsync() {} }))
jest.mock('expo-web-browser', () => ({ openAuthSessionAsync() {} }))

jest.mock('expo-screen-orientation', () => ({
  OrientationLock: { DEFAULT: 'any', PORTRAIT_UP: 'upright' },
  lockAsync: jest.fn(async () => {}),
}))

function Film({ turns }: { turns: boolean }) {
  useTurning(turns)
  return <VideoPlayer uri="file:///a.mp4" />
}

/** How many layers over the window can be seen or touched. */
const layers = () =>
  views()
    .filter(({ name }) => name === 'RNSFullWindowOverlay')
    .filter(({ children: [content] }) => content?.props.opacity !== 0 || content.props.pointerEvents !== 'none').length

const onIos = Platform.OS === 'ios' ? describe : describe.skip

onIos('a sheet steps aside', () => {
  test.each([
    ['the file picker', require('expo-document-picker'), 'getDocumentAsync', () => pickDocuments()],
    [
      'the sign-out page',
      require('expo-web-browser'),
      'openAuthSessionAsync',
      () => openSignOutPage('https://a.example'),
    ],
  ])('for %s, and comes back even when that fails', async (_, system, call, show) => {
    await openScreen('MoreSetting', undefined)
    await press('Đăng xuất')
    const page = Promise.withResolvers()
    jest.spyOn(system, call).mockReturnValueOnce(page.promise)
    const shown = show().catch(String)
    await settled()
    expect(layers()).toBe(0)
    page.reject(new Error('closed'))
    await shown
    await settled()
    expect(layers()).toBe(1)
  })

  test('for the share sheet, until it has gone, which the system does not always tell', async () => {
    await openScreen('MoreSetting', undefined)
    await press('Đăng xuất')
    const system = require('react-native').ActionSheetIOS
    const show = jest.spyOn(system, 'showShareActionSheetWithOptions').mockReturnValue(undefined)
    const saved = saveIosFile({ uri: 'file:///a.pdf' })
    await settled()
    const [, fail, answer] = show.mock.lastCall as ((...said: unknown[]) => void)[]
    fail!({ code: 'ENSCOCOAERRORDOMAIN3072' })
    await settled()
    expect(layers()).toBe(0)
    answer!(true, 'com.apple.DocumentManagerUICore.SaveToFiles')
    expect(await saved).toEqual(['success', 'Lưu file thành công.'])
    await settled()
    expect(layers()).toBe(1)

    const printed = saveIosFile({ uri: 'file:///a.pdf' })
    await jest.advanceTimersByTimeAsync(5000)
    expect(layers()).toBe(0)
    await tap(views().find(({ name }) => name === 'RCTText')!)
    expect(await printed).toBeUndefined()
    expect(layers()).toBe(1)
  })

  test("for a video's full screen, and keeps the video and what was typed", async () => {
    AppRegistry.registerComponent('video', () => () => (
      <Sheet isOpen onClose={() => {}}>
        <TextInput defaultValue="Đi khám" />
        <VideoPlayer uri="file:///a.mp4" />
      </Sheet>
    ))
    AppRegistry.runApplication('video', { rootTag: 1, initialProps: {} } as never)
    await settled()
    const kept = () => views().filter(({ name }) => /TextInput|Video/.test(name))
    const [field, video] = kept()
    send(video!, 'topFullscreenEnter')
    await settled()
    expect(layers()).toBe(0)
    expect(kept().map(({ tag }) => tag)).toEqual([field!.tag, video!.tag])
    send(video!, 'topFullscreenExit')
    await settled()
    expect(layers()).toBe(1)
  })

  test.each([
    [false, ['any', 'upright']],
    [true, ['any']],
  ])("a video's full screen turns with the phone, and a page that does so (%s) goes on", async (turns, locks) => {
    const { lockAsync } = require('expo-screen-orientation')
    lockAsync.mockClear()
    AppRegistry.registerComponent('film', () => Film)
    AppRegistry.runApplication('film', { rootTag: 1, initialProps: { turns } } as never)
    await settled()
    const video = views().find(({ name }) => name.includes('Video'))!
    for (const event of ['topFullscreenEnter', 'topFullscreenExit']) {
      send(video, event)
      await settled()
    }
    expect(lockAsync.mock.calls.flat()).toEqual(locks)
  })
})

test('a double tap opens the file picker once, and nothing fails', async () => {
  let isOpen = false
  jest.spyOn(require('expo-document-picker'), 'getDocumentAsync').mockImplementation(async () => {
    if (isOpen) throw new Error('Different document picking in progress')
    isOpen = true
    return { assets: null }
  })
  expect(await Promise.all([pickDocuments(), pickDocuments()])).toEqual([[], []])
})

if (Platform.OS === 'android') {
  test('a chosen file that has to be fetched covers the page until it is here, or until people go on without it', async () => {
    await openScreen('SupportInfo', undefined)
    const covers = () => views().filter(({ name }) => name.includes('Modal'))
    const asset = { uri: 'content://drive/1', name: 'a.pdf', size: 4 }
    jest.spyOn(require('expo-document-picker'), 'getDocumentAsync').mockResolvedValue({ assets: [asset] })
    const arrival = Promise.withResolvers<void>()
    jest.spyOn(File.prototype, 'copy').mockReturnValue(arrival.promise)
    const pick = async () => {
      const picked = pickDocuments()
      await settled()
      expect(covers()).toHaveLength(1)
      return { picked }
    }
    const { picked: given } = await pick()
    send(covers()[0]!, 'topRequestClose')
    expect(await given).toEqual([])
    await settled()
    expect(covers()).toHaveLength(0)

    const { picked } = await pick()
    arrival.resolve()
    expect(await picked).toMatchObject([{ name: 'a.pdf' }])
    await settled()
    expect(covers()).toHaveLength(0)
  })
}
