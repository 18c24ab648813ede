import type { ExternalTicket } from '@/services/tasks/external/records'
import type { FirmName } from '../shared/firms'
import { cataloguesOf, generalLines, type TicketPage } from './firmLines'

const own = (code: number) => ({ code, name: `own${code}` })
const full: ExternalTicket = {
  id: 1,
  code: 'CS1',
  status: 2,
  source: own(1),
  note: own(2),
  expect: own(3),
  expects: [own(2), own(1)],
  evaluate: own(1),
  reflectionObjects: [own(2), own(1)],
}
const bare: ExternalTicket = { id: 1, code: 'CS1', status: 1 }
const tickets = {
  full,
  bare,
  old: { ...bare, expect: own(2), expectName: 'given', tags: [{ id: 1, name: 'VIP' }] },
  unlisted: { ...bare, expects: [own(9)], note: own(4) },
}

const catalogue = [1, 2].map(code => ({ _id: `c${code}`, code: String(code), name: `cat${code}` }))
const groups = ['S', 'N', 'X', 'E'].map((name, index) => ({
  type: index + 1,
  name,
  items: [1, 2].map(code => ({ code, name: `md${code}` })),
}))

const unknown = 'Chưa có thông tin'

// biome-ignore format: a table
test.each<[TicketPage, FirmName, keyof typeof tickets, 'plain' | 'master data' | 'setting', string]>([
  ['department', 'WQT', 'full', 'plain', 'Nguồn: own1 | Loại yêu cầu: cat1+cat2 | Độ ưu tiên: cat2* | Loại đánh giá: cat1 | Phản ánh: cat1, cat2'],
  ['department', 'WQT', 'unlisted', 'plain', `Nguồn: Chưa xác định | Loại yêu cầu: own9 | Độ ưu tiên: -* | Loại đánh giá: ${unknown} | Phản ánh: ${unknown}`],
  ['department', 'YV', 'full', 'master data', `S: own1 | X: own3 | N: own2* | Loại đánh giá: ${unknown}`],
  ['department', 'TD', 'full', 'setting', 'S: own1 | X: own3 | N: own2* | E: md1'],
  ['department', 'TD', 'old', 'plain', 'Nguồn: Chưa xác định | Loại yêu cầu: given | Độ ưu tiên: -- | Nhãn: VIP'],
  ['department', 'TD', 'bare', 'plain', 'Nguồn: Chưa xác định | Loại yêu cầu: - | Độ ưu tiên: --'],
  ['general', 'TKV', 'full', 'plain', 'Nguồn: own1 | Loại yêu cầu: own2+own1 | Độ ưu tiên: own2'],
  ['general', 'DWE', 'bare', 'plain', 'Nguồn: -- | Loại yêu cầu: Góp ý | Độ ưu tiên: Không có ghi chú'],
  ['general', 'WQT', 'full', 'plain', 'Nguồn: cat1 | Loại yêu cầu: cat1+cat2 | Độ ưu tiên: cat2 | Loại đánh giá: cat1 | Phản ánh: cat1, cat2'],
  ['general', 'WQT', 'full', 'setting', 'S: own1 | X: cat1+cat2 | N: cat2 | E: md1'],
  ['general', 'YV', 'unlisted', 'master data', `S: -- | X: own9 | Độ ưu tiên: own4 | Loại đánh giá: ${unknown}`],
  ['general', 'Korvo', 'full', 'plain', `Nguồn: own1 | Loại yêu cầu: own2+own1 | Độ ưu tiên: own2 | Loại đánh giá: ${unknown} | Phản ánh: ${unknown}`],
  ['general', 'MBR', 'old', 'plain', 'Nguồn: - | Loại yêu cầu: cat2 | Ghi chú: - | Nhãn: VIP'],
  ['general', 'MBR', 'old', 'setting', 'S: - | X: own2 | N: - | Nhãn: VIP | E: --'],
  ['general', 'LUF', 'full', 'plain', 'Nguồn: cat1 | Loại yêu cầu: own2+own1 | Độ ưu tiên: cat2'],
  ['general', 'LUF', 'full', 'master data', 'S: cat1 | X: own2+own1 | Độ ưu tiên: own2'],
  ['Korvo', 'Korvo', 'full', 'plain', 'Nguồn: cat1 | Loại yêu cầu: own2+own1 | Độ ưu tiên: own2*'],
  ['Korvo', 'Korvo', 'full', 'setting', 'S: own1 | X: md1+md2 | N: own2* | E: md1'],
  ['Korvo', 'MBR', 'bare', 'plain', 'Nguồn: - | Loại yêu cầu:  | Ghi chú: -'],
  ['Korvo', 'YV', 'full', 'plain', `Nguồn: own1 | Loại yêu cầu: own2+own1 | Độ ưu tiên: Cao* | Loại đánh giá: ${unknown}`],
  ['Korvo', 'TKV', 'unlisted', 'plain', 'Nguồn: -- | Loại yêu cầu: own9 | Độ ưu tiên: *'],
  ['PXD', 'PXD', 'full', 'master data', 'S: own1 | X: own3 | Độ ưu tiên: Medium* | E: md1'],
  ['PXD', 'PXD', 'old', 'plain', 'Nguồn: -- | Loại yêu cầu: own2'],
])('page %s, firm %s, a %s ticket, %s (* is coloured)', (page, firm, ticket, wording, expected) => {
  const lines = generalLines(page, firm, {
    ...Object.fromEntries(cataloguesOf(page, firm).map(name => [name, catalogue])),
    ticket: tickets[ticket],
    masterData: wording === 'plain' ? null : groups,
    isUsing: wording === 'setting',
  })
  const written = lines.map(({ label, text = '', names, tags, color }) =>
    `${label}: ${names?.join('+') ?? tags?.map(({ name }) => name).join() ?? text}${color ? '*' : ''}`)
  expect(written.join(' | ')).toBe(expected)
})
