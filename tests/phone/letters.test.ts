import { Dimensions, Platform } from 'react-native'
import { type View, views } from './display'
import { fromSystem, openScreen, press } from './phone'

/** What Android 14 makes of sizes from 14 on where letters are 130 % as large: the larger, the less it adds. */
const steps = [14, 18.8, 18, 21.6, 20, 23.6, 24, 26.4, 30, 30, 100, 100]
function enlarged(size: number) {
  if (Platform.OS !== 'android' || size < 14) return size * 1.3
  const at = steps.findIndex((step, index) => index % 2 === 0 && step > size)
  const [from = 0, fromDrawn = 0, to = 0, toDrawn = 0] = steps.slice(at - 2)
  return fromDrawn + ((size - from) / (to - from)) * (toDrawn - fromDrawn)
}
const drawn = ({ allowFontScaling }: View['props'], size: unknown) =>
  allowFontScaling === false ? Number(size) : enlarged(Number(size))

function enlarge() {
  const window = { ...Dimensions.get('window'), fontScale: 1.3 }
  return fromSystem('didUpdateDimensions', { window, screen: window })
}

test('larger letters have larger lines, also on a page that is open already', async () => {
  await openScreen('SupportInfo', undefined)
  const sizes = () =>
    views()
      .filter(({ name }) => name === 'RCTText')
      .map(({ props }) => [drawn(props, props.fontSize), drawn(props, props.lineHeight)] as const)
  await enlarge()
  const all = sizes()
  expect(all.length).toBeGreaterThan(3)
  for (const [letters, line] of all) expect(line / letters).toBeGreaterThanOrEqual(1.49)
  expect(Math.max(...all.map(([letters]) => letters))).toBeGreaterThan(20)
})

test('the values of a wheel stay in their rows', async () => {
  await openScreen('SelectDateTimeScreen', undefined)
  await enlarge()
  await press('Giờ bắt đầu')
  const rows = views().filter(({ props }) => props.role === 'radio')
  expect(rows.length).toBeGreaterThan(50)
  for (const { props } of rows) expect(drawn(props, props.lineHeight)).toBeCloseTo(Number(props.height))
})
