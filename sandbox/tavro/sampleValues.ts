/** What people have written into the sample forms. */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { personBy } from '../company.ts'
import { inDays } from '../time.ts'
import { budgetsOf } from './budgetCheck.ts'
import { catalogues, dataSources, stockOf } from './sources.ts'
import { An, Bình, Dũng, unitInCharge } from './staff.ts'
import type { Values } from './values.ts'

function employee(zeniId: number) {
  const { fullName, userId } = personBy(zeniId)!
  return { text: fullName, value: zeniId, userId }
}
function unit(id: number) {
  const { departmentName, departmentCode } = unitInCharge(id)
  return { text: departmentName, value: id, departmentCode }
}
const unitOf = (zeniId: number) => unit(personBy(zeniId)!.mainPosition!.departmentId)
function account(id: number) {
  const row = budgetsOf(211).find(({ subAccountId }) => subAccountId === id)!
  const parent = {
    parentAccountId: row.accountId,
    parentAccountCode: row.accountCode,
    parentAccountName: row.accountName,
  }
  return { ...parent, accountCode: row.subAccountCode, text: row.subAccountName, value: id }
}
const rowOf = (rows: { id: string; name: string }[] = [], id: string) => ({
  text: rows.find(row => row.id === id)!.name,
  value: id,
})
const option = (source: string, id: string) => rowOf(dataSources[source], id)
const since = (zeniId: number) => ({ text: personBy(zeniId)!.startWorkingDate, value: personBy(zeniId)!.userId })
const stock = (device: string) => ({ text: String(stockOf(device)), value: device })
const file = (name: string, path: string) => ({
  name,
  url: `${serviceOrigin('static')}/${path}`,
  size: 48_000,
  ext: name.split('.').at(-1),
})
const goods = (...lines: [item: string, quantity: number, price: number][]) =>
  lines.map(([item, quantity, price]) => ({ item, quantity, price }))

const stationery = ['Giấy in A4', 'Giấy in hoá đơn', 'Bút bi', 'Băng keo', 'Kẹp giấy', 'Bìa hồ sơ', 'Sổ tay', 'Mực in']
export const manyGoods = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    item: `${stationery[index % stationery.length]} loại ${Math.floor(index / stationery.length) + 1}`,
    quantity: (index % 5) + 1,
    price: 10_000 + (index % 7) * 5000,
  }))

export const supplies = (by: number, lines = 3): Values => ({
  purpose: 'Bổ sung văn phòng phẩm dùng trong tháng.',
  unit: unitOf(by),
  neededOn: inDays(10),
  account: account(6421),
  items: manyGoods(lines),
})

/** With two coolers it comes to 45 million, which draws a warning; with four it is refused. */
export const coolers = (count: number): Values => ({
  ...supplies(An),
  purpose: 'Thay tủ mát đã hỏng và thêm kệ cho quầy đồ uống.',
  account: account(6411),
  quotes: [file('Báo giá tủ mát.pdf', 'documents/contract.pdf'), file('Quầy hiện tại.png', 'pictures/shop.png')],
  items: goods(['Tủ mát hai cánh', count, 18_000_000], ['Kệ trưng bày', 4, 2_000_000], ['Đèn quầy', 5, 200_000]),
})

export const review = (): Values => ({
  method: 'Chào giá',
  region: option('regions', 'south'),
  supplier: rowOf(catalogues.suppliers, 'south-3'),
  extras: [
    {
      extraKind: option('extraKinds', 'transport'),
      extraService: rowOf(catalogues.services, 'transport-1'),
      times: 1,
      fee: 150_000,
    },
  ],
})

export const bills = (by: number, amounts = [2_400_000, 850_000], shares = amounts.length): Values => ({
  payee: 'Công ty Điện lực Sài Thành',
  invoices: amounts.map((invoiceAmount, index) => ({ invoice: `HD-${4810 + index}`, invoiceAmount })),
  paidOn: inDays(5),
  shares: Array.from({ length: shares }, () => ({ shareUnit: unitOf(by), shareAccount: account(6423) })),
})

export const party = (by: number): Values => ({
  eventName: 'Ngày hội tri ân khách hàng',
  programme: `Dùng thử sản phẩm mới và bốc thăm quà.\nThể lệ: ${serviceOrigin('www')}/card-offer`,
  opensAt: inDays(14, '09:00'),
  announcedOn: inDays(4),
  eventKind: option('eventKinds', 'thanks'),
  channels: ['page', 'sms', 'flyer'].map(id => option('channels', id)),
  setting: 'Trong nhà',
  guests: ['Khách thân thiết', 'Đối tác'],
  place: { ...option('places', 'leloi'), parent: { ...option('places', 'saigon'), parent: option('places', 'south') } },
  host: employee(by),
  hostSince: since(by),
  partner: unit(140),
  headcount: 1200,
  estimate: 18_500_000,
  account: account(6412),
  papers: [file('Kịch bản.pdf', 'documents/training.pdf'), file('Mặt bằng.png', 'pictures/shop.png')],
  jobs: [
    { job: 'Dựng sân khấu', doer: employee(Bình), doerUnit: unit(211), due: inDays(13), urgency: 'Gấp', hours: 6.5 },
    {
      job: 'Lắp âm thanh',
      doer: employee(Dũng),
      doerUnit: unit(120),
      due: inDays(13),
      urgency: 'Thường',
      needs: ['Xe chở', 'Âm thanh', 'Nguồn điện'],
      jobPlace: { ...option('places', 'cantho'), parent: option('places', 'south') },
      hours: 2.5,
      jobFiles: [file('Sơ đồ loa.png', 'pictures/office.png')],
    },
  ],
})

export const device = (by: number, id = 'till-1'): Values => ({
  employee: employee(by),
  unit: unitOf(by),
  since: since(by),
  deviceKind: option('deviceKinds', id.split('-')[0]!),
  device: rowOf(catalogues.devices, id),
  stock: stock(id),
  rate: { text: '25450', value: 'USD' },
  accessories: [
    { accessory: rowOf(catalogues.devices, 'accessory-10'), accessoryStock: stock('accessory-10'), pieces: 1 },
  ],
})

export const journey = (): Values => ({
  scope: 'Trong nước',
  destination: 'Cửa hàng Ninh Kiều, Cần Thơ',
  leavesOn: inDays(7),
  settledBy: inDays(21),
  days: 3,
  grade: 'Nhân viên',
  hasAdvance: 'Cần tạm ứng',
  advances: [
    { advanceKind: 'Vé tàu xe', advance: 600_000 },
    { advanceKind: 'Tiếp khách', guest: 'Chủ mặt bằng', advance: 1_000_000 },
  ],
})

export const journeyAbroad = (): Values => ({
  ...journey(),
  scope: 'Nước ngoài',
  destination: 'Hội chợ bán lẻ Băng Cốc',
  passport: 'C1234567',
  days: 6,
  grade: 'Quản lý',
  cover: 'An trực cửa hàng và nhận hàng thay.',
  advances: [{ advanceKind: 'Khách sạn', advance: 19_000_000 }],
})

export const english = (): Values => ({
  courseName: 'Tiếng Anh giao tiếp tại quầy',
  learners: 4,
  feeKind: 'Trong nước',
  fee: 2_500_000,
  discount: 10,
})

export const farewell = (): Values => ({
  lastDay: inDays(12),
  openWork: 'Lịch trực tháng sau và việc kiểm kê quầy đồ uống.',
})

export const damagedValues: Values = {
  room: 'Kho sau cửa hàng',
  sketch: '<shape points="1,2 3,4"/>',
  region: '{"text":"Miền Nam","val',
  assetKind: { text: 'Tủ, kệ', value: 'shelves' },
  bookValue: { text: '12500000', value: 'book' },
  found: 12,
  listed: 0,
}
