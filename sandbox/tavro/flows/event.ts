/*
 * Builds the event flow, whose single step holds two rounds, so both actions sit in one process
 * entry right after the start. Between them the rounds fill all three sections; without
 * creatorFills the creator would have nothing to fill. The same list decides what followers see,
 * so the technical section stays hidden from them. The settings used by several controls or too
 * long for a line are module constants, created once and shared by each call.
 */
import { EEmployeeListType, ESourceType, ESystemFieldIds } from '../../../src/services/tavro/enums.ts'
import { Bình, Dũng, Hà } from '../staff.ts'
import { anyDay, comingDay, control, fromApi, fromSource, manual, required, table, totalled } from './controls.ts'
import { design, section } from './design.ts'

/**
 * Used for the host and for the doer column of the jobs table, so a change of list type here
 * alters both. The department controls beside them carry no list setting.
 */
const me = { employeeConfig: { listType: EEmployeeListType.all } }
/**
 * No condition in this flow tests the guests, so options can be added here without touching
 * anything else in it.
 */
const guests = manual('Khách thân thiết', 'Khách mới', 'Đối tác', 'Báo chí', 'Nhân viên', 'Gia đình', 'Sinh viên')
/**
 * Takes department and date from system fields, so the account needs no other control to be filled
 * first; purchase instead passes two control ids to budgetOf. Each type describes the value under
 * it, so change them as a pair. This flow gives no cost, so design leaves its costControl
 * undefined and marks no control as a cost field.
 */
const ownBudget = {
  budgetConfig: {
    usedDepartmentType: ESourceType.systemField,
    usedDepartmentValue: ESystemFieldIds.deptInCharge,
    dateType: ESourceType.systemField,
    dateValue: ESystemFieldIds.createdAt,
  },
}

/** Every type of control, and two rounds side by side. Hà may handle both, and change the plan in the first. */
export const event = () =>
  design({
    id: 'event',
    prefix: 'SK',
    title: 'Tổ chức sự kiện',
    description: 'Khai trương, tri ân khách hàng và các hoạt động nội bộ.',
    flowGroupId: 'marketing',
    owner: [Hà, 140],
    guideline: '<p>Gửi phiếu <b>trước sự kiện ít nhất 10 ngày</b>. Nội dung và kỹ thuật được duyệt song song.</p>',
    sections: [
      section('about', 'Thông tin sự kiện', [
        control('textBox', 'eventName', 'Tên sự kiện', required),
        control('textArea', 'programme', 'Nội dung', { description: 'Nêu mục tiêu và các hoạt động chính.' }),
        [
          control('dateTime', 'opensAt', 'Thời gian bắt đầu', required, {
            dateConfig: { format: 'DD/MM/YYYY HH:mm', isAllowPast: false },
          }),
          control('date', 'announcedOn', 'Ngày công bố', anyDay),
        ],
        [
          control('singleSelect', 'eventKind', 'Loại sự kiện', required, fromSource('eventKinds')),
          control('multiSelect', 'channels', 'Kênh truyền thông', fromSource('channels')),
        ],
        control('singleCheck', 'setting', 'Không gian', manual('Trong nhà', 'Ngoài trời', 'Trực tuyến')),
        control('multiCheck', 'guests', 'Khách mời', guests),
        control('tree', 'place', 'Địa điểm', fromSource('places')),
        [control('employee', 'host', 'Người chủ trì', me), control('department', 'partner', 'Đơn vị phối hợp')],
        control('remoteData', 'hostSince', 'Ngày vào làm của người chủ trì', fromApi('startDate', { userId: 'host' })),
        [control('number', 'headcount', 'Số khách dự kiến'), control('currency', 'estimate', 'Kinh phí dự kiến')],
        control('budget', 'account', 'Khoản ngân sách', ownBudget),
        control('fileUpload', 'papers', 'Tài liệu'),
      ]),
      section('plan', 'Kế hoạch chuẩn bị', [
        table('jobs', 'Việc cần làm', [
          control('textBox', 'job', 'Công việc'),
          control('employee', 'doer', 'Người làm', me),
          control('department', 'doerUnit', 'Đơn vị'),
          control('date', 'due', 'Hạn', comingDay),
          control('singleCheck', 'urgency', 'Ưu tiên', manual('Thường', 'Gấp')),
          control('multiSelect', 'needs', 'Cần có', manual('Xe chở', 'Âm thanh', 'Bàn ghế', 'Nguồn điện')),
          control('tree', 'jobPlace', 'Nơi làm', fromSource('places')),
          control('number', 'hours', 'Số giờ', totalled),
          control('fileUpload', 'jobFiles', 'Tệp'),
        ]),
      ]),
      section('technical', 'Ý kiến kỹ thuật', [control('textArea', 'technicalNote', 'Thiết bị cần bố trí')]),
    ],
    creatorFills: ['about', 'plan'],
    steps: [
      [
        { id: 'event-content', name: 'Duyệt nội dung', by: [Hà, Bình], fills: ['about', 'plan'] },
        { id: 'event-technical', name: 'Duyệt kỹ thuật', by: [Hà, Dũng], fills: ['technical'] },
      ],
    ],
  })
