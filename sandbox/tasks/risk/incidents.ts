/*
 * Supplies the incident data of risk tickets: a story for each risk type, and order rows whose
 * extra fields depend on that type. `ordersOf` computes codes, sums and staff from the ticket id
 * and the position of the order, without randomness, so a ticket keeps them from run to run. Loss
 * and expiry dates count back from the ticket's age, so that they come before its opening.
 */
import { ERMRiskType } from '../../../src/services/tasks/risk/codes.ts'
import type { RMIncidentRow } from '../../../src/services/tasks/risk/records.ts'
import { departments, people } from '../../company.ts'
import { daysAgo } from '../../time.ts'

const {
  POD,
  TICK_LOST,
  OUT_OF_DATE_OR_BACK_LOG,
  APPROPRIATE,
  RELEASE_CODE,
  LOSING_PARCEL,
  CHEAT_SALARY,
  CHEAT,
  CRACKY,
} = ERMRiskType

/** What has happened, as whoever opened the ticket wrote it. */
export const stories: Record<number, string> = {
  [POD]:
    '<p>Đối soát tuần này có đơn <b>thiếu chữ ký người nhận</b>. Xem <a href="https://huongdan.example/pod">quy định về chứng từ</a>.</p>',
  [TICK_LOST]: '<p>Các đơn dưới đây được báo mất khi kiểm kho cuối ngày.</p>',
  [OUT_OF_DATE_OR_BACK_LOG]: '<p>Đơn nằm kho quá 7 ngày mà chưa giao lại hoặc chuyển hoàn.</p>',
  [APPROPRIATE]: '<p>Tiền thu hộ <b>chưa nộp về công ty</b> sau ba lần nhắc.</p>',
  [RELEASE_CODE]: '<p>Mã đơn bị xả khỏi hệ thống khi hàng vẫn còn trên xe.</p>',
  [LOSING_PARCEL]: '<p>Bưu kiện rời kho trung chuyển nhưng không đến cửa hàng.</p>',
  [CHEAT_SALARY]: '<p>Số đơn tính lương cao hơn số đơn giao thành công.</p>',
  [CHEAT]: '<p>Nhiều đơn giao thành công trong một phút tại cùng một địa chỉ.</p>',
  [CRACKY]: '<p>Khách nhận hàng thấy <b>thùng bị móp, màn hình nứt</b>. Có ảnh kèm theo.</p>',
}

const reasons = [
  'Khách hẹn lại nhiều lần',
  'Sai số điện thoại người nhận',
  'Hàng cồng kềnh, thiếu xe',
  'Chưa quét mã khi nhập kho',
]

/**
 * Returns whole people, in the order of the company data; `ordersOf` and the explanations pick
 * from them by position.
 */
export const staffOf = (departmentId: number) =>
  people.all().filter(({ mainPosition }) => mainPosition?.departmentId === departmentId)

/** The orders of a ticket. They are spread over its departments, the first one taking most. */
export function ordersOf(ticketId: number, riskType: number, count: number, departmentIds: number[], age: number) {
  return Array.from({ length: count }, (_, n): RMIncidentRow => {
    // Positions 2, 5, 8 and so on go to the second department, the others to the first, and a
    // third gets none: 14 orders split into 10 and 4. Without a second department the first takes
    // all, and without any it is 211.
    const departmentId = departmentIds[n % 3 === 2 ? 1 : 0] ?? departmentIds[0] ?? 211
    const orderCode = `GH${ticketId}${String(n + 1).padStart(3, '0')}`
    // Lies between 180,000 and 1,655,000 in steps of 25,000. For ticket 3303 and n 0, 3303 * 37 is
    // 122,211, which leaves 51, so the sum is 1,455,000.
    const money = 180_000 + ((ticketId * 37 + n * 91) % 60) * 25_000
    // For n 0 the employees are the first two of the staff, for 1 the second, for 2 the first, for
    // 3 the second and third. A small department yields fewer, or none.
    const row = {
      orderCode,
      department: { departmentId, name: departments.find(departmentId)?.name ?? '' },
      employees: staffOf(departmentId)
        .slice(n % 2, (n % 2) + 1 + (n % 3 === 0 ? 1 : 0))
        .map(({ zeniId, fullName }) => ({ zeniId, name: fullName })),
    }
    switch (riskType) {
      case POD:
        // Has no `money`, like the default case, so a conclusion falls back to 50,000 for such an
        // order.
        return {
          ...row,
          salaryType: n % 4 === 3 ? [] : n % 2 ? [1] : [0, 2],
          contentOfPOD: n % 2 ? 'Ảnh chụp mờ, không đọc được tên' : 'Thiếu chữ ký người nhận',
        }
      case TICK_LOST:
        // One to three days before the ticket was opened.
        return { ...row, money, dateLost: daysAgo(age + 1 + (n % 3), '19:00') }
      case OUT_OF_DATE_OR_BACK_LOG:
        // The second has nothing to collect, and nobody knows yet what the fourth is worth.
        return {
          ...row,
          money: [money, 0, money, -1][n % 4],
          timeExpired: daysAgo(age + 2, '17:00'),
          reason: reasons[n % reasons.length],
        }
      case RELEASE_CODE:
      case LOSING_PARCEL:
      case CRACKY:
        return { ...row, money }
      case CHEAT_SALARY:
        return { ...row, money: 45_000 + n * 5_000, salaryType: [1, 3], reason: 'Quét giao hàng hai lần cho một đơn' }
      case APPROPRIATE:
        return { ...row, money, reason: 'Tiền thu hộ chưa nộp' }
      default:
        return { ...row, reason: 'Vị trí quét cách địa chỉ nhận 12 km' }
    }
  })
}
