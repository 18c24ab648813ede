import { Activity, useState } from 'react'
import { AppRegistry, Platform, TextInput } from 'react-native'
import { samples as mail } from '@/features/mail/writing/samples'
import { samples as threads } from '@/features/news/comments/samples'
import { samples as tasks } from '@/features/tasks/form/samples'
import { Input } from '@/kit/fields/Input'
import { open } from '@/navigation/navigate'
import { VelmoraGraphQL } from '@/services/comment'
import { holdNext, settled } from '../application'
import { sent } from '../requests'
import { buttons, nameOf, renderer, send, touch, type View, views } from './display'
import { openScreen, press } from './phone'

/** The toolkit keeps the first that it finds. */
const command = jest.spyOn(renderer, 'dispatchCommand')

/** The keyboard of an iPhone corrects the last word as its field is left, and tells of both at once. */
function leaveWith(text: string, field: View) {
  send(field, 'topChange', { text, eventCount: 2 })
  send(field, 'topEndEditing', { text })
  send(field, 'topBlur')
}

const fieldOf = (name: string) => views().find(({ props }) => props.accessibilityLabel === name && 'text' in props)!

async function write(name: string, text: string) {
  send(fieldOf(name), 'topFocus')
  send(fieldOf(name), 'topChange', { text, eventCount: 1 })
  await settled()
  expect(fieldOf(name).props.text).toBe(text)
}

// Android corrects a word only as the next one begins.
const onlyIphone = Platform.OS === 'ios' ? test : test.skip
onlyIphone.each([
  ['CommentModal', threads.CommentModal!.params, 'Gửi bình luận'],
  ['TaskDetailScreen', tasks.TaskDetailScreen!.params, 'Gửi'],
] as const)('what was sent from %s does not come back', async (screen, params, button) => {
  await openScreen(screen, params as object)
  await write('Viết bình luận...', 'Cam onn')
  // Whatever has left the display by then tells nothing any more.
  const act = ({ tag }: View, what: string) => {
    const leave = () => views().some(view => view.tag === tag) && leaveWith('Cảm ơn', fieldOf('Viết bình luận...'))
    if (what === 'blur') setImmediate(leave)
  }
  command.mockImplementation(act as () => void)
  await press(button)
  await settled()
  expect(fieldOf('Viết bình luận...').props.text).toBe('')
  expect(TextInput.State.currentlyFocusedInput()).toBeNull()
  command.mockReset()
})

test.each([
  ['CommentModal', threads.CommentModal!.params, 'Gửi bình luận'],
  ['TaskDetailScreen', tasks.TaskDetailScreen!.params, 'Gửi'],
] as const)(
  'a comment from %s has the letters that waited with the tap on its button',
  async (screen, params, button) => {
    await openScreen(screen, params as object)
    await write('Viết bình luận...', 'Đủ hà')
    send(fieldOf('Viết bình luận...'), 'topChange', { text: 'Đủ hàng', eventCount: 2 })
    await press(button)
    expect(sent.filter(({ body }) => body.includes('Đủ hà')).map(({ body }) => body.includes('Đủ hàng'))).toEqual([
      true,
    ])
    expect(fieldOf('Viết bình luận...').props.text).toBe('')
  },
)

test('whoever writes on while a comment is sent keeps the keyboard and the new words, and not what was sent', async () => {
  await openScreen('TaskDetailScreen', tasks.TaskDetailScreen!.params!)
  await write('Viết bình luận...', 'Cam onn')
  const { tag } = fieldOf('Viết bình luận...')
  const arrive = holdNext(VelmoraGraphQL.addCommentNews)
  await press('Gửi')
  // A tap beside the field leaves it, if it is still the one in which the word was written.
  if (Platform.OS === 'ios' && fieldOf('Viết bình luận...').tag === tag)
    leaveWith('Cảm ơn', fieldOf('Viết bình luận...'))
  await settled()
  await write('Viết bình luận...', `${fieldOf('Viết bình luận...').props.text} và`)
  await arrive()
  expect(fieldOf('Viết bình luận...').props.text).toBe(' và')
  expect(TextInput.State.currentlyFocusedInput()).not.toBeNull()
})

test('a task keeps its corrected name', async () => {
  await openScreen('TaskDetailScreen', tasks.TaskDetailScreen!.params!)
  await write('Tên Công Việc', 'Kiểm khoo')
  leaveWith('Kiểm kho', fieldOf('Tên Công Việc'))
  await settled()
  expect(fieldOf('Tên Công Việc').props.text).toBe('Kiểm kho')
})

test.each([
  ['ReplyMail', 'Gửi'],
  ['ReplyMail', 'Quay lại'],
  ['CreateTicketInternal', 'Quay lại'],
] as const)(
  'the text of %s keeps its last word when the phone tells of it and of "%s" at once',
  async (screen, name) => {
    await openScreen('SupportInfo', undefined)
    open(screen, mail[screen]?.params as never)
    await settled()
    const write = (html: string) =>
      send(views().find(view => view.name === 'RNCWebView')!, 'topMessage', { data: JSON.stringify({ html }) })
    write('<p>Em sẽ</p>')
    await settled()
    write('<p>Em sẽ đến</p>')
    touch(buttons().findLast(view => nameOf(view) === name)!)
    await settled()
    const bodies = sent.map(({ body }) => body).filter(body => body.includes('Em sẽ'))
    expect(bodies).toEqual([expect.stringContaining('Em sẽ đến')])
  },
)

const save = jest.fn()
function Name({ mode }: { mode: 'visible' | 'hidden' }) {
  const [text, setText] = useState('')
  return (
    <Activity mode={mode}>
      <Input aria-label="Tên" value={text} onChangeText={setText} onSubmitEditing={() => save(text)} />
    </Activity>
  )
}

test('the return key saves the corrected text, and once, also when a sheet comes back from under the lock', async () => {
  const show = (mode: 'visible' | 'hidden') => {
    AppRegistry.runApplication('Name', { rootTag: 1, initialProps: { mode } } as never)
    return settled()
  }
  AppRegistry.registerComponent('Name', () => Name)
  await show('visible')
  await write('Tên', 'Kho hangg')
  send(fieldOf('Tên'), 'topSubmitEditing', { text: 'Kho hangg' })
  leaveWith('Kho hàng', fieldOf('Tên'))
  await settled()
  await show('hidden')
  await show('visible')
  expect(save.mock.calls).toEqual([['Kho hàng']])
})
