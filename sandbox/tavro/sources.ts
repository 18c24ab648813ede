/** Where controls get their options: lists that the service keeps, and the systems that it knows how to ask. */
import { serviceOrigin } from '../../src/core/hosts.ts'
import type { ApiConfig } from '../../src/services/tavro/control.ts'
import { type DataSourceRow, dataSourceOperations as operations } from '../../src/services/tavro/dataSource.ts'
import { EAPIJsonDataFormat, EAPIMethodType } from '../../src/services/tavro/enums.ts'
import { isAmong, pageOf } from '../collection.ts'
import { people } from '../company.ts'
import { answer, Refusal, service } from '../service.ts'
import { systemSetting } from './flows/controls.ts'

const named = (names: Record<string, string>, parentId?: string) =>
  Object.entries(names).map(([id, name]): DataSourceRow => ({ id, name, parentId }))

export const dataSources: Record<string, DataSourceRow[]> = {
  regions: named({ north: 'Miền Bắc', centre: 'Miền Trung', south: 'Miền Nam' }),
  extraKinds: named({ transport: 'Vận chuyển', setup: 'Lắp đặt', other: 'Khác' }),
  deviceKinds: named({ computer: 'Máy tính', till: 'Thiết bị bán hàng', accessory: 'Phụ kiện' }),
  eventKinds: named({ opening: 'Khai trương', thanks: 'Tri ân khách hàng', launch: 'Ra mắt sản phẩm', team: 'Nội bộ' }),
  channels: named({
    page: 'Trang mạng xã hội',
    sms: 'Tin nhắn',
    mail: 'Thư điện tử',
    flyer: 'Tờ rơi',
    radio: 'Loa cửa hàng',
    press: 'Báo địa phương',
    banner: 'Băng rôn',
  }),
  places: [
    ...named({ north: 'Miền Bắc', south: 'Miền Nam', online: 'Trực tuyến' }),
    ...named({ hanoi: 'Hà Nội', haiphong: 'Hải Phòng' }, 'north'),
    ...named({ saigon: 'TP. Hồ Chí Minh', cantho: 'Cần Thơ' }, 'south'),
    ...named({ hangbong: 'Cửa hàng Hàng Bông' }, 'hanoi'),
    ...named({ leloi: 'Cửa hàng Lê Lợi', xichlong: 'Cửa hàng Phan Xích Long' }, 'saigon'),
  ],
}

/** Rows "south-1", "south-2" …, each with the group that a parameter narrows them to. */
const grouped = (groups: Record<string, string[]>) =>
  Object.entries(groups).flatMap(([group, names]) =>
    names.map((name, index) => ({ id: `${group}-${index + 1}`, name, group })),
  )
const inSizes = (names: string[]) =>
  names.flatMap(name => ['tiêu chuẩn', 'nhỏ gọn', 'cao cấp'].map(size => `${name} ${size}`))

export const catalogues = {
  suppliers: grouped({
    north: ['Thiết bị Thăng Long', 'Nội thất Hồng Hà', 'Điện máy Cửa Biển'],
    centre: ['Thương mại Sông Hàn', 'Cơ điện Hương Giang'],
    south: ['Điện lạnh Gia Định', 'Kệ trưng bày Phú Thịnh', 'Văn phòng phẩm Bến Nghé', 'Thiết bị Cửu Long'],
  }),
  services: grouped({
    transport: ['Xe tải nội thành', 'Xe tải liên tỉnh', 'Bốc xếp'],
    setup: ['Lắp đặt tại chỗ', 'Đi dây điện', 'Tháo dỡ thiết bị cũ'],
    other: ['Bảo hành mở rộng', 'Bảo hiểm hàng hoá'],
  }),
  devices: grouped({
    computer: inSizes(['Máy tính xách tay', 'Máy tính để bàn', 'Máy tính bảng', 'Màn hình', 'Máy in']),
    till: inSizes(['Máy quét mã vạch', 'Máy in hoá đơn', 'Két đựng tiền', 'Cân điện tử', 'Máy kiểm kho']),
    accessory: inSizes(['Chuột', 'Bàn phím', 'Tai nghe', 'Bộ sạc', 'Túi đựng máy']),
  }),
}
/** The third of each kind has run out. */
export const stockOf = (device: string) =>
  device.endsWith('-3') ? 0 : device.length * 130 + Number(/\d+/.exec(device))

const list = (id: string, more?: Partial<ApiConfig>): ApiConfig => ({
  id,
  apiId: 'bpm_api',
  url: '/catalogue/{configId}?active=true',
  methodType: EAPIMethodType.GET,
  jsonDataPath: { text: 'name', value: 'id', xPath: '$.data.data[*]' },
  ...more,
})

const apis = (): ApiConfig[] => [
  list('suppliers'),
  list('services', { methodType: EAPIMethodType.POST }),
  list('devices', { apiId: '', headers: [{ name: 'X-Warehouse', value: 'HCM' }] }),
  list('retired'),
  list('stock', {
    url: '/warehouse/stock?unit=piece',
    jsonDataPath: { text: 'count', value: 'device', xPath: '$.data.data[*]', format: EAPIJsonDataFormat.number },
  }),
  list('startDate', {
    apiId: 'hr_api',
    url: '/employee/seniority?active=true',
    jsonDataPath: { text: 'since', value: 'userId', xPath: '$.data.data[*]', format: EAPIJsonDataFormat.dateDMY },
  }),
  list('rate', {
    apiId: 'default',
    url: `${serviceOrigin('www')}/rates?base=VND`,
    jsonDataPath: {
      text: 'sell',
      value: 'code',
      xPath: "$.rates[?(@.code=='USD')]",
      format: EAPIJsonDataFormat.number,
    },
  }),
]

service.on(['GET', 'POST'], '/bpm/api/catalogue/:id', c => {
  const id = c.req.param('id')
  if (!Object.hasOwn(catalogues, id)) return c.json({ error: true, message: 'Nguồn dữ liệu đã ngừng hoạt động.' })
  const asked = c.req.query()
  const rows = catalogues[id as keyof typeof catalogues].filter(row => isAmong(asked.region ?? asked.kind, row.group))
  return c.json(pageOf(rows, asked))
})
service.get('/bpm/api/warehouse/stock', c => {
  const device = c.req.query('device')
  return c.json(pageOf(device ? [{ device, count: stockOf(device) }] : []))
})
service.get('/hr/api/employee/seniority', c => {
  const found = people.all().filter(({ userId }) => userId === c.req.query('userId'))
  return c.json(pageOf(found.map(({ userId, startWorkingDate }) => ({ userId, since: startWorkingDate }))))
})
service.get('/www/rates', c =>
  c.json({
    rates: [
      { code: 'EUR', sell: 27_640 },
      { code: 'USD', sell: 25_450 },
    ],
  }),
)

answer(operations.getAllAPI)(() => ({ data: apis() }))
answer(operations.getSetting)(() => ({ data: systemSetting }))
answer(operations.getDataSources)(({ id }) => {
  if (!Object.hasOwn(dataSources, id)) throw new Refusal('Không tìm thấy nguồn dữ liệu.')
  return { data: { data: dataSources[id]! } }
})
answer(operations.getListColleague)(({ ids }) => ({
  data: people
    .all()
    .filter(({ zeniId }) => !!ids && isAmong(ids, zeniId))
    .map(({ id, zeniId, userId, orgId, fullName, mainPosition }) => ({
      id,
      zeniId,
      userId,
      orgId,
      fullName,
      mainPosition,
    })),
}))
