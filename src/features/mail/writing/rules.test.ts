import { toggled } from '@/core/toggled'
import type { MailMessage } from '@/services/ic/mail'
import { settupMail_Reply, withForwarded, withoutForwarded } from './prefill'
import {
  canGetMail,
  checkListUser,
  fromAddress,
  fromContact,
  isSameRecipient,
  offeredAddresses,
  type PickedRecipient as P,
  withOwn,
} from './recipients'
import { checkErrorMess } from './refusal'

const person = (id: number, name: string) => ({ type: 4, id, name })
const [me, binh, ha] = [person(1, 'An'), person(2, 'Bình'), person(3, 'Hà')]
const shop = { type: 1, id: 1, name: 'Cửa hàng' }
const message = (more: object) =>
  ({ from: ha, tos: [me, null, shop], cCs: [binh, me], subject: 'Họp', ...more }) as MailMessage

test.each([
  ['reply', {}, 'Re: Họp', 'Hà', ''],
  ['reply', { from: me, subject: 'Fwd: Re: Họp' }, 'Fwd: Re: Họp', 'An,Cửa hàng', ''],
  ['replyAll', { subject: 're: Họp' }, 'Re: re: Họp', 'Hà', 'Cửa hàng,Bình,An'],
  ['replyAll', { from: me }, 'Re: Họp', '', 'Cửa hàng,Bình,An'],
  ['forward', { subject: 'Re: Họp' }, 'Fwd: Re: Họp', '', ''],
  ['editDraft', { from: me }, 'Họp', 'An,Cửa hàng', 'Bình,An'],
] as const)('%s to %j', (mode, more, ...expected) => {
  const { subject, tos, cCs } = settupMail_Reply(message(more), mode, me.id)
  expect([subject, ...[tos, cCs].map(list => list.map(({ label }) => label).join())]).toEqual(expected)
})

test('parties of the answered message keep their kind; an outside sender goes by the address', () => {
  const from = { type: 8, id: 8, name: 'Mai Hương <huong@doitac.example>' }
  const { tos, cCs } = settupMail_Reply(message({ from, isExternal: true, cCs: [] }), 'replyAll', me.id)
  expect(tos[0]!.label).toBe('Mai Hương')
  expect(checkListUser([...tos, ...cCs])).toMatchObject([{ type: 8, id: 8, name: 'huong@doitac.example' }, shop])
})

test('a group of contacts goes out as its members', () => {
  const contactItemGroup = [
    { type: 1, zeniId: 2, fullName: 'Bình' },
    { type: 2, departmentId: 211, departmentName: 'Kho' },
    { type: 9 },
    { type: 3, jobtitleId: 5, jobtitleName: 'Thu ngân' },
  ]
  expect([{ contactItemGroup }, { contactItemGroup: [] }, { zeniId: 0 }].map(canGetMail)).toEqual([true, false, false])
  const alone = fromContact({ zeniId: 2, fullName: 'Bình' })
  expect(checkListUser([fromContact({ zeniId: 0, contactItemGroup }), alone])).toMatchObject([
    { ...binh, content: 'Bình', email: '' },
    { type: 1, id: 211, name: 'Kho', percentRead: null },
    { type: 2, id: 5, name: 'Thu ngân' },
  ])
})

test('of two outside addresses the one that is picked again leaves', () => {
  const [first, second] = [fromAddress('a@x.vn'), fromAddress('b@x.vn')]
  expect(toggled([first, second], fromAddress('b@x.vn'), isSameRecipient)).toEqual([first])
})

test.each([
  ['mai@DoiTac.com', true, ['mai@doitac.com.vn']],
  ['mai@doitac.com.vn', true, ['mai@doitac.com.vn']],
  ['mai@doitac.com.vn', false, []],
  [' mai@doitac.com.vn', true, []],
  ['mai@doitac', true, []],
  ['mai@cu.vn', true, []],
  ['mai@la.vn', true, []],
])('"%s", outside mail %s', (text, outgoingDNS, expected) => {
  const whiteListDNS = [
    { domainName: 'doitac.com.vn', isActive: true },
    { domainName: 'cu.vn', isActive: false },
    { isActive: true },
  ]
  expect(offeredAddresses(text, { outgoingDNS, whiteListDNS })).toEqual(expected)
})

test.each(['500', 'null', '[1]', 'Hết chỗ'])('"%s" is no refusal', text => {
  expect(checkErrorMess(text)).toBeUndefined()
})

test.each([
  ['nothing', '', '', '', ''],
  ['words above', '<p>Dạ vâng</p>', '', '', '<p>Dạ vâng</p>'],
  ['words below', '<p><br></p>', '', '<p>Em cảm ơn</p>', '<p>Em cảm ơn</p>'],
  ['words on both sides', '<p>Dạ</p>', '', '<div>Cảm ơn</div>', '<p>Dạ</p><div>Cảm ơn</div>'],
  [
    'a changed part',
    '<p>Dạ</p>',
    'không phải ',
    '',
    expect.stringMatching(/^<p>Dạ<.*Họp lúc không phải 8 &amp; 9 giờ/),
  ],
])('of a forward that becomes an answer, the own words stay: %s', (_, above, within, below, expected) => {
  const forwarded = message({ content: '<p>Họp lúc 8 &amp; 9 giờ</p><table><tr><td>Kho</td></tr></table>' })
  const written = withForwarded(above, forwarded, new Date(2031, 2, 3, 9, 5))
    .replace('8', `${within}8`)
    .replace(/<table>(.*)<\/table>/, '<table><tbody>$1</tbody></table>')
  expect(withoutForwarded(written + below, forwarded)).toEqual(expected)
})

test('who was added to an answer stands there once when it becomes another kind', () => {
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map(name => fromAddress(`${name}@x.vn`)) as [P, P, P, P]
  const start = { tos: [a], cCs: [] }
  expect(withOwn({ tos: [a], cCs: [b, c] }, { tos: [a, b], cCs: [a, d] }, start)).toEqual({ tos: [a, b], cCs: [c, d] })
})

test('name and subject of a forwarded message are text, and its body is cleaned', () => {
  const hostile = message({
    from: person(3, '"><b>'),
    subject: '<img src=x>',
    content: '<p onclick="a()">Chào<script>b()</script>',
  })
  const body = withForwarded('', hostile, new Date(2031, 2, 3, 9, 5))
  expect(body).toMatch(
    /chuyển tiếp 2.*Từ: <a .*\/colleague\/profile\/3".*Tiêu đề: .*Thời gian: Hôm nay 09:05<\/p><p>Chào<\/p><br>$/,
  )
  expect(body).not.toMatch(/<b>|<img|onclick|script/)
})
