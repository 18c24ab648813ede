import { AppRegistry } from 'react-native'
import { SignaturePad } from '@/kit/fields/SignaturePad'
import { settled } from '../application'
import { send, views } from './display'

jest.mock('react-native-svg', () => {
  const { createElement } = require('react')
  const { View } = require('react-native')
  const Path = ({ d }: { d: string }) => createElement(View, { accessibilityLabel: d })
  return { __esModule: true, default: View, Rect: View, Path }
})

test('a stroke follows the finger also beyond the pad', async () => {
  AppRegistry.registerComponent('pad', () => () => <SignaturePad ref={null} side={300} />)
  AppRegistry.runApplication('pad', { rootTag: 1, initialProps: {} } as never)
  await settled()
  const pad = views().find(({ props }) => props.accessibilityLabel === 'Ô ký tên')!
  // The last place is told within the view that lies beside the pad.
  const steps = [
    ['Start', 30, 10],
    ['Move', 330, 5],
    ['End', 330, 5],
  ] as const
  for (const [event, pageX, locationX] of steps) {
    const finger = { identifier: 0, target: pad.tag, pageX, pageY: 50, locationX, locationY: 20, timestamp: Date.now() }
    send(pad, `topTouch${event}`, { ...finger, touches: event === 'End' ? [] : [finger], changedTouches: [finger] })
    await settled()
  }
  expect(views().map(({ props }) => props.accessibilityLabel)).toContain('M10 20h0L310 20')
})
