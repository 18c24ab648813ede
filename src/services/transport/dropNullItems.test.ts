import { dropNullItems } from './dropNullItems'

test.each([
  [{ data: [null, { id: 1, note: null, tags: [null] }] }, { data: [{ id: 1, note: null, tags: [] }] }],
  [{ counts: [3, null, 5] }, { counts: [3, null, 5] }],
  [{ table: [['a', null, 'b'], null] }, { table: [['a', null, 'b']] }],
  [null, null],
])('%j becomes %j', (answer, expected) => {
  expect(dropNullItems(answer)).toEqual(expected)
})
