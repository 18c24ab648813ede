import type { Samples } from '../../../navigation/routes'
import type { RMExplanation, RMHandleableDepartment } from '../../../services/tasks/risk/records'

// Nobody is named: people's names would be all that these pages ask for.
const explanation: RMExplanation = {
  id: '3303211-1',
  orderCode: 'GH3303001',
  status: 3,
  deadline: '2031-03-07T10:30:00Z',
  results: [
    {
      content: '<p>Hàng đã giao đúng quy trình, cửa hàng không giữ lại đơn nào.</p>',
      isConfirmResponsibility: false,
      createdAt: '2031-03-01T09:40:00Z',
      isReject: true,
      rejectedAt: '2031-03-03T02:15:00Z',
      reason: '<p>Chưa có <b>biên bản bàn giao</b>.</p>',
    },
    {
      content: '<p>Biên bản bàn giao kèm theo.</p>',
      isConfirmResponsibility: false,
      createdAt: '2031-03-04T09:40:00Z',
    },
  ],
}
const handleableDepartment: RMHandleableDepartment = {
  id: 3303211,
  ticketId: 3303,
  departmentId: 211,
  departmentName: 'Cửa hàng Lê Lợi',
  riskType: 2,
  status: 3,
  explanations: [explanation],
}

export const samples: Samples = {
  RMFormExplain: {
    as: 'Bình',
    params: { handleableDepartment, explanationId: explanation.id, groupIncidentType: 2 },
  },
  RMDetailExplain: { as: 'Bình', params: { handleableDepartment, explanation: { ...explanation, status: 2 } } },
  RMExplainOther: { as: 'Bình', params: { departmentName: 'Cửa hàng Lê Lợi', explanation } },
}
