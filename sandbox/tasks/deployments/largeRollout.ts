/*
 * Adds 3,000 stores and a programme that covers them to the shared collections when its route is
 * posted to. The programme goes through the same expand as the seeded ones, so its tasks have the
 * usual shape.
 */
import { EDeployDetailStoreStatus as EStatus } from '../../../src/services/tasks/deployments/records.ts'
import { departments } from '../../company.ts'
import { service } from '../../service.ts'
import { expand, programmes, tasks } from './records.ts'

const count = 3000
const streets = ['Lê Lai', 'Nguyễn Trãi', 'Trần Phú', 'Hai Bà Trưng', 'Lý Thường Kiệt', 'Điện Biên Phủ', 'Hùng Vương']
/**
 * The states take turns by index: store 20000 is New, 20001 Completed, 20002 WaitingApprove, which
 * makes 1,000 of each.
 */
const states = [EStatus.New, EStatus.Completed, EStatus.WaitingApprove]

/** The company opens 3,000 stores at once, and one work goes out to all of them. */
export function addLargeRollout() {
  // Ids run from 20000 to 22999. Street names repeat after seven stores, and the number behind
  // them keeps each name unique.
  const opened = Array.from({ length: count }, (_, index) => ({
    id: 20_000 + index,
    name: `Cửa hàng ${streets[index % streets.length]} ${index + 1}`,
    parentId: index % 2 ? 210 : 220,
    companyId: 11,
    isStore: true,
  }))
  departments.all().push(...opened)
  const stores = opened.map(({ id }) => id)
  const { programme, tasks: made } = expand({
    id: 590,
    name: 'Đổi bảng hiệu toàn quốc',
    days: [-3, 30],
    type: 1,
    about: '<p>Mỗi cửa hàng gửi ảnh bảng hiệu mới.</p>',
    stores,
    items: [
      {
        name: 'Chụp bảng hiệu mới',
        days: [-3, 20],
        settings: [0],
        approve: 2,
        for: stores,
        results: Object.fromEntries(stores.map((id, index) => [id, states[index % 3]!])),
      },
    ],
  })
  // Writing into all() relies on its being the live array of the collection. The programme goes to
  // the front, the tasks to the end.
  programmes.all().unshift(programme)
  tasks.all().push(...made)
}

service.post('/sandbox/largeRollout', c => {
  addLargeRollout()
  // Status 303 makes the browser load the start page with GET after the POST.
  return c.redirect('/', 303)
})
