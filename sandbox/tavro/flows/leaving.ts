import { Dũng, Hà, Khang } from '../staff.ts'
import { comingDay, control, manual, required, table } from './controls.ts'
import { design, section } from './design.ts'

/** Two rounds side by side fill the same section. */
export const leaving = () =>
  design({
    id: 'leaving',
    prefix: 'NV',
    title: 'Bàn giao khi nghỉ việc',
    description: 'Bàn giao công việc, công nợ và thiết bị.',
    flowGroupId: 'people',
    owner: [Hà, 110],
    guideline: '<p>Kế toán và kỹ thuật xác nhận <b>cùng lúc</b>, trên cùng một bảng bàn giao.</p>',
    sections: [
      section('leaver', 'Nghỉ việc', [
        control('date', 'lastDay', 'Ngày làm việc cuối', required, comingDay),
        control('textArea', 'openWork', 'Công việc đang dở', required),
      ]),
      section('clearance', 'Bảng bàn giao', [
        control('currency', 'debt', 'Công nợ còn lại'),
        control('singleCheck', 'devices', 'Thiết bị', manual('Đã trả đủ', 'Còn thiếu')),
        table('missing', 'Đồ chưa trả', [
          control('textBox', 'missingItem', 'Tên đồ'),
          control('currency', 'missingPrice', 'Giá trị'),
        ]),
        control('textArea', 'clearanceNote', 'Ghi chú chung'),
      ]),
    ],
    steps: [
      [
        { id: 'leaving-books', name: 'Đối chiếu công nợ', by: [Khang, Hà], fills: ['clearance'] },
        { id: 'leaving-devices', name: 'Nhận lại thiết bị', by: [Dũng, Hà], fills: ['clearance'] },
      ],
      [{ id: 'leaving-people', name: 'Nhân sự hoàn tất', by: [Hà] }],
    ],
  })
