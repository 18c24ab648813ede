import type { Screens } from '@/navigation/routes'

export const screens = {
  ProfileGeneralInformation: () => import('./ProfileGeneralInformation'),
  ProfileInformationWork: () => import('./ProfileInformationWork'),
  ProfileInformationAddress: () => import('./ProfileInformationAddress'),
  ProfileFamilies: () => import('./ProfileInformationFamilies'),
  ProfileFamilieDetail: () => import('./DetailFamilies'),
  ProfileCustomDataStack: () => import('./ProfileCustomData'),
} satisfies Screens
