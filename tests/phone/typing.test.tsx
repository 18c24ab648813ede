import { type ReactNode, useState } from 'react'
import { AppRegistry, DeviceEventEmitter, Platform, ScrollView, TextInput } from 'react-native'
import { keepFieldInSight } from '@/core/device/screen/fieldInSight'
import { Pressable } from '@/kit/buttons/Pressable'
import { Editor } from '@/kit/editor/Editor'
import { Input } from '@/kit/fields/Input'
import { NumberInput } from '@/kit/fields/NumberInput'
import { Strip } from '@/kit/page/Strip'
import { Sheet, type SheetProps } from '@/kit/sheets/Sheet'
import { AnswerFields } from '@/record/page/AnswerFields'
import { noAnswer } from '@/record/page/answer'
import { settled } from '../application'
import { measures, nameOf, renderer, send, swipe, type View, views } from './display'
import { openScreen, press, tap } from './phone'

const close = jest.fn()
/** The toolkit keeps the first that it finds. */
const command = jest.spyOn(renderer, 'dispatchCommand')

/** A field and a row of choices; one of them asks for a note. */
function Form({ pull }: Pick<SheetProps, 'pull'>) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Input />
      <Strip>
        <Pressable aria-label="Thêm" onPress={() => setIsOpen(true)} />
      </Strip>
      <Sheet isOpen={isOpen} onClose={close} title="Ghi chú" pull={pull}>
        <Input multiline autoFocus />
      </Sheet>
    </>
  )
}

const fields = () => views().filter(({ name }) => name.includes('TextInput'))
const typedInto = () => TextInput.State.currentlyFocusedInput()

async function moveKeyboard(event: 'Show' | 'Hide') {
  const endCoordinates = { screenX: 0, screenY: 340, width: 360, height: event === 'Show' ? 300 : 0 }
  for (const time of ['Will', 'Did']) DeviceEventEmitter.emit(`keyboard${time}${event}`, { endCoordinates })
  await settled()
}

async function pullDown(view: View) {
  swipe(view, [
    [1, 100],
    [1, 120],
    [1, 320],
  ])
  await settled()
}

test('a page scrolls to its own field that the keyboard has covered, where the phone does not do it', async () => {
  jest.spyOn(measures, 'getScrollSize').mockReturnValue([360, 2000])
  // The page runs on under the keyboard, which begins at 340 points.
  jest
    .spyOn(measures, 'getBoundingClientRect')
    .mockImplementation(({ name }) => (name.includes('TextInput') ? [0, 500, 360, 48] : [0, 100, 360, 540]))
  const stop = keepFieldInSight()
  const steps = () => {
    const calls = command.mock.calls.splice(0) as unknown[][]
    return calls.flatMap(([, name, to]) => (name === 'scrollTo' ? [to] : []))
  }
  const typeInto = async (name: string, form: ReactNode) => {
    AppRegistry.registerComponent(name, () => () => <ScrollView>{form}</ScrollView>)
    AppRegistry.runApplication(name, { rootTag: 1, initialProps: {} } as never)
    await settled()
    send(fields()[0]!, 'topFocus')
    await moveKeyboard('Show')
    return steps()
  }
  expect(await typeInto('Page', <Input multiline />)).toEqual(Platform.OS === 'ios' ? [[0, 220, true]] : [])
  // The next line begins.
  send(fields()[0]!, 'topLayout', { layout: { height: 40 } })
  expect(steps()).toEqual(Platform.OS === 'ios' ? [[0, 20, false]] : [])
  const sheet = (
    <Sheet isOpen onClose={close}>
      <Input />
    </Sheet>
  )
  expect(await typeInto('Sheet', sheet)).toEqual([])
  stop?.()
  jest.restoreAllMocks()
})

test.each(['anywhere', 'top'] as const)(
  'a sheet takes the keyboard over, and closes by a pull %s, but not in its field',
  async pull => {
    close.mockClear()
    AppRegistry.registerComponent(pull, () => () => <Form pull={pull} />)
    AppRegistry.runApplication(pull, { rootTag: 1, initialProps: {} } as never)
    await settled()
    send(fields()[0]!, 'topFocus')
    await moveKeyboard('Show')
    const before = typedInto()
    expect(before).not.toBeNull()
    await tap(views().find(view => nameOf(view) === 'Thêm')!)
    expect(typedInto()).not.toBe(before)
    // An iPhone brings the keyboard with the field, and tells of it.
    expect(!!typedInto()).toBe(Platform.OS === 'android')

    await moveKeyboard('Hide')
    await pullDown(fields()[1]!)
    expect(close).not.toHaveBeenCalled()
    await pullDown(views().find(view => view.name === 'RCTText' && nameOf(view) === 'Ghi chú')!)
    expect(close).toHaveBeenCalled()
  },
)

test('the keyboard leaves its room to the month that a date opens within a form', async () => {
  await openScreen('GalleryFormControls', { flowId: 'purchase' }, { as: 'Hà' })
  send(fields()[0]!, 'topFocus')
  await press('Ngày cần hàng: DD/MM/YYYY')
  expect(views().some(view => nameOf(view) === 'Tháng sau')).toBe(true)
  expect(typedInto()).toBeNull()
})

test('a title that wraps is one line of text, whatever is typed or pasted', async () => {
  const write = jest.fn()
  AppRegistry.registerComponent('Title', () => () => <Input wraps onChangeText={write} />)
  AppRegistry.runApplication('Title', { rootTag: 1, initialProps: {} } as never)
  await settled()
  send(fields()[0]!, 'topChange', { text: 'Đổi ca\nngày lễ', eventCount: 1 })
  expect(write).toHaveBeenCalledWith('Đổi ca ngày lễ')
  // Otherwise the return key adds a line break to a field of several lines.
  expect(fields()[0]!.props).toMatchObject({ multiline: true, submitBehavior: 'blurAndSubmit' })
})

test('a long number is shown whole, also with its commas', async () => {
  AppRegistry.registerComponent('Number', () => () => (
    <NumberInput value="1234567890123456" onChangeNumber={() => {}} maxLength={19} />
  ))
  AppRegistry.runApplication('Number', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const { text, maxLength } = fields()[0]!.props
  // Android cuts whatever comes into the field, an iPhone only what is typed.
  const shown = String(text).slice(0, Platform.OS === 'android' ? Number(maxLength) : undefined)
  expect(shown).toBe('1,234,567,890,123,456')
})

if (Platform.OS === 'android') {
  test('an answer is marked as somebody begins to write, and not again when it grows', async () => {
    const answer = <AnswerFields selectTextOnFocus label="Nội dung" value={noAnswer} onChange={() => {}} />
    AppRegistry.registerComponent('Answer', () => () => answer)
    AppRegistry.runApplication('Answer', { rootTag: 1, initialProps: {} } as never)
    await settled()
    // Whoever writes in a field that still has this has everything marked by the next change of its height.
    const isMarked = () => fields()[0]!.props.selectTextOnFocus
    expect(isMarked()).toBe(true)
    send(fields()[0]!, 'topFocus')
    await settled()
    expect(isMarked()).toBe(false)
  })

  test('a reply has the keyboard and its toolbar at once', async () => {
    // The system brings the keyboard for a field, and for a web page only after a touch.
    const act = ({ name }: View, what: string) => {
      if (what === 'focus' && name.includes('TextInput')) moveKeyboard('Show')
    }
    command.mockImplementation(act as () => void)
    AppRegistry.registerComponent('reply', () => () => <Editor autoFocus="start" onChangeText={() => {}} />)
    AppRegistry.runApplication('reply', { rootTag: 1, initialProps: {} } as never)
    await settled()
    const page = views().find(({ name }) => name === 'RNCWebView')!
    for (const news of [{ height: 200 }, { isFocused: true }]) send(page, 'topMessage', { data: JSON.stringify(news) })
    await settled()
    const bar = views().find(({ children }) => children.some(({ props }) => props.role === 'toolbar'))
    expect(bar?.props).toMatchObject({ bottom: 300 })
  })
}
