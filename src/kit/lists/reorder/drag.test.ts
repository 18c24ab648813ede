import { edgeSpeed, landingOf } from './drag'

// The third is twice as high.
const rows = [0, 50, 100, 200].map((top, index) => ({ index, top, bottom: top + (index === 2 ? 100 : 50) }))

test.each([
  [1, 50, 1],
  [1, 25, 1],
  [1, 24, 0],
  [1, 100, 1],
  [1, 101, 2],
  [0, 900, 3],
  [3, -900, 0],
])('row %i held at %i lands at %i', (from, top, to) => {
  expect(landingOf(from, { top, bottom: top + 50 }, rows)).toBe(to)
})

test.each([
  [0, -0.9],
  [172, 0],
  [628, 0],
  [664, 0.45],
  [900, 0.9],
])('a finger at %i scrolls by %d', (y, speed) => {
  expect(edgeSpeed(y, { top: 100, bottom: 700 })).toBeCloseTo(speed)
})
