/*
 * Serves the fixed lists that external tickets choose from: sources, needs, causes, subjects,
 * priorities, tags, customers and the category tree. The coded lists go out in two forms, page by
 * page through `pageIn` and all at once in `masterData`, and both draw on the same constants.
 * Priorities and the master data switch depend on the organisation of whoever asks.
 */
import { orgOf } from '../../../src/services/orgs.ts'
import { externalOperations as operations } from '../../../src/services/tasks/external/operations.ts'
import { type Coded, EMasterDataType } from '../../../src/services/tasks/external/records.ts'
import { pageOf } from '../../collection.ts'
import { answer } from '../../service.ts'

/**
 * Codes are positions counted from 1, so a new name belongs at the end; put in the middle, it
 * would shift the codes after it.
 */
const coded = (...names: string[]) => names.map((name, index) => ({ code: index + 1, name }))

export const sources = coded('Tổng đài', 'Ứng dụng khách hàng', 'Mạng xã hội', 'Tại cửa hàng')
export const expects = coded('Khiếu nại', 'Đổi trả', 'Góp ý', 'Hỏi thông tin', 'Khen ngợi')
export const evaluates = coded('Lỗi do cửa hàng', 'Lỗi do nhà cung cấp', 'Khách hiểu nhầm')
export const reflects = coded('Sản phẩm', 'Thái độ phục vụ', 'Giao hàng', 'Thanh toán')
/**
 * The same code means different things by firm: 3 is 'High' in the list of four and 'Khẩn cấp' in
 * the list of three. A code is therefore meaningful only together with its organisation.
 */
export const prioritiesOf = (orgId: unknown) =>
  orgOf(Number(orgId)).firm === 'PXD'
    ? coded('Low', 'Medium', 'High', 'Urgent')
    : coded('Bình thường', 'Cao', 'Khẩn cấp')

/**
 * Colours are matched by position, so a new tag needs a fourth-plus-one entry in that array too,
 * or its colour is undefined.
 */
export const tags = ['Khách thân thiết', 'Cần gọi lại', 'Hoàn tiền', 'Lặp lại'].map((name, index) => ({
  id: index + 1,
  name,
  color: [2, 5, 3, 6][index],
}))

/**
 * The figure added to the prefix stays at seven digits for all seven customers, so every phone
 * number has ten.
 */
export const customers = [
  'Trịnh Mai Hương',
  'Đoàn Văn Sơn',
  'Kiều Thu Trang',
  'Lương Quốc Việt',
  'Châu Ngọc Diệp',
  'Tô Hoài Nam',
  'Quách Thuý Nga',
].map((fullName, index) => ({ customerId: 8801 + index, fullName, phoneNumber: `090${3456120 + index * 10_301}` }))

/**
 * Gives codes as text and adds an `_id` made from them, so code 2 becomes '2' with `_id` 'c2'.
 * `masterData` keeps the same codes as numbers.
 */
const pageIn = (entries: Coded[], page: string) => ({
  data: pageOf(entries, { page }).data.data.map(({ code, name = '' }) => ({
    _id: `c${code}`,
    code: String(code),
    name,
  })),
})

answer(operations.get_sourcr_all)(({ page }) => pageIn(sources, page))
answer(operations.get_mbrApp_expect)(({ page }) => pageIn(expects, page))
answer(operations.get_mbrApp_note)(({ page }, me) => pageIn(prioritiesOf(me.orgId), page))
answer(operations.get_mbrApp_evaluate)(({ page }) => pageIn(evaluates, page))
answer(operations.get_mbrApp_reflect)(({ page }) => pageIn(reflects, page))
answer(operations.get_list_tags)(({ page }) => ({ data: pageOf(tags, { page }).data.data }))
// Gives the whole list, whereas the search below goes through `pageOf`.
answer(operations.getAll_user_customer)(() => ({ data: customers }))
answer(operations.searchUser_customer)(({ query }) => ({ data: pageOf(customers, { query }).data.data }))

// An organisation without a firm gets false.
answer(operations.masterDataSetting)((_, me) => ({
  data: { isUsing: ['Korvo', 'TD'].includes(orgOf(me.orgId).firm ?? '') },
}))

// Each list is labelled with its type, and the codes must agree with those of the paged calls
// above, which is why both use the same constants.
answer(operations.masterData)((_, me) => ({
  data: [
    { type: EMasterDataType.SOURCE, name: 'Kênh tiếp nhận', items: sources },
    { type: EMasterDataType.NOTE, name: 'Mức độ', items: prioritiesOf(me.orgId) },
    { type: EMasterDataType.EXPECT, name: 'Nhu cầu của khách', items: expects },
    { type: EMasterDataType.EVALUATE, name: 'Nguyên nhân', items: evaluates },
    { type: EMasterDataType.REFLECT, name: 'Đối tượng phản ánh', items: reflects },
  ],
}))

/**
 * Returns an object to be spread into a node, so that a node without a department simply lacks the
 * field.
 */
const inChargeOf = (department_Name: string) => ({ responsibilityDepartment: { department_Name } })

// A child's id extends its parent's digits, as in 1, 11, 111. Departments aren't tied to the
// leaves: 'Dịch vụ' has one and also children, while its child 'Giao hàng' has none.
answer(operations.get_all_catalog)(() => ({
  data: [
    {
      id: 1,
      name: 'Sản phẩm',
      nodeChilds: [
        {
          id: 11,
          name: 'Chất lượng',
          nodeChilds: [
            { id: 111, name: 'Hạn sử dụng', ...inChargeOf('Phòng Chất lượng') },
            { id: 112, name: 'Bao bì', ...inChargeOf('Tổ Đóng gói') },
          ],
        },
        { id: 12, name: 'Giá bán', ...inChargeOf('Phòng Kế toán') },
      ],
    },
    {
      id: 2,
      name: 'Dịch vụ',
      ...inChargeOf('Khối Bán hàng'),
      nodeChilds: [
        { id: 21, name: 'Thái độ phục vụ', ...inChargeOf('Vùng Miền Nam') },
        { id: 22, name: 'Giao hàng' },
      ],
    },
  ],
}))
