import { NativeModules } from 'react-native'
import { mails } from '../../sandbox/ic/mail/records'
import { settled } from '../application'
import { send, textOf, views } from './display'
import { openScreen } from './phone'

const layoutMeasurement = { width: 360, height: 640 }
const contentSize = { width: 360, height: 20_000 }
function scrollTo(y: number) {
  const list = views().find(({ name }) => name.endsWith('ScrollView'))!
  send(list, 'topScroll', { contentOffset: { x: 0, y }, contentSize, layoutMeasurement })
}

/** What makes a message as high as it is. */
function shapeOf(title: string) {
  const message = views().find(view => view.props.role === 'article' && textOf(view).includes(title))
  return message && [textOf(message).length, views(message).map(({ props }) => props.aspectRatio)]
}

test('a message that is scrolled back to is as high at once as it was', async () => {
  const before = () => {
    const { messages } = mails.find(7002)!
    const content = (place: number) => `<p>Trang ${place}</p><img src="https://a.vn/b.png">${'<p>Kho</p>'.repeat(150)}`
    const [first] = messages.splice(0)
    for (let id = 1; id < 9; id++) messages.push({ ...first!, id, quotes: [], content: content(id) })
  }
  await openScreen('DetailMail', { row: { id: 7002 }, isNameActive: 'inbox?' }, { before })
  scrollTo(3000)
  await settled()
  const shape = shapeOf('Trang 2')
  expect(shape).toBeDefined()
  for (const top of [6000, 9000]) {
    scrollTo(top)
    await settled()
  }
  expect(shapeOf('Trang 2')).toBeUndefined()
  // A phone takes a while to say how large a picture is.
  jest.spyOn(NativeModules.ImageLoader!, 'getSize').mockReturnValue(new Promise(() => {}))
  scrollTo(3000)
  while (!shapeOf('Trang 2')) await jest.advanceTimersByTimeAsync(1)
  expect(shapeOf('Trang 2')).toEqual(shape)
})
