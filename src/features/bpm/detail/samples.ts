/*
 * Sample params for the feature's four screens, including a form that waits and one that is done.
 */
import type { Samples } from '../../../navigation/routes'

/**
 * The amounts agree: 100,000,000 less 40,000,000 used and 18,500,000 requested leaves 41,500,000.
 */
const record = {
  departmentId: 211,
  subAccountId: 6411,
  subAccountName: 'Thiết bị cửa hàng',
  expectedSpendDate: '2031-03-14T03:00:00.000Z',
  amountTotal: 100_000_000,
  amountUsed: 40_000_000,
  amountRequest: 18_500_000,
  amountRemaining: 41_500_000,
  isOverWarning: false,
  isOverDeny: false,
}

/**
 * Given a `flowId`, `loadForm` requests the flow alongside the form, not after it.
 */
export const samples: Samples = {
  FormDetailScreen: { as: 'Hà', params: { id: 'purchase-waiting', code: 'MS-0020', flowId: 'purchase' } },
  ProcessHistoryScreen: {
    params: { data: { id: 'purchase-done', createdBy: 200000000101, createdAt: '2024-03-04T02:15:00.000Z' } },
  },
  BudgetCheckingScreen: { params: { data: { responseCode: 200, records: [record] } } },
  GuideLineScreen: {
    params: {
      guideLine:
        '<h3>Trước khi tạo phiếu</h3><ol><li>Hỏi kho xem còn hàng tồn hay không.</li><li>Ghi <b>mỗi mặt hàng một dòng</b>.</li></ol>',
    },
  },
}
