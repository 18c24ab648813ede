import { screen } from '@testing-library/dom'
import type { ReactElement } from 'react'
import { showAlert } from '@/core/messages/alert'
import { ToastShow, ToastShowLibrary } from '@/core/messages/toast'
import { Radio } from '@/published/kit/fields/Radio'
import { Badge } from '@/published/kit/labels/Badge'
import { draw, drawn, pass, user } from '../../tests/draw'
import { Button } from './buttons/Button'
import { Div } from './Div'
import { CheckBox } from './fields/CheckBox'
import { TextFields } from './fields/TextFields'
import { Toggles } from './fields/Toggles'
import { Chip } from './labels/Chip'
import { Tag } from './labels/Tag'
import AlertHost from './messages/AlertHost'
import ToastHost from './messages/ToastHost'
import { Sheet } from './sheets/Sheet'
import { NoData } from './states/NoData'
import { StateView } from './states/StateView'
import { Text } from './text/Text'

const letters = (count: number) => 'ă'.repeat(count)

test.each<[what: string, element: ReactElement, text: string]>([
  ['a text before its children', <Text text="A">B</Text>, 'A'],
  ['children for an empty text', <Text text="">B</Text>, 'B'],
  ['a translation before a text', <Text tx="common.cancel" text="A" />, 'Cancel'],
  ['a text for an unknown key', <Text tx="constructor" text="A" />, 'A'],
  ['999', <Badge type="count" text={999} />, '999'],
  ['1000', <Badge type="count" text="1000" />, '999+'],
  ['0', <Badge type="count" text={0} />, '0'],
  ['a word', <Badge type="count" text="abc" />, 'ABC'],
  ['18 letters of a chip', <Chip text={letters(18)} />, letters(18)],
  ['19 letters of a chip', <Chip text={letters(19)} count={3} />, `${letters(18)}... (3)`],
  ['no count of 0', <Chip text="A" count={0} />, 'A'],
  ['a tag in a colour that nobody knows', <Tag text="A" color={'constructor' as 'new'} />, 'A'],
  ['no half emoji', <Chip text={`${letters(17)}😀`} />, `${letters(17)}...`],
  ['19 letters of a tag', <Tag text={letters(19)} />, `${letters(18)}...`],
  ['a whole tag', <Tag text={letters(19)} splitText={false} />, letters(19)],
  ['a picture that nobody drew', <NoData icon="constructor" content="A" />, 'A'],
  ['a refusal', <StateView failure={{ message: 'x', status: 403 }} onRetry={() => {}} />, 'Bạn không có quyền'],
])('shows %s', async (_, element, text) => {
  await draw(element)
  expect(document.body).toHaveTextContent(new RegExp(`^${text.replace(/[+.()]/g, '\\$&')}`))
})

test('controls report the opposite of what they show, by finger and by key, unless disabled', async () => {
  const heard: unknown[] = []
  const hear = (name: string) => (active: boolean) => heard.push([name, active])
  await draw(
    <>
      <Radio aria-label="radio" active onChange={hear('radio')} />
      <CheckBox aria-label="box" onChange={hear('box')} />
      <Toggles aria-label="switch" active onChange={hear('switch')} />
      <Radio aria-label="off" disabled onChange={hear('off')} />
    </>,
  )
  await user.click(screen.getByRole('radio', { name: 'radio' }))
  screen.getByRole('checkbox').focus()
  await user.keyboard(' ')
  await user.click(screen.getByRole('switch', { checked: true }))
  await user.click(screen.getByRole('radio', { name: 'off' }))
  expect(heard).toEqual([
    ['radio', false],
    ['box', true],
    ['switch', false],
  ])
})

test('a button in a card is pressed alone, and a card is not pressed through a button at rest', async () => {
  const heard: string[] = []
  await draw(
    <Div onPress={() => heard.push('card')}>
      <Text>Phiếu</Text>
      <Button text="Duyệt" onPress={() => heard.push('approve')} />
      <Button text="Từ chối" disabled onPress={() => heard.push('reject')} />
      <Button text="Gửi" isLoading onPress={() => heard.push('send')} />
    </Div>,
  )
  for (const name of ['Phiếu', 'Duyệt', 'Từ chối', 'Gửi']) await user.click(screen.getByText(name))
  expect(heard).toEqual(['card', 'approve'])
})

test('a field that only shows its text offers no way to empty it', async () => {
  await draw(<TextFields placeholder="Tên nhãn" editable={false} value="Gấp" />)
  expect(screen.getByLabelText('Tên nhãn')).toHaveValue('Gấp')
  expect(screen.queryByLabelText('Xoá')).toBeNull()
})

test('a field reports once its text stands still, and at once when it closes', async () => {
  const heard: string[] = []
  const field = <TextFields placeholder="Tên nhãn" debounceTime={100} onChangeText={text => heard.push(text)} />
  await draw(field)
  await user.type(screen.getByLabelText('Tên nhãn'), 'Gấp')
  await pass(99)
  expect(heard).toEqual([])
  await pass(1)
  expect(heard).toEqual(['Gấp'])
  await user.type(screen.getByLabelText('Tên nhãn'), '!')
  await draw(<Text />)
  expect(heard).toEqual(['Gấp', 'Gấp!'])
})

test('toasts replace each other, end by themselves and stand over what is open', async () => {
  const undo = jest.fn()
  await draw(<ToastHost />)
  ToastShow('success', 'Đã lưu')
  await pass(1900)
  ToastShowLibrary({
    type: 'info',
    message: 'Đã xoá',
    isCountDown: true,
    buttonRightTitle: 'Hoàn tác',
    onPressButtonRight: undo,
  })
  await drawn()
  await pass(1000)
  expect(document.body).toHaveTextContent(/^1Đã xoáHoàn tác$/)
  await user.click(screen.getByText('Hoàn tác'))
  await drawn()
  expect(undo).toHaveBeenCalledTimes(1)
  expect(document.body).toHaveTextContent(/^$/)

  // As at the first start, when the terms are there before the place for toasts.
  await draw(
    <>
      <Sheet isOpen onClose={() => {}} title="Điều khoản" />
      <ToastHost />
    </>,
  )
  ToastShow('success', 'Đã lưu')
  await drawn()
  expect(screen.getByRole('dialog')).toContainElement(screen.getByText('Đã lưu'))
  await pass(2000)
  expect(screen.queryByText('Đã lưu')).toBeNull()

  // A long one stays until it has been read.
  ToastShow('error', letters(100))
  await pass(4900)
  expect(screen.getByText(letters(100))).toBeVisible()
  await pass(100)
  expect(screen.queryByText(letters(100))).toBeNull()
})

test('a toast that comes while people look at something else waits for them', async () => {
  const show = (state: DocumentVisibilityState) => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  await draw(<ToastHost />)
  show('hidden')
  ToastShow('error', 'Chưa tải lên được')
  await pass(60_000)
  show('visible')
  await pass(1900)
  expect(screen.getByText('Chưa tải lên được')).toBeVisible()
  await pass(100)
  expect(document.body).toHaveTextContent(/^$/)
})

test('alerts wait for each other; Escape declines', async () => {
  const remove = jest.fn()
  await draw(<AlertHost />)
  showAlert('Hết phiên')
  showAlert('Xoá phiếu?', [{ text: 'Hủy' }, { text: 'Xoá', isDestructive: true, onPress: remove }])
  await drawn()
  expect(screen.queryByText('Xoá phiếu?')).toBeNull()
  await user.keyboard('{Escape}')
  await drawn()
  expect(screen.queryByText('Hết phiên')).toBeNull()
  showAlert('Xoá phiếu?', [{ text: 'Hủy' }, { text: 'Xoá', isDestructive: true, onPress: remove }])
  await user.keyboard('{Escape}')
  await drawn()
  expect(remove).not.toHaveBeenCalled()
  await user.click(screen.getByText('Xoá'))
  await drawn()
  expect(remove).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Xoá phiếu?')).toBeNull()
})
