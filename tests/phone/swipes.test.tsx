import type { ComponentType } from 'react'
import { AppRegistry, NativeModules, ScrollView, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Calendar } from '@/kit/dates/Calendar'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { usePageSwipe } from '@/kit/timeGrid/usePageSwipe'
import { settled } from '../application'
import { measures, nameOf, send, swipe, textOf, views } from './display'

function draw(Page: ComponentType) {
  AppRegistry.registerComponent('page', () => Page)
  AppRegistry.runApplication('page', { rootTag: 1, initialProps: {} } as never)
  return settled()
}

const words = (text: string) => views().find(view => view.name === 'RCTText' && nameOf(view) === text)!

/** Once it has scrolled under the finger, an iPhone's list lets nobody else have it. */
function scroll() {
  const list = views().find(({ name }) => name === 'RCTScrollView')!
  for (const y of [10, 0]) send(list, 'topScroll', { contentOffset: { x: 0, y } })
}

test('a page of a list that has scrolled is free again when the finger then goes sideways', async () => {
  await draw(() => {
    const { handlers, isHeld } = usePageSwipe({ page: 1, onTurn: () => {} })
    return (
      <View {...handlers}>
        <ScrollView>
          <Text text="Ca sáng" />
        </ScrollView>
        <Text text={isHeld ? 'held' : 'free'} />
      </View>
    )
  })
  const sideways: [number, number][] = [
    [200, 100],
    [150, 100],
  ]
  swipe(words('Ca sáng'), sideways, scroll)
  await settled()
  expect(textOf()).toContain('free')
})

test('a sheet whose list was pulled back to its top still follows its own height', async () => {
  await draw(() => (
    <Sheet isOpen onClose={() => {}} title="Đơn vị">
      <ScrollView>
        <Pressable>
          <Text text="Kho" />
        </Pressable>
      </ScrollView>
    </Sheet>
  ))
  const down: [number, number][] = [
    [1, 100],
    [1, 150],
  ]
  swipe(words('Kho'), down, scroll)
  await settled()
  const moves = jest.mocked(NativeModules.NativeAnimatedModule.startAnimatingNode)
  moves.mockClear()
  jest.spyOn(measures, 'getBoundingClientRect').mockReturnValue([0, 0, 360, 300])
  for (const view of views()) {
    if (view.props.onLayout) send(view, 'topLayout', { layout: { x: 0, y: 0, width: 360, height: 300 } })
  }
  await settled()
  expect(moves.mock.calls).toContainEqual(expect.arrayContaining([expect.objectContaining({ toValue: 300 })]))
  jest.restoreAllMocks()
})

test('a pull closes the sheet in front, not the one that has opened it', async () => {
  const closeFirst = jest.fn()
  const closeSecond = jest.fn()
  await draw(() => (
    <Sheet isOpen onClose={closeFirst} title="Bộ lọc">
      <Sheet isOpen onClose={closeSecond} title="Trạng thái" />
    </Sheet>
  ))
  swipe(words('Trạng thái'), [
    [1, 100],
    [1, 120],
    [1, 320],
  ])
  await settled()
  expect([closeFirst, closeSecond].map(({ mock }) => mock.calls.length)).toEqual([0, 1])
})

test('a swipe that begins on a closed day turns the month of a calendar in a sheet', async () => {
  await draw(() => (
    <Sheet isOpen onClose={() => {}} title="Ngày nghỉ" pull="top">
      <Calendar initialMonth="2031-03-05" maxDate="2031-03-05" />
    </Sheet>
  ))
  swipe(words('31'), [
    [100, 100],
    [150, 100],
    [200, 100],
  ])
  await settled()
  expect(textOf()).toContain('Tháng 2, 2031')
})

test('a sheet can be pulled by what stands above it', async () => {
  const close = jest.fn()
  await draw(() => <Sheet isOpen onClose={close} above={<Text text="Kéo xuống" />} />)
  swipe(words('Kéo xuống'), [
    [1, 100],
    [1, 120],
    [1, 320],
  ])
  await settled()
  expect(close).toHaveBeenCalled()
})
