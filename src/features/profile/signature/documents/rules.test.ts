import type { SignatureDocument } from '@/services/hr/signatureDocument'
import { displayOf, getExtendInfo, getListOrderByDate } from './rules'

const me = 1
/** Steps as [signer, status]. */
const documentOf = (status: number | undefined, ...steps: number[][]): SignatureDocument => ({
  id: 1,
  status,
  listOrder: steps.map(([zeniId, status], index) => ({
    itemCode: `${index}`,
    user: { zeniId, name: `#${zeniId}` },
    status,
  })),
})

test.each([
  ['sent', documentOf(undefined), 'waitingHandle', undefined, 'remove remind download'],
  ['sent', documentOf(2, [2, 5], [3, 3]), 'userReject', 3, 'download'],
  ['sent', documentOf(3, [2, 4]), 'terminate', undefined, 'download'],
  ['sent', documentOf(4, [2, 5]), 'finish', undefined, 'remove download'],
  ['sent', documentOf(9), undefined, undefined, 'download'],
  ['needSigning', documentOf(1, [2, 2]), 'waitingSign', undefined, 'download'],
  ['needSigning', documentOf(1, [2, 2], [me, 1]), 'waitingSign', me, 'download'],
  ['needSigning', documentOf(1, [me, 2]), 'waitingSign', me, 'reject download'],
  ['needSigning', documentOf(1, [me, 5], [me, 2]), 'waitingSign', me, 'reject download'],
  ['needSigning', documentOf(1, [`${me}` as never, 2]), 'waitingSign', `${me}`, 'reject download'],
  ['needSigning', documentOf(2, [me, 3]), 'reject', me, 'download'],
  ['needSigning', documentOf(2, [me, 5], [2, 3]), 'signed', me, 'download'],
  ['needSigning', documentOf(2, [2, 3], [me, 4]), 'stopSign', 2, 'download'],
  ['needSigning', documentOf(3, [me, 4]), 'stopSign', undefined, 'download'],
  ['needSigning', documentOf(4, [me, 4]), 'terminate', undefined, 'download'],
] as const)('in a list, case %#: %s', (tab, document, state, signer, actions) => {
  const shown = displayOf(document, me, tab)
  expect([shown.state, shown.subject?.user?.zeniId, shown.actions.join(' ')]).toEqual([state, signer, actions])
})

test.each([
  ['signed by me', documentOf(1, [me, 5], [2, 2], [3, 1]), ' bởi tôi và 2 người khác'],
  ['my turn', documentOf(1, [me, 2], [2, 1]), ''],
  ['my turn again', documentOf(1, [me, 5], [me, 2]), ''],
  ['rejected', documentOf(2, [2, 3]), ' vào  bởi #2 với lý do '],
  [
    'cancelled',
    { ...documentOf(3), closedDate: 'T', creator: { fullName: 'Hà' }, reason: 'sai' },
    ' vào T bởi Hà với lý do sai',
  ],
])('the words after the status: %s', (_, document, text) => {
  expect(
    getExtendInfo(document, me)
      .map(([words, , value = '']) => `${words} ${value}`)
      .join(''),
  ).toBe(text)
})

test('deadlines of the same instant share a group, however they are written', () => {
  const listOrder = ['2031-03-05T10:00:00', '2031-03-05T02:00:00', '2031-03-05T09:00:00+07:00'].map(
    (duration, place) => ({
      itemCode: 'abc'[place]!,
      duration,
    }),
  )
  const groups = getListOrderByDate({ id: 1, listOrder })
  expect(groups.map(group => group.listOrder.map(({ itemCode, index }) => itemCode + index))).toEqual([
    ['b0', 'c1'],
    ['a2'],
  ])
})
