/*
 * Gives each route of this feature parameters with which it can be opened on its own. All three
 * entries rest on one made-up result or on nothing, and stores.test.tsx takes the same result as
 * the base of its permission cases.
 */
import { serviceOrigin } from '../../../core/hosts.ts'
import type { Samples } from '../../../navigation/routes'
import type { StoreResult } from './feature'

/**
 * Status 100 is the one that waits for approval. The tests rely on it, on the approver ids and on
 * departmentId 212, and they look up the sandbox task by this same taskId, so a change here has to
 * be made there too.
 */
const result: StoreResult = {
  taskId: 50103212,
  name: 'Sắp xếp quầy chính theo hình mẫu',
  deploymentId: 501,
  itemCode: '501-3',
  departmentId: 212,
  departmentName: 'Cửa hàng Phan Xích Long',
  zoneName: 'Vùng Miền Nam',
  startDate: '2026-03-02T00:00:00Z',
  endDate: '2026-03-09T16:59:00Z',
  deploymentStartDate: '2026-03-01T00:00:00Z',
  deploymentEndDate: '2026-03-20T16:59:00Z',
  status: 100,
  assignType: 1,
  assignTos: [{ userId: 200000000110, userName: 'Phan Quang Huy' }],
  storeApproveType: 1,
  settings: [0],
  attachments: [{ name: 'shop.png', url: `${serviceOrigin('static')}/pictures/shop.png`, size: 48_000 }],
  attachmentsSample: [{ name: 'office.png', url: `${serviceOrigin('static')}/pictures/office.png`, size: 48_000 }],
  attachmentsFile: [],
  completedDate: '2026-03-05T02:15:00Z',
  approvers: [{ zeniId: 200000000120, fullName: 'Đặng Phương Thảo' }],
  programApproverId: 200000000103,
  dept_Manager_Name: 'Phan Quang Huy',
  commentTokenByDept: 'deploy-task-50103212',
  logs: [
    {
      status: 100,
      departmentId: 212,
      createdAt: '2026-03-05T02:15:00Z',
      createdByName: 'Phan Quang Huy',
      description: 'Cửa hàng đã làm xong, nhờ anh chị xem giúp.',
    },
  ],
  childs: [],
}

/**
 * The opened result comes without checkGoBack and without programme types, so the right to decide
 * has to come from a role or from being named.
 */
export const samples: Samples = {
  ListDepart_Deploy: {
    as: 'Hà',
    params: { data_params: { deploymentId: 501, name: result.name }, itemCode: result.itemCode },
  },
  FilterDeployDetailStore: { as: 'Hà', params: {} },
  DetailStoreWorkScreen: { as: 'Hà', params: { data: [result], index: 0, title: result.name } },
}
