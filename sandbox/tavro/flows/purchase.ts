/*
 * Builds the two flows that carry a cost block. There, costControlOf reads the first four entries
 * as control ids, marks each such control, and any table with such a column, as a cost field,
 * while checks and keeps list action ids; all are plain strings that must follow a rename.
 * Purchase needs no creatorFills, as no round fills request or goods, but payment does, since its
 * rounds cover all sections. The pick of a confirmer stays on the round, as actionOf does not copy
 * it. An empty system object still makes the order step an API call.
 */
import { EDepartmentListType } from '../../../src/services/tavro/enums.ts'
import { Bình, Dũng, Hà, Khang } from '../staff.ts'
import {
  anyDay,
  budgetOf,
  comingDay,
  computed,
  control,
  fromApi,
  fromSource,
  manual,
  required,
  shownIf,
  table,
  totalled,
} from './controls.ts'
import { design, section, startId } from './design.ts'

/**
 * Set on both departments that a budget hangs on: unit in purchase and the shareUnit column in
 * payment. Each of these ids appears three times, on the control, in budgetOf and as
 * usedDepartment under cost, so change them together. A new list type here affects both flows. The
 * amount charged comes from usedMoney, not from the final sum: in purchase, 4 items at 250,000
 * give an amount of 1,000,000, and 2 extras at 100,000 raise grandTotal to 1,200,000 while the
 * cost field remains amount.
 */
const ownUnit = { departmentConfig: { listType: EDepartmentListType.all } }

/** A budget check, a picked confirmer in both rounds, and a section with a table for the first of them to fill. */
export const purchase = () =>
  design({
    id: 'purchase',
    prefix: 'MS',
    title: 'Đề nghị mua sắm',
    description: 'Mua thiết bị, công cụ và vật tư cho cửa hàng hoặc văn phòng.',
    flowGroupId: 'buying',
    owner: [Khang, 130],
    guideline: `<h3>Trước khi tạo phiếu</h3>
      <ol><li>Hỏi kho xem còn hàng tồn hay không.</li><li>Ghi <b>mỗi mặt hàng một dòng</b>, đơn giá đã gồm thuế.</li>
      <li>Chọn khoản ngân sách của đơn vị sẽ dùng hàng.</li></ol>
      <p>Mỗi vòng được xử lý trong hai ngày. Phiếu dùng quá 80% ngân sách sẽ có cảnh báo.</p>`,
    sections: [
      section('request', 'Thông tin đề nghị', [
        control('textArea', 'purpose', 'Mục đích mua sắm', required),
        [
          control('department', 'unit', 'Đơn vị sử dụng', required, ownUnit),
          control('date', 'neededOn', 'Ngày cần hàng', required, comingDay),
        ],
        control('budget', 'account', 'Khoản ngân sách', required, budgetOf('unit', 'neededOn')),
        control('fileUpload', 'quotes', 'Báo giá đính kèm'),
      ]),
      section('goods', 'Hàng cần mua', [
        table('items', 'Danh sách hàng', [
          control('textBox', 'item', 'Tên hàng', required),
          control('number', 'quantity', 'Số lượng', required, totalled),
          control('currency', 'price', 'Đơn giá', required),
          control('currency', 'amount', 'Thành tiền', totalled, computed('quantity * price')),
        ]),
        control('currency', 'total', 'Tổng tiền hàng', computed('amount')),
      ]),
      section('review', 'Thẩm định', [
        control('singleSelect', 'method', 'Hình thức mua', manual('Mua trực tiếp', 'Chào giá', 'Chỉ định')),
        control('textArea', 'methodReason', 'Lý do chỉ định', required, shownIf('method', 'equal', '3')),
        [
          control('singleSelect', 'region', 'Khu vực', fromSource('regions')),
          control('singleSelect', 'supplier', 'Nhà cung cấp', fromApi('suppliers', { region: 'region' })),
        ],
        table('extras', 'Chi phí kèm theo', [
          control('singleSelect', 'extraKind', 'Loại chi phí', fromSource('extraKinds')),
          control('singleSelect', 'extraService', 'Dịch vụ', fromApi('services', { kind: 'extraKind' })),
          control('textBox', 'extraNote', 'Diễn giải', shownIf('extraKind', 'equal', 'other')),
          control('number', 'times', 'Số lần'),
          control('currency', 'fee', 'Mức phí'),
          control('currency', 'extraAmount', 'Tiền phí', totalled, computed('times * fee')),
        ]),
        control('currency', 'grandTotal', 'Tổng giá trị', computed('total + extraAmount')),
      ]),
    ],
    steps: [
      [{ id: 'purchase-review', name: 'Thẩm định nhu cầu', by: [Hà, Bình], isPicked: true, fills: ['review'] }],
      [{ id: 'purchase-pay', name: 'Duyệt chi', by: [Khang, Dũng], isPicked: true }],
      [{ id: 'purchase-order', name: 'Tạo đơn đặt hàng', system: {} }],
    ],
    cost: {
      usedDepartment: 'unit',
      budgetCheckDate: 'neededOn',
      cost: 'account',
      usedMoney: 'amount',
      checks: [startId('purchase'), 'purchase-review'],
      keeps: ['purchase-pay'],
    },
  })

/** The fields of the budget check lie in two tables, whose lines belong together by their order. */
export const payment = () =>
  design({
    id: 'payment',
    prefix: 'TT',
    title: 'Thanh toán chi phí',
    description: 'Thanh toán hoá đơn và phân bổ vào ngân sách của từng đơn vị.',
    flowGroupId: 'finance',
    owner: [Khang, 130],
    guideline: '<p>Mỗi hoá đơn có <b>một dòng phân bổ</b>, theo cùng thứ tự.</p>',
    sections: [
      section('bills', 'Hoá đơn', [
        control('textBox', 'payee', 'Người thụ hưởng', required),
        table('invoices', 'Chi phí', [
          control('textBox', 'invoice', 'Số hoá đơn', required),
          control('currency', 'invoiceAmount', 'Số tiền', totalled),
        ]),
        control('currency', 'total', 'Tổng thanh toán', computed('invoiceAmount')),
      ]),
      section('allocation', 'Phân bổ', [
        control('date', 'paidOn', 'Ngày chi', anyDay),
        table('shares', 'Phân bổ ngân sách', [
          control('department', 'shareUnit', 'Đơn vị chịu phí', ownUnit),
          control('budget', 'shareAccount', 'Khoản ngân sách', budgetOf('shareUnit', 'paidOn')),
        ]),
      ]),
      section('books', 'Hạch toán', [control('textBox', 'voucher', 'Số chứng từ')]),
    ],
    steps: [
      [{ id: 'payment-check', name: 'Kiểm soát chi phí', by: [Hà], fills: ['bills', 'allocation'] }],
      [{ id: 'payment-book', name: 'Kế toán hạch toán', by: [Khang], fills: ['allocation', 'books'] }],
    ],
    creatorFills: ['bills', 'allocation'],
    cost: {
      usedDepartment: 'shareUnit',
      budgetCheckDate: 'paidOn',
      cost: 'shareAccount',
      usedMoney: 'invoiceAmount',
      checks: ['payment-check'],
      keeps: ['payment-check'],
    },
  })
