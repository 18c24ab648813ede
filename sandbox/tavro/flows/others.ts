/*
 * Builds the flows that need no file of their own: a handful of small ones from a table, a retired
 * one with references that lead nowhere, and a big one generated by number. plainFlows returns an
 * array, while the other two return a single flow. The big one takes its id from the caller and
 * puts it into its round id, so it can be built several times without a clash.
 */
import { type EControlType, EFlowStatus } from '../../../src/services/tavro/enums.ts'
import { Bình, Dũng, Hà, Khang } from '../staff.ts'
import { comingDay, computed, control, fromApi, fromSource, required, shownIf, table, totalled } from './controls.ts'
import { design, section } from './design.ts'

/**
 * Fields are read by position, and the last two are both numbers, so the type check would not
 * notice them swapped. The person in by becomes both the owner and the sole confirmer.
 */
type Plain = [id: string, prefix: string, title: string, description: string, group: string, by: number, unit: number]

/**
 * Each row becomes a flow of its own. The id must be unique, as it also starts the ids of the
 * round and the process steps: certificate gives certificate-approve.
 */
const plain: Plain[] = [
  ['certificate', 'XN', 'Xác nhận công tác', 'Giấy xác nhận để vay vốn hoặc xin thị thực.', 'people', Hà, 110],
  ['uniform', 'DP', 'Cấp đồng phục', 'Cấp mới hoặc đổi đồng phục đã cũ.', 'people', Bình, 110],
  ['hiring', 'TD', 'Đề nghị tuyển dụng', 'Bổ sung hoặc thay thế nhân sự.', 'hiring', Hà, 111],
  ['access', 'QT', 'Cấp quyền truy cập', 'Tài khoản phần mềm bán hàng, kho và kế toán.', 'technology', Dũng, 120],
  ['cash', 'TU', 'Tạm ứng quỹ cửa hàng', 'Tiền lẻ và các khoản chi nhỏ trong tháng.', 'finance', Khang, 130],
]

/** A text, a date and one round that only confirms. */
export const plainFlows = () =>
  plain.map(([id, prefix, title, description, flowGroupId, by, unit]) =>
    design({
      id,
      prefix,
      title,
      description,
      flowGroupId,
      owner: [by, unit],
      sections: [
        section('request', 'Nội dung đề nghị', [
          control('textArea', 'reason', 'Lý do', required),
          control('date', 'neededOn', 'Ngày cần', comingDay),
        ]),
      ],
      steps: [[{ id: `${id}-approve`, name: 'Phê duyệt', by: [by] }]],
    }),
  )

/** A retired flow in which everything is wrong that can be. */
export const damaged = () =>
  design({
    id: 'stocktaking',
    prefix: 'KK',
    title: 'Kiểm kê tài sản (mẫu cũ)',
    flowGroupId: 'finance',
    status: EFlowStatus.inActive,
    owner: [Khang, 130],
    sections: [
      section('count', 'Kết quả kiểm kê', [
        control('textBox', 'room', 'Khu vực kiểm kê', required),
        { ...control('textBox', 'sketch', 'Sơ đồ vị trí'), type: 99 as EControlType },
        control('singleSelect', 'region', 'Vùng', fromSource('regions')),
        control('singleSelect', 'assetKind', 'Nhóm tài sản', fromApi('retired')),
        control('remoteData', 'bookValue', 'Giá trị sổ sách', fromApi('retired')),
        [control('number', 'found', 'Số tìm thấy'), control('number', 'listed', 'Số trên sổ')],
        control('number', 'share', 'Tỷ lệ', computed('found / listed')),
        control('number', 'loss', 'Giá trị thất thoát', computed('found * removedControl')),
        control('textBox', 'remark', 'Nhận xét', shownIf('removedControl', 'hasNoValue')),
      ]),
    ],
    steps: [[{ id: 'stocktaking-check', name: 'Đối chiếu', by: [Hà], fills: ['count'] }]],
  })

/** 200 controls. "Số lượng" in the table and "Hệ số" reach "Tổng cộng"; "Ghi chú 1" shows "Ghi chú 2" once it has a value. */
export function large(id: string) {
  // Every fifth number becomes a share of the total, the others a text: 4 gives note4, 5 gives
  // share5 with total / 5. Numbers start at 1, so there is no division by zero.
  const field = (number: number) =>
    number % 5
      ? control('textBox', `note${number}`, `Ghi chú ${number}`, number === 2 ? shownIf('note1', 'hasValue') : {})
      : control('currency', `share${number}`, `Phần ${number}`, computed(`total / ${number}`))
  // Numbering runs on across the sections: the second starts at 1 * 24 + 0 + 1 = 25 and the last
  // ends at 7 * 24 + 23 + 1 = 192. The sums section brings the other 8, counting the table and its
  // columns.
  const parts = Array.from({ length: 8 }, (_, part) =>
    section(
      `part${part + 1}`,
      `Hạng mục ${part + 1}`,
      Array.from({ length: 24 }, (_, index) => field(part * 24 + index + 1)),
    ),
  )
  // The chain runs from quantity, price and factor to amount, then total, then the shares. One
  // line of 3 at 10,000 with factor 2 gives amount and total 60,000, and share5 12,000.
  const sums = section('sums', 'Dự toán', [
    control('number', 'factor', 'Hệ số'),
    table('items', 'Danh sách hàng', [
      control('textBox', 'item', 'Tên hàng'),
      control('number', 'quantity', 'Số lượng', totalled),
      control('currency', 'price', 'Đơn giá'),
      control('currency', 'amount', 'Thành tiền', totalled, computed('quantity * price * factor')),
    ]),
    control('number', 'pieces', 'Tổng số lượng', computed('quantity')),
    control('currency', 'total', 'Tổng cộng', computed('amount')),
  ])
  const sections = [sums, ...parts]
  // Serves both the creator and the round. As the round fills every section, leaving out
  // creatorFills would give the creator none.
  const fills = sections.map(section => section.id)
  return design({
    id,
    prefix: 'DT',
    title: 'Dự toán mở cửa hàng',
    flowGroupId: 'finance',
    owner: [Khang, 130],
    sections,
    creatorFills: fills,
    steps: [[{ id: `${id}-review`, name: 'Thẩm định dự toán', by: [Hà], fills }]],
  })
}
