import { NavigationContext } from '@react-navigation/native'
import { AppRegistry, FlatList, Platform } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { goBack, open } from '@/navigation/navigate'
import { settled } from '../application'
import { allViews, textOf, views } from './display'
import { openScreen, press, tap } from './phone'

/** What a modal is told itself, even out of sight, opens its window on Android. */
const modals = () => allViews().filter(({ name }) => Platform.OS === 'android' && name.includes('Modal'))
const isShown = () => views().some(view => /Modal|FullWindow/.test(view.name) && view.children[0]?.props.opacity !== 0)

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
