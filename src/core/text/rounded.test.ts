/*
 * Checks rounding, with a half just below and a missing value.
 */
import { rounded } from './rounded'

test.each([
  [200 / 3, 2, 66.67],
  [1.005, 2, 1.01],
  [66.66, 1, 66.7],
  [undefined, 2, 0],
])('%s with %s decimals at most is %s', (value, decimals, expected) => expect(rounded(value, decimals)).toBe(expected))
