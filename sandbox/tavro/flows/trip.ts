/*
 * Builds the business trip flow, where values feed each other across sections: days and grade give
 * allowance, allowance and advance give total, and total over days gives perDay. In levelsOf that
 * puts days on level 1, allowance on 2 and total on 3, while perDay gets no level because nothing
 * reads it. The manager's round fills all sections, so creatorFills repeats them to let the
 * creator write too.
 */
import { Bình, Hà, Khang } from '../staff.ts'
import { controlIn } from '../values.ts'
import { comingDay, computed, control, daysAfter, manual, required, shownIf, table, totalled } from './controls.ts'
import { design, section } from './design.ts'

/**
 * The number beside each label is what grade brings to days * grade: 4 days at 500,000 make
 * 2,000,000.
 */
const allowances = manual(['Nhân viên', 300_000], ['Quản lý', 500_000], ['Giám đốc', 800_000])

/** Conditions on a control, a column, a table, a section and a round; automatic dates and sums. */
export const trip = () =>
  design({
    id: 'trip',
    prefix: 'CT',
    title: 'Đề nghị đi công tác',
    description: 'Lịch trình, công tác phí và tạm ứng.',
    flowGroupId: 'people',
    owner: [Hà, 110],
    guideline: '<p>Chuyến đi trên <b>20 triệu đồng</b> cần thêm ý kiến của Phòng Kế toán.</p>',
    sections: [
      section('journey', 'Chuyến đi', [
        control('singleCheck', 'scope', 'Phạm vi', required, manual('Trong nước', 'Nước ngoài')),
        control('textBox', 'destination', 'Nơi đến', required),
        [
          control('date', 'leavesOn', 'Ngày đi', required, comingDay),
          control('date', 'settledBy', 'Hạn hoàn ứng', comingDay, daysAfter('leavesOn', 14)),
        ],
        [control('number', 'days', 'Số ngày', required), control('singleSelect', 'grade', 'Định mức', allowances)],
        control('currency', 'allowance', 'Công tác phí', computed('days * grade')),
        control('textArea', 'cover', 'Người làm thay và việc bàn giao', required, shownIf('days', 'greater', '5')),
      ]),
      section(
        'abroad',
        'Xuất cảnh',
        [control('textBox', 'passport', 'Số hộ chiếu', required), control('fileUpload', 'invitation', 'Thư mời')],
        shownIf('scope', 'equal', '2'),
      ),
      section('money', 'Chi phí', [
        control('singleCheck', 'hasAdvance', 'Tạm ứng', manual('Không cần', 'Cần tạm ứng')),
        table(
          'advances',
          'Các khoản tạm ứng',
          [
            control('singleSelect', 'advanceKind', 'Khoản', manual('Vé tàu xe', 'Khách sạn', 'Tiếp khách')),
            control('textBox', 'guest', 'Khách được tiếp', required, shownIf('advanceKind', 'equal', '3')),
            control('currency', 'advance', 'Số tiền', totalled),
          ],
          shownIf('hasAdvance', 'equal', '2'),
        ),
        control('currency', 'total', 'Tổng chi phí', computed('allowance + advance')),
        control('currency', 'perDay', 'Bình quân mỗi ngày', computed('total / days')),
      ]),
    ],
    creatorFills: ['journey', 'abroad', 'money'],
    steps: [
      [{ id: 'trip-manager', name: 'Quản lý duyệt', by: [Bình, Hà], fills: ['journey', 'abroad', 'money'] }],
      [{ id: 'trip-people', name: 'Nhân sự xác nhận', by: [Hà] }],
      [
        {
          id: 'trip-finance',
          name: 'Kế toán cho ý kiến',
          by: [Khang],
          // Strictly more: exactly 20,000,000 skips the round, and so does a missing total, since
          // Number(undefined) is NaN and compares false. The stored action only says that a
          // condition exists; the test itself stays on the round, so keep the amount in step with
          // the guideline text.
          onlyIf: form => Number(controlIn(form, 'total')?.data) > 20_000_000,
        },
      ],
    ],
  })
