import type { Samples } from '../../navigation/routes'

const action = { type: 1, forMe: false, isCurrentWaiting: false, isDone: false, status: 1 }
const listProcess = [
  {
    actions: [
      {
        ...action,
        approveActionId: 'a',
        name: 'Quản lý trực tiếp duyệt',
        isDone: true,
        status: 3,
        isCheckBudgetCondition: true,
        approved: { approvedByUser: 200000000102, reason: 'Đồng ý theo đề xuất.', decidedAt: '2026-06-18T02:15:00Z' },
      },
    ],
  },
  {
    actions: ['Nhân sự duyệt', 'Phòng CNTT thẩm định'].map((name, i) => ({
      ...action,
      approveActionId: name,
      name,
      isCurrentWaiting: true,
      status: 2,
      handlerId: 200000000103 + i,
    })),
  },
  { actions: [{ ...action, approveActionId: 'c', name: 'Kế toán hoàn tất', type: 2 }] },
]

export const samples: Samples = {
  EformOfMe: {},
  EformWaitApprove: { as: 'Hà' },
  FillterEform: { params: {} },
  ChildFillter: { params: { type: 1, place: 'Quy trình' } },
  EformDetail: { as: 'Hà', params: { row: { id: 'eform-1' }, listData: [{ id: 'eform-1' }, { id: 'eform-2' }] } },
  Process_Eform_Detail: { params: { listProcess, data: { code: 'PYC00003', formName: 'Đề nghị mua sắm thiết bị' } } },
}
