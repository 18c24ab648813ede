/*
 * Example parameters for opening the two conclusion routes. Both share one conclusion without a
 * child list, so coveredRows gives just that row even where one answer covers all orders.
 */
import type { Samples } from '../../../navigation/routes'

const conclusion = {
  conclusionId: '3310-1',
  departmentId: 211,
  departmentName: 'Cửa hàng Lê Lợi',
  orderCode: 'GH3310001',
  conclusionInternalType: 2,
  request: { createdAt: '2031-03-05T03:00:00', deadline: '2031-03-09T10:00:00' },
}

export const samples: Samples = {
  RMFormAdditionalLiability: {
    as: 'Bình',
    params: { id: 3310, conclusion, groupIncidentType: 2, titleName: 'Bổ sung trách nhiệm đơn hàng GH3310001' },
  },
  RMDetailResponsibility: { as: 'Bình', params: { conclusion, typeConfirmation: 4 } },
}
