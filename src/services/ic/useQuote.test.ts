import { pickQuote } from './useQuote'

const [greeting, saying] = [
  { id: '1', name: 'Chào' },
  { id: '2', name: 'Một<br>hai<BR>ba' },
]

test.each([
  ['none', [], 0.5, ''],
  ['one', [greeting], 0.9, ''],
  ['two', [greeting, saying], 0.01, 'Một\nhai\nba'],
  ['two, at the very edge', [greeting, saying], 0, ''],
])('of %s', (_, quotes, chance, expected) => {
  expect(pickQuote(quotes, chance)).toBe(expected)
})
