import type { Samples } from '../../../navigation/routes'
import { ESearchEntityType } from '../../../services/tavro/enums.ts'

const id = 'purchase-waiting'
const data = [
  { type: ESearchEntityType.user, name: 'Trần Văn Bình', zeniId: 200000000102 },
  { type: ESearchEntityType.jobtitle, name: 'Kế toán viên', jobtitleId: 7 },
  { type: ESearchEntityType.company, name: 'Tất cả nhân viên' },
]

export const samples: Samples = {
  FollowerScreen: { params: { action: 'manage', id, hasPermission: true, data } },
  FollowerByTypeScreen: { params: { type: ESearchEntityType.user, formId: id, hasPermission: true } },
  QRScannerScreen: {},
}
