import { navigation, open } from '@/navigation/navigate'
import { settled } from '../application'
import { buttons, nameOf, send } from './display'
import { openScreen } from './phone'

/** Presses the back arrow in front, and lets no more time pass than given. */
async function tapBack(pageX: number, pause: number) {
  const view = buttons().findLast(button => nameOf(button) === 'Quay lại')!
  const touch = { identifier: 0, target: view.tag, pageX, pageY: 1, timestamp: Date.now() }
  send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
  send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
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
