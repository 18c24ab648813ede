import { addressOf } from './operation'

const origin = 'http://hr.localhost:4000'
test.each([
  [
    'query values',
    'GET',
    '/a/b',
    { name: 'Tổ 1&2', none: undefined, zero: 0 },
    '/api/a/b?name=T%E1%BB%95%201%262&zero=0',
    undefined,
  ],
  [
    'fields of the path',
    'GET',
    '/a/:id?kind=:kind',
    { id: 'x/y', kind: 3, page: 1 },
    '/api/a/x%2Fy?kind=3&page=1',
    undefined,
  ],
  ['the rest as body', 'POST', '/a/:id', { id: 5, note: 'ghi' }, '/api/a/5', { note: 'ghi' }],
  ['a body given whole', 'POST', '/a/:id', { id: 5, $body: [1] }, '/api/a/5', [1]],
  ['ready query text', 'GET', '/a?page=:page', { page: 1, $query: '&' }, '/api/a?page=1&', undefined],
  ['a gateway', 'PUT', '/call/ef_api/a', {}, '/call/ef_api/a', undefined],
] as const)('an address carries %s', (_, method, path, ask, address, body) => {
  expect(addressOf(method, 'hr', path, ask)).toEqual({ url: origin + address, body })
})
