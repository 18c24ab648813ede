import { get, gives } from '../transport/operation.ts'
import type { ViewSetting } from './profileRights.ts'

export const profileViewOperations = {
  /** What the organisation lets its employees see and change in their profiles. */
  getViewEmployee: get('hr', '/setting/getViewEmployee', () => ({}), gives<{ data: ViewSetting[] }>),
  /** The features that the organisation has switched on. */
  getOrgHamburger: get('hr', '/setting/getOrgHamburger', () => ({}), gives<{ data: { isESignature?: boolean } }>),
}
