import { type RestRules, sheetRest } from './sheetRest'

const pullable = { draggable: true }

test.each<
  [what: string, windowHeight: number, top: number, moved: number, rules: Partial<RestRules>, expected: unknown]
>([
  ['a fifth from the top', 700, 140, -200, pullable, 'fullHeight'],
  ['just under a quarter', 700, 175, -200, pullable, 350],
  ['in the middle', 700, 350, 10, pullable, 350],
  ['just under the middle', 700, 351, 10, pullable, 700 / 1.2],
  ['there, when it comes from below', 700, 351, 10, { ...pullable, bottomUp: true }, 'close'],
  ['at three quarters', 700, 525, 10, pullable, 350],
  ['200 under the middle', 700, 550, 10, pullable, 350],
  ['a little lower', 700, 551, 10, pullable, 'close'],
  ['there in a high window', 900, 660, 10, pullable, 750],
  ['a little down, where that closes', 700, 100, 1, { ...pullable, closeOnDragDown: true }, 'close'],
  ['a little up, where down closes', 700, 340, -1, { ...pullable, closeOnDragDown: true }, 350],
  ['at a third by habit', 900, 400, 10, { ...pullable, stack: 3 }, 300],
  ['fixed, pulled up', 700, 300, -50, { topOffSet: 200, topFixed: 300 }, 300],
  ['fixed, below its line', 700, 301, 1, { topOffSet: 300, topFixed: 300 }, 'close'],
  ['fixed, without a line', 700, 500, 200, { topFixed: 300 }, 300],
  ['fixed, opened nowhere', 700, 500, 200, {}, 350],
])('a sheet left %s', (_, windowHeight, top, moved, rules, expected) => {
  expect(sheetRest(top, moved, { windowHeight, stack: 2, ...rules })).toBe(expected)
})
