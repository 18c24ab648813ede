import { settled } from '../application'
import { buttons, nameOf, send, textOf } from './display'
import { openScreen } from './phone'

test('lifting the finger after a long press keeps what it has chosen', async () => {
  await openScreen('CreateSignatureStack', undefined, { as: 'Bình' })
  const card = buttons().find(button => nameOf(button).startsWith('Biên bản bàn giao máy quét'))!
  const touch = { identifier: 0, target: card.tag, pageX: 1, pageY: 1, timestamp: Date.now() }
  send(card, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
  await settled()
  send(card, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
  await settled()
  expect(textOf()).toContain('Đã chọn 1')
})
