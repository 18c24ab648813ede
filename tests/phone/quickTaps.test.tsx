import type { ReactNode } from 'react'
import { AppRegistry } from 'react-native'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { CodePad } from '@/shell/lock/CodePad'
import { settled } from '../application'
import { buttons, nameOf, touch } from './display'

/** While the application is busy the taps wait, and it hears of all of them before it draws again. */
async function tapAtOnce(...names: string[]) {
  for (const view of names.map(name => buttons().find(view => nameOf(view) === name)!)) touch(view)
  await settled()
}

test.each<[string, (hear: (heard: unknown) => void) => ReactNode, string[][], unknown]>([
  [
    'ticks',
    hear => (
      <ChoiceSheet
        isOpen
        isMultiple
        title="Người"
        items={['An', 'Hà', 'Vy'].map(name => ({ id: name, name }))}
        chosen={[]}
        onChoose={people => hear(people.map(({ id }) => id))}
        onClose={() => {}}
      />
    ),
    [['An', 'Hà', 'Vy', 'Hà'], ['Chọn 2 mục']],
    ['An', 'Vy'],
  ],
  ['digits', hear => <CodePad onEntry={async code => hear(code)} onType={() => {}} />, [['1', '2', '3', '4']], '1234'],
])('no %s get lost when the phone falls behind', async (_, page, taps, expected) => {
  const hear = jest.fn()
  AppRegistry.registerComponent('page', () => () => page(hear))
  AppRegistry.runApplication('page', { rootTag: 1, initialProps: {} } as never)
  await settled()
  for (const names of taps) await tapAtOnce(...names)
  expect(hear).toHaveBeenCalledWith(expected)
})
