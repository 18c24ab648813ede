/*
 * Builds the flow for external courses: each call runs the literal below through design, which
 * derives process, permissions and dependencies from it. With no creatorFills, the creator gets
 * the one section that no round fills, course, while verdict belongs to the first round. Control
 * ids are the links: conditions, formula and deadline all name them as strings, so a renamed
 * control must be renamed there too. The total adds both currencies because feeKind shows one at a
 * time; with fee 2,000,000, feeAbroad 0, 3 learners and a discount of 10 it is 5,400,000.
 */
import { EEmployeeListType } from '../../../src/services/tavro/enums.ts'
import { Hà, Khang } from '../staff.ts'
import { anyDay, computed, control, daysAfter, inDollars, manual, required, shownIf, table } from './controls.ts'
import { design, section } from './design.ts'

/**
 * Made once when the module loads and handed to control on each call of course, so treat it as
 * read-only: a write into it could reach flows built later.
 */
const keeper = { employeeConfig: { listType: EEmployeeListType.all } }

/** What may stay empty: a table with a required column, one of two currencies, and the source of a required date. */
export const course = () =>
  design({
    id: 'course',
    prefix: 'KH',
    title: 'Đăng ký khoá học bên ngoài',
    description: 'Khoá học, hội thảo và kỳ thi lấy chứng chỉ.',
    flowGroupId: 'people',
    owner: [Hà, 110],
    guideline: '<p>Gửi phiếu trước ngày khai giảng. Nơi tổ chức chưa báo ngày thì <b>để trống</b>.</p>',
    sections: [
      section('course', 'Khoá học', [
        control('textBox', 'courseName', 'Tên khoá học', required),
        [control('date', 'courseFrom', 'Ngày khai giảng', anyDay), control('number', 'learners', 'Số người', required)],
        control('singleCheck', 'feeKind', 'Nơi tổ chức', required, manual('Trong nước', 'Nước ngoài')),
        control('currency', 'fee', 'Học phí mỗi người', required, shownIf('feeKind', 'equal', '1')),
        control('currency', 'feeAbroad', 'Học phí ngoại tệ', required, inDollars, shownIf('feeKind', 'equal', '2')),
        control('number', 'discount', 'Giảm giá (%)'),
        control(
          'currency',
          'courseTotal',
          'Tổng học phí',
          computed('(fee + feeAbroad) * learners * (100 - discount) / 100'),
        ),
        table('books', 'Tài liệu cần mua', [
          control('textBox', 'book', 'Tên tài liệu', required),
          control('number', 'copies', 'Số bản'),
          control('employee', 'keeper', 'Người giữ', keeper),
        ]),
      ]),
      section('verdict', 'Ý kiến nhân sự', [
        control('singleCheck', 'support', 'Hỗ trợ', required, manual('Toàn bộ', 'Một nửa', 'Không hỗ trợ')),
        control('number', 'bond', 'Số tháng cam kết làm việc', required),
        control('date', 'reportBy', 'Hạn nộp chứng chỉ', required, anyDay, daysAfter('courseFrom', 90)),
      ]),
    ],
    steps: [
      [{ id: 'course-people', name: 'Nhân sự cho ý kiến', by: [Hà], fills: ['verdict'] }],
      [{ id: 'course-pay', name: 'Duyệt chi', by: [Khang] }],
    ],
  })
