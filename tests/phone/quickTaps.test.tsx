import { type ReactNode, useState } from 'react'
import { AppRegistry } from 'react-native'
import { samples } from '@/features/risk/explaining/samples'
import { Button } from '@/kit/buttons/Button'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { VelmoraTask } from '@/services/tasks'
import { CodePad } from '@/shell/lock/CodePad'
import { settled } from '../application'
import { timesAsked } from '../requests'
import { buttons, nameOf, touch } from './display'
import { openScreen } from './phone'

/** While the application is busy the taps wait, and it hears of all of them before it draws again. */
async function tapAtOnce(...names: string[]) {
  for (const view of names.map(name => buttons().find(view => nameOf(view) === name)!)) touch(view)
  await settled()
}

function draw(page: () => ReactNode) {
  AppRegistry.registerComponent('page', () => page)
  AppRegistry.runApplication('page', { rootTag: 1, initialProps: {} } as never)
  return settled()
}

test('what closes a sheet happens once', async () => {
  const remove = jest.fn()
  await draw(() => <OptionSheet isOpen onClose={() => {}} options={[{ title: 'Xoá dòng', onPress: remove }]} />)
  await tapAtOnce('Xoá dòng', 'Xoá dòng')
  expect(remove).toHaveBeenCalledTimes(1)
  await draw(() => <ConfirmSheet isOpen onClose={() => {}} title="Xoá?" confirmText="Xoá" onConfirm={remove} />)
  await tapAtOnce('Xoá', 'Xoá')
  expect(remove).toHaveBeenCalledTimes(2)
})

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
    [
      ['An', 'Hà'],
      ['Vy', 'Hà', 'Chọn 2 mục'],
    ],
    ['An', 'Vy'],
  ],
  [
    'marks',
    hear => (
      <ChoiceSheet
        isOpen
        title="Người"
        items={['An', 'Vy'].map(name => ({ id: name, name }))}
        confirmText="Giao việc"
        onChoose={({ id }) => hear(id)}
        onClose={() => {}}
      />
    ),
    [['An'], ['Vy', 'Giao việc']],
    'Vy',
  ],
  [
    'removals',
    hear => <MediaStrip items={['a', 'b', 'c'].map(name => ({ name, url: `https://x.vn/${name}` }))} onChange={hear} />,
    [['Xóa a', 'Xóa b']],
    [{ name: 'c', url: 'https://x.vn/c' }],
  ],
  ['digits', hear => <CodePad onEntry={async code => hear(code)} onType={() => {}} />, [['1', '2', '3', '4']], '1234'],
])('no %s get lost when the phone falls behind', async (_, page, taps, expected) => {
  const hear = jest.fn()
  await draw(() => page(hear))
  for (const names of taps) await tapAtOnce(...names)
  expect(hear).toHaveBeenCalledWith(expected)
})

const hear = jest.fn()
let rename: (text: string) => void
function Follow() {
  const [text, setText] = useState('Theo dõi 1 phiếu')
  rename = setText
  return (
    <SheetFooter>
      <Button text={text} onPress={() => hear(text)} />
    </SheetFooter>
  )
}

test('a button does what people have read on it, also when an answer has just made another one of it', async () => {
  await draw(() => <Follow />)
  rename('Theo dõi 2 phiếu')
  await tapAtOnce('Theo dõi 1 phiếu')
  rename('Bỏ theo dõi')
  await tapAtOnce('Theo dõi 2 phiếu')
  // A number follows what was chosen last.
  expect(hear.mock.calls).toEqual([['Theo dõi 2 phiếu'], ['Theo dõi 2 phiếu']])
})

test('nobody admits a fault who has just taken that back', async () => {
  /** Whatever is sent begins with that question. */
  const hasBegun = () => timesAsked(VelmoraTask.get_rm_ticket_detail) > 0
  await openScreen('RMFormExplain', samples.RMFormExplain!.params!, { as: 'Bình' })
  await tapAtOnce('Đồng ý lỗi')
  await tapAtOnce('Không đồng ý lỗi', 'Cập nhật')
  expect(hasBegun()).toBe(false)
  await tapAtOnce('Đồng ý lỗi')
  await tapAtOnce('Cập nhật')
  expect(hasBegun()).toBe(true)
})
