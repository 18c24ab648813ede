import { navigation, open } from '@/navigation/navigate'
import { settled } from '../application'
import { buttons, nameOf, renderer, send, touch, type View, views } from './display'
import { openScreen } from './phone'

/** The toolkit keeps the first that it finds. */
const take = jest.spyOn(renderer, 'setIsJSResponder') as unknown as jest.SpyInstance<void, [View]>

/** A finger goes down on it. Lifts it when called. */
function hold(view: View, pageX = 1) {
  const finger = { identifier: 0, target: view.tag, pageX, pageY: 1, timestamp: Date.now() }
  send(view, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] })
  return () => send(view, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] })
}

/** Presses the back arrow in front, and lets no more time pass than given. */
async function tapBack(pageX: number, pause: number) {
  hold(buttons().findLast(button => nameOf(button) === 'Quay lại')!, pageX)()
  for (const time of [0, pause]) {
    jest.advanceTimersByTime(time)
    do await nextTurn()
    while (isDrawing())
  }
}

test.each([
  ['a double tap closes one screen', 250, 5, 2],
  ['a later tap closes the next', 450, 5, 1],
  ['a quick tap on another spot counts', 100, 80, 1],
])('%s', async (_, pause, pageX, left) => {
  await openScreen('votedSetTime', undefined)
  open('votedParticipant')
  open('votedSetTime')
  await settled()
  await tapBack(1, pause)
  await tapBack(pageX, 0)
  await settled()
  expect(navigation.getRootState()?.routes).toHaveLength(left)
})

test('two taps that had to wait for a busy phone close one screen', async () => {
  await openScreen('votedSetTime', undefined)
  open('votedParticipant')
  open('votedSetTime')
  await settled()
  const back = buttons().findLast(button => nameOf(button) === 'Quay lại')!
  for (const view of [back, back]) touch(view)
  await settled()
  expect(navigation.getRootState()?.routes).toHaveLength(2)
})

test('of members taken out while the phone is busy none comes back, though "Xong" had to wait, too', async () => {
  const people = ['An', 'Bình', 'Chi'].map((fullName, zeniId) => ({ zeniId, fullName }))
  const hear = jest.fn()
  await openScreen('MemberListScreen', { received: { title: '', active_item: people }, getMemberList: hear })
  for (const name of ['Xoá An', 'Xoá Chi', 'Xong']) touch(buttons().find(view => nameOf(view) === name)!)
  await settled()
  expect(hear).toHaveBeenCalledWith([people[1]])
})

test('of two recipients taken out of a mail while the phone is busy none comes back', async () => {
  await openScreen('EditorMail', {
    listSend: ['An', 'Bình', 'Chi'].map((fullName, zeniId) => ({ zeniId: zeniId + 1, fullName })),
  })
  send(views().find(({ props }) => props.accessibilityLabel === 'Đến' && 'text' in props)!, 'topFocus')
  await settled()
  for (const name of ['Bỏ An', 'Bỏ Chi']) touch(buttons().find(view => nameOf(view) === name)!)
  await settled()
  expect(
    buttons()
      .map(nameOf)
      .filter(name => name.startsWith('Bỏ ')),
  ).toEqual(['Bỏ Bình'])
})

test('nor does the second one count when its finger is still down as the first is heard', async () => {
  await openScreen('MoreSetting', undefined)
  const [one, other] = ['Đổi mật khẩu', 'Đặt mã khóa'].map(name => buttons().find(view => nameOf(view) === name)!)
  touch(one!)
  const lift = hold(other!)
  await settled()
  lift()
  await settled()
  expect(navigation.getRootState()?.routes).toHaveLength(2)
})

test('a swipe that begins where a tap has just opened something scrolls', async () => {
  await openScreen('votedSetTime', undefined)
  open('votedParticipant')
  await settled()
  await tapBack(1, 0)
  take.mockClear()
  await tapBack(1, 0)
  // Within a view that has taken the touch nothing can.
  const takers = take.mock.calls.map(([view]) => view.tag)
  const list = views().find(({ name }) => name.includes('ScrollView'))!
  expect(views().some(view => takers.includes(view.tag) && views(view).includes(list))).toBe(false)
})
