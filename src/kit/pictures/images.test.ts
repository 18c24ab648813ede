/*
 * Checks that `renditionOf` adds the suffix before the extension of the last path segment,
 * ignoring dots in hosts, folders, queries and fragments.
 */
import { renditionOf } from '../media/AsyncImage'

test.each([
  ['https://x/a1b2.jpg', 'https://x/a1b2_small.jpg'],
  ['https://x.jpg.vn/a.jpg/b.jpg', 'https://x.jpg.vn/a.jpg/b_small.jpg'],
  ['https://x.vn/a.jpg?from=b.c#d.e', 'https://x.vn/a_small.jpg?from=b.c#d.e'],
  ['https://x.vn/no-extension?from=b.c', 'https://x.vn/no-extension?from=b.c'],
  ['https://x.vn/no-extension', 'https://x.vn/no-extension'],
])('the small copy of %s', (address, copy) => {
  expect(renditionOf(address, 'small')).toBe(copy)
})
