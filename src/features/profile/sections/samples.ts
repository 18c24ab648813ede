import type { Samples } from '../../../navigation/routes'
import { enumViewSetting } from '../../../services/hr/profileItems.ts'

const mother = {
  id: 51011,
  employeeId: 5101,
  name: 'Huỳnh Thị Mai',
  gender: 0,
  birthday: '1976-11-02',
  relationshipId: 2,
  relationshipName: 'Mẹ',
  phone: '0907750526',
  isDependent: true,
  fromDate: '2025-01-01',
  type: 2,
}

export const samples: Samples = {
  ProfileGeneralInformation: {},
  ProfileInformationWork: { as: 'Hà' },
  ProfileInformationAddress: {},
  ProfileFamilies: {},
  ProfileFamilieDetail: {
    params: {
      typeSetting: enumViewSetting.Families,
      defaultValue: mother.name,
      childrenId: mother.id,
      employeeId: mother.employeeId,
      families: mother,
    },
  },
  ProfileCustomDataStack: {},
}
