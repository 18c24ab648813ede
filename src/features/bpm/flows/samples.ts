import type { Samples } from '../../../navigation/routes'
import { EActionStatus, EConditionOption, EProcessActionType } from '../../../services/tavro/enums.ts'
import type { ProcessAction } from '../../../services/tavro/process.ts'

const { start, confirmation, api, flow } = EProcessActionType
const steps: ProcessAction[][] = [
  [{ id: 'start', name: 'Bắt đầu', type: start }],
  [
    {
      id: 'content',
      name: 'Duyệt nội dung',
      type: confirmation,
      status: EActionStatus.confirmed,
      confirmationInfo: { validConfirmers: [200000000102, 200000000103] },
    },
    { id: 'technical', name: 'Duyệt kỹ thuật', type: confirmation, status: EActionStatus.rejected },
  ],
  [
    {
      id: 'order',
      name: 'Tạo đơn đặt hàng',
      type: api,
      actionAPI: { errorResponse: 'timeout' },
      activationSetting: { conditionOption: EConditionOption.byCondition },
    },
  ],
  [
    {
      id: 'handover',
      name: 'Bàn giao thiết bị',
      type: flow,
      actionFlow: {
        toFlowId: 'purchase',
        createFor: { actionIds: ['purchase-pay'], isCreateForCreator: true, customEmployeeZeniIds: [200000000104] },
      },
    },
  ],
]

export const samples: Samples = {
  FlowListScreen: {},
  FlowSearchingScreen: {},
  SearchScreen: {},
  FlowListByConditionScreen: { params: { flowGroupId: 'people', count: 3, title: 'Nhân sự' } },
  FlowDetailScreen: { params: { flow: { id: 'purchase', title: 'Đề nghị mua sắm' } } },
  FlowProcessDetailScreen: {
    params: {
      flow: {
        title: 'Tổ chức sự kiện',
        process: steps.map((actions, index) => ({ id: `step-${index}`, actions })),
        costControl: { checkBudgetActionIds: ['start', 'content'], keepMoneyActionIds: ['content'] },
      },
    },
  },
  FlowGuideScreen: { params: { guideLine: '<p>Mỗi hoá đơn có <b>một dòng phân bổ</b>, theo cùng thứ tự.</p>' } },
}
