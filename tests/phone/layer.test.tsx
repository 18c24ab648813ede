import { NavigationContext } from '@react-navigation/native'
import { AppRegistry, FlatList, Platform } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { isKeptOpen } from '@/core/device/screen/pageClosing'
import { Pressable } from '@/kit/buttons/Pressable'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { leaveQuestion } from '@/kit/sheets/holds'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { IsOverBar } from '@/kit/useInsets'
import { goBack, navigation, open, returnTo, startWith, visit } from '@/navigation/navigate'
import { sessionEnded } from '@/services/identity/session'
import { settled } from '../application'
import { allViews, renderer, send, textOf, touch, type View, views } from './display'
import { openScreen, press, tap } from './phone'

// The gallery's routes have no types.
const openUntyped = open as (name: string) => void

/** What a modal is told itself, even out of sight, opens its window on Android. */
const modals = () => allViews().filter(({ name }) => Platform.OS === 'android' && name.includes('Modal'))
const isShown = () => views().some(view => /Modal|FullWindow/.test(view.name) && view.children[0]?.props.opacity !== 0)

/** The view that took the last touch. Nothing around which it lies can scroll then. */
let touchTaker = 0
Object.assign(renderer, {
  setIsJSResponder(view: View, isTaker: boolean) {
    if (isTaker) touchTaker = view.tag
  },
})

test('a sheet that a row of a list opens scrolls by itself and keeps its taps', async () => {
  const pressRow = jest.fn()
  const row = () => (
    <Pressable onPress={pressRow}>
      <Sheet isOpen onClose={() => {}}>
        <FlatList data={[1]} renderItem={() => <Text text="Phép năm" />} />
      </Sheet>
    </Pressable>
  )
  AppRegistry.registerComponent('list', () => () => <FlatList data={[1]} renderItem={row} />)
  AppRegistry.runApplication('list', { rootTag: 1, initialProps: {} } as never)
  await settled()
  expect(views().filter(({ name }) => name === 'RCTScrollView')).toHaveLength(2)
  await tap(views().findLast(({ name }) => name === 'RCTText')!)
  expect(pressRow).not.toHaveBeenCalled()
})

test('what scrolls in a sheet does so wherever the finger goes down', async () => {
  AppRegistry.registerComponent('notice', () => () => (
    <Sheet isOpen onClose={() => {}} title="Nội quy">
      <FlatList data={[1]} renderItem={() => <Text text="Đi làm đúng giờ" />} />
    </Sheet>
  ))
  AppRegistry.runApplication('notice', { rootTag: 1, initialProps: {} } as never)
  await settled()
  touch(views().findLast(({ name }) => name === 'RCTText')!)
  // Its content lies in a window of its own, not in the view that stands for the sheet.
  const sheet = views().findLast(({ name }) => /Modal|FullWindow/.test(name))!
  const taker = allViews(sheet.children).find(({ tag }) => tag === touchTaker)
  expect(taker && views(taker).some(({ name }) => name === 'RCTScrollView')).toBeFalsy()
})

if (Platform.OS === 'android') {
  test('the buttons of a film hear taps in the viewer too', async () => {
    const films = [{ uri: 'file:///a.mp4', type: 'video' }]
    AppRegistry.registerComponent('films', () => () => <MediaViewer items={films} onClose={() => {}} />)
    AppRegistry.runApplication('films', { rootTag: 1, initialProps: {} } as never)
    await settled()
    const film = views().find(({ name }) => name.includes('Video'))!
    touch(film)
    expect(touchTaker).toBe(film.tag)
  })
}

test('a sheet that a page over a bar opens still ends above the bar of the phone', async () => {
  AppRegistry.registerComponent('tabs', () => () => (
    <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
      <IsOverBar value>
        <Sheet isOpen onClose={() => {}} title="Hiển thị" />
      </IsOverBar>
    </SafeAreaInsetsContext>
  ))
  AppRegistry.runApplication('tabs', { rootTag: 1, initialProps: {} } as never)
  await settled()
  expect(views().some(({ props }) => props.paddingBottom === 48)).toBe(true)
})

test('a sheet that opens late, under another screen, waits there', async () => {
  const behind = { isFocused: () => false, addListener: () => () => {} }
  AppRegistry.registerComponent('late', () => () => (
    <NavigationContext value={behind as never}>
      <Sheet isOpen onClose={() => {}} title="Phép năm" />
    </NavigationContext>
  ))
  AppRegistry.runApplication('late', { rootTag: 1, initialProps: {} } as never)
  await settled()
  expect(isShown()).toBe(false)
  expect(modals()).toEqual([])
})

test('a sheet makes room for a screen that something else opens, and is there again after it', async () => {
  await openScreen('MoreSetting', undefined)
  await press('Đăng xuất')
  const question = textOf(views().findLast(({ name }) => /Modal|FullWindow/.test(name)))
  expect(question).toContain('Đăng xuất')
  expect(isShown()).toBe(true)
  const told = modals().map(({ props }) => props)
  open('SupportInfo')
  await settled()
  expect(isShown()).toBe(false)
  expect(modals().map(({ props }) => props)).toEqual(told)
  goBack()
  await settled()
  expect(isShown()).toBe(true)
})

test('what was typed into a sheet survives the work on a screen over it, and a change of the time zone', async () => {
  const stack = () => navigation.getRootState()?.routes.map(({ name }) => name)
  await openScreen('SupportInfo', undefined)
  openUntyped('GallerySheets')
  await settled()
  await press('Từ chối phiếu')
  send(views().findLast(({ name }) => name.includes('TextInput'))!, 'topChange', { text: 'Trùng lịch', eventCount: 1 })
  await settled()
  open('AutoLockScreen')
  await settled()
  expect([isShown(), isKeptOpen()]).toEqual([false, true])
  returnTo('SupportInfo')
  await settled()
  expect(stack()).toEqual(['SupportInfo', 'GallerySheets'])
  open('AutoLockScreen')
  await settled()
  visit('SupportInfo')
  await settled()
  expect(stack()).toEqual(['SupportInfo', 'GallerySheets'])
  startWith('SupportInfo')
  await settled()
  expect([stack(), isKeptOpen()]).toEqual([['SupportInfo'], false])
})

if (Platform.OS === 'ios') {
  test('a screen takes the place of a sheet that is a route, unless people want to keep what they typed there', async () => {
    const routes = () => navigation.getRootState()?.routes.map(({ name }) => name)
    await openScreen('SupportInfo', undefined)
    open('AddButtonScreen')
    await settled()
    open('ModalScreenDocument', { typeModal: 0, parentId: 'main' })
    await settled()
    expect(routes()).toEqual(['SupportInfo', 'ModalScreenDocument'])
    send(views().find(({ name }) => name.includes('TextInput'))!, 'topChange', { text: 'Hợp đồng', eventCount: 1 })
    await settled()
    open('MoreSetting')
    await settled()
    expect(textOf()).toContain(leaveQuestion)
    await press('Thoát')
    expect(routes()).toEqual(['SupportInfo', 'MoreSetting'])
  })

  test('the way to sign in again stands over an open sheet, where the toolkit has no modal to open', async () => {
    await openScreen('MoreSetting', undefined)
    await press('Đăng xuất')
    sessionEnded.tell()
    await settled()
    const layers = views().filter(({ name }) => name === 'RNSFullWindowOverlay')
    expect(layers).toHaveLength(2)
    expect(textOf(layers[1])).toContain('Phiên đăng nhập đã hết')
  })
}
