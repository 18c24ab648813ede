import { Linking } from 'react-native'
import { mails } from '../../sandbox/ic/mail/records'
import { settled } from '../application'
import { buttons, nameOf, send, textOf, type View } from './display'
import { openScreen, tap } from './phone'

async function hold(view: View) {
  const touch = { identifier: 0, target: view.tag, pageX: 1, pageY: 1, timestamp: Date.now() }
  send(view, 'topTouchStart', { ...touch, touches: [touch], changedTouches: [touch] })
  await settled()
  send(view, 'topTouchEnd', { ...touch, touches: [], changedTouches: [touch] })
  await settled()
}

test('lifting the finger after a long press keeps what it has chosen', async () => {
  await openScreen('CreateSignatureStack', undefined, { as: 'Bình' })
  const card = buttons().find(button => nameOf(button).startsWith('Biên bản bàn giao máy quét'))!
  await hold(card)
  expect(textOf()).toContain('Đã chọn 1')
})

test('a link that is held, to copy its text, does not open', async () => {
  const before = () => {
    mails.find(7002)!.messages[0]!.content = '<p>Gọi <a href="tel:0901234567">0901 234 567</a></p>'
  }
  await openScreen('DetailMail', { row: { id: 7002 }, isNameActive: 'inbox?' }, { before })
  const link = buttons().find(button => nameOf(button) === '0901 234 567')!
  const call = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  await hold(link)
  expect(call).not.toHaveBeenCalled()
  await tap(link)
  expect(call).toHaveBeenCalledWith('tel:0901234567')
})
