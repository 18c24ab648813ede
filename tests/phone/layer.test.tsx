import { AppRegistry, FlatList } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { settled } from '../application'
import { views } from './display'
import { tap } from './phone'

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
