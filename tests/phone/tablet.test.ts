import { Dimensions } from 'react-native'
import { views } from './display'

const tablet = { width: 800, height: 1280, scale: 2, fontScale: 1 }
Dimensions.set({ window: tablet, screen: tablet })
// Sizes are read once, when the application is loaded.
const { openScreen }: typeof import('./phone') = require('./phone')

test('a tablet shows the application as wide as a phone', async () => {
  await openScreen('SupportInfo', undefined)
  const [column] = views().filter(({ props }) => props.maxWidth)
  expect(column?.props).toMatchObject({ width: '100%', maxWidth: 430, marginHorizontal: 'auto' })
})
