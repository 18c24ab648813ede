import type { Samples } from '../../navigation/routes'
import { enumViewSetting } from '../../services/hr/profileItems.ts'

export const samples: Samples = {
  ProfileV2: {},
  fieldProfileModal: {
    params: {
      groupId: 1,
      typeSetting: enumViewSetting.Nation,
      defaultValue: 'Kinh',
      childrenId: 1,
      employeeId: 5101,
      isAutomatic: false,
    },
  },
}
