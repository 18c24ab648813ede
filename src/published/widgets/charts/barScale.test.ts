/*
 * Checks barScale at a height of 200, with zeros and without values.
 */
import { barScale } from './barScale'

// The 0 in the second row is not counted: 3 / 2 = 1.5 rounds to 2.
test.each([
  [[100, 50], [200, 100], 75],
  [[1, 2, 0], [100, 200, 0], 2],
  [[0, 0], [0, 0], 0],
  [[], [], 0],
])('columns of %j', (values, heights, average) => {
  expect(barScale(values, 200)).toMatchObject({ heights, average })
})
