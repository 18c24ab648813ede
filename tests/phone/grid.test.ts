import { samples } from '@/features/bpm/tables/samples'
import { settled } from '../application'
import { buttons, measures, nameOf, send, textOf, views } from './display'
import { openScreen, tap } from './phone'

test('the number of a line can be pressed after its table has been scrolled sideways', async () => {
  await openScreen('TableEditorScreen', samples.TableEditorScreen!.params as never)
  // It keeps its place at the edge, but React's own tree takes it away with the page.
  jest.spyOn(measures, 'measure').mockImplementation((_, tell) => tell(0, 0, 48, 44, -300, 100))
  const number = buttons().find(button => nameOf(button) === 'Thao tác với dòng 1')!
  for (const [event, pageX] of [
    ['Start', 20],
    ['Move', 21],
    ['End', 21],
  ] as const) {
    const finger = { identifier: 0, target: number.tag, pageX, pageY: 120, timestamp: Date.now() }
    send(number, `topTouch${event}`, { ...finger, touches: event === 'End' ? [] : [finger], changedTouches: [finger] })
  }
  await settled()
  expect(textOf()).toContain('Xoá dòng này')
  jest.restoreAllMocks()
})

test('while writing, a tap on the words of a line opens it', async () => {
  await openScreen('GalleryFormControls', { flowId: 'purchase' }, { as: 'Hà' })
  const [line] = buttons().filter(button => nameOf(button) === 'Sửa dòng 1: Danh sách hàng')
  const row = views().find(({ children }) => children.some(({ tag }) => tag === line!.tag))
  await tap(views(row).findLast(({ name }) => name === 'RCTText')!)
  expect(textOf()).toContain('Dòng 1')
})
