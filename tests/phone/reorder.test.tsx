import { AppRegistry, NativeModules, ScrollView } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Refresh } from '@/kit/lists/Refresh'
import { ReorderRows } from '@/kit/lists/ReorderList'
import { Text } from '@/kit/text/Text'
import { settled } from '../application'
import { buttons, measures, send, textOf, type View, views } from './display'

const rows = [{ id: 'A' }, { id: 'B' }, { id: 'C' }]
const height = 70

const shiftsOf = () =>
  views().flatMap(({ props }) => {
    const [{ translateY = undefined } = {}] = (props.transform ?? []) as { translateY?: number }[]
    return translateY ?? []
  })

/** While the page stands at its top, Android's pull to refresh takes every finger that goes down. */
const isPulled = () =>
  views().some(({ name, props }) => name === 'AndroidSwipeRefreshLayout' && props.enabled !== false)

test('a row that gave way to another one is looked for where it stands', async () => {
  // As a phone does, it tells where an animation has ended.
  NativeModules.NativeAnimatedModule.startAnimatingNode.mockImplementation(
    (_: number, __: number, { toValue }: { toValue: number }, tell: (end: object) => void) =>
      setTimeout(() => tell({ finished: true, value: toValue, offset: 0 }), 16),
  )
  jest.spyOn(measures, 'getBoundingClientRect').mockImplementation((view: View) => {
    const text = textOf(view)
    return text.length === 1 ? [0, textOf().indexOf(text) * height, 360, height] : [0, 0, 360, 640]
  })
  AppRegistry.registerComponent('Rows', () => () => (
    <ScrollView refreshControl={<Refresh refreshing={false} />}>
      <ReorderRows
        rows={rows}
        nameOf={({ id }) => id}
        onMove={() => {}}
        renderItem={({ id }, grip) => (
          <Pressable {...grip}>
            <Text text={id} />
          </Pressable>
        )}
      />
    </ScrollView>
  ))
  AppRegistry.runApplication('Rows', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const [held] = buttons()
  for (const [event, pageY] of [
    ['Start', 35],
    ['Move', 60],
    ['Move', 110],
    ['End', 110],
  ] as const) {
    const finger = { identifier: 0, target: held!.tag, pageX: 1, pageY, timestamp: Date.now() }
    send(held!, `topTouch${event === 'Move' && isPulled() ? 'Cancel' : event}`, {
      ...finger,
      touches: event === 'End' ? [] : [finger],
      changedTouches: [finger],
    })
    await settled()
  }
  expect([textOf(), shiftsOf()]).toEqual(['BAC', [0, 0, 0]])
  jest.restoreAllMocks()
})
