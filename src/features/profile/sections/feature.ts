import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { FamilyRecord } from '@/services/hr/profile'

declare module '@/navigation/routes' {
  interface Routes {
    ProfileGeneralInformation: undefined
    ProfileInformationWork: undefined
    ProfileInformationAddress: undefined
    ProfileFamilies: undefined
    ProfileFamilieDetail: {
      typeSetting: number
      typeChild?: number
      defaultValue: string
      /** The id of the family record; a new member has none. */
      childrenId?: Id
      employeeId: Id
      families: FamilyRecord
    }
    ProfileCustomDataStack: undefined
  }
}

export const profileSections = feature({
  routes: [
    'ProfileGeneralInformation',
    'ProfileInformationWork',
    'ProfileInformationAddress',
    'ProfileFamilies',
    'ProfileFamilieDetail',
    'ProfileCustomDataStack',
  ],
  screens: () => import('./screens'),
})
