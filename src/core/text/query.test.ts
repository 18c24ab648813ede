/*
 * Checks how fields become query text and how that text is joined to an address.
 */
import { joinQuery, SerializeParam, SerializeParamCustom } from './query'

// Compare the last row: `from_end` keeps its colon, while the same time under `at` becomes
// "08%3A00". Its `status` 0 goes, though the first row keeps one.
test.each([
  [SerializeParam, { page: 1, status: 0, all: false, query: '', ids: [], to: null }, '?page=1&status=0&all=false'],
  [SerializeParam, { ids: [1, 2], query: 'Tổ 1&2' }, '?ids=1%2C2&query=T%E1%BB%95%201%262'],
  [SerializeParam, { query: undefined }, ''],
  [
    SerializeParamCustom,
    { page: 1, status: 0, query: '', from_end: '2031-01-01T08:00', at: '08:00' },
    '?page=1&from_end=2031-01-01T08:00&at=08%3A00',
  ],
])('query text %#', (serialize, fields, text) => {
  expect(serialize(fields)).toBe(text)
})

test.each([
  ['/forms', '?a=1', '/forms?a=1'],
  ['/forms?kind=2', '?a=1', '/forms?kind=2&a=1'],
  ['/forms?', 'a=1', '/forms?a=1'],
  ['https://x/p?kind=2#top', '&a=1', 'https://x/p?kind=2&a=1#top'],
  ['/forms', '', '/forms'],
])('%s with %s', (address, query, joined) => {
  // The added fields must land before "#top".
  expect(joinQuery(address, query)).toBe(joined)
})
