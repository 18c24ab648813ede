/*
 * Checks how a list of choices is split for showing it inline, and what a budget search returns.
 * Options are single letters or digits, so a whole list can be compared as one short string.
 */
import { budgetOptions, inlineList, searchBudgets } from './options/choices'

const options = (letters: string) => [...letters].map(value => ({ text: value, value }))
const letters = (list: { value: unknown }[]) => list.map(({ value }) => value).join('')

// After the way come the expected letters above, those below, and whether the list is long. In the
// seventh row g lies beyond the four letters shown, so it is put above; in the sixth b is among
// them and stays in place.
test.each([
  ['abcde', 'b', true, 'apart', 'b', 'acde', false],
  ['abcdefg', 'abcdg', true, 'apart', 'abcdg', '', true],
  ['abcde', 'b', true, 'inPlace', '', 'abcde', false],
  ['abcdef', '', true, 'inPlace', '', 'abcde', true],
  ['abcdefghi', 'abcdefgh', true, 'inPlace', 'abcdef', '', true],
  ['abcdefg', 'b', false, 'inPlace', '', 'abcd', true],
  ['abcdefg', 'g', false, 'inPlace', 'g', 'abcd', true],
  ['ab', 'x', false, 'apart', 'x', 'ab', false],
] as const)('check list of %s with %s chosen (several: %s, %s)', (all, chosen, several, way, ...expected) => {
  const { above, below, isLong } = inlineList(options(all), options(chosen), several, way)
  expect([letters(above), letters(below), isLong]).toEqual(expected)
})

test('a budget search keeps the accounts of what it finds', () => {
  const row = (subAccountId: number, subAccountName: string, accountId?: number) => ({
    subAccountId,
    subAccountName,
    subAccountCode: '',
    accountId,
  })
  const all = budgetOptions([row(4, 'Vé xe', 3), row(1, 'Điện'), row(2, 'Điện kho', 1), row(3, 'Điện và xe')])
  expect(letters(all)).toBe('1234')
  // Account 3 is expected to be left out although its own name has the word, as its sub-account 4
  // doesn't.
  expect(letters(searchBudgets(all, 'dien'))).toBe('12')
})
