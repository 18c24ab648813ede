import { get, gives } from '../transport/operation.ts'
import type { Colleague, CompanyInfo, Id } from './employee.ts'

/** What the launch check asks. These load before sign-in, so nothing else belongs here. */
export const launchOperations = {
  getCheckAccount: get(
    'hr',
    '/account/getCheckAccount',
    (orgId: Id) => ({ orgId }),
    gives<{ data: { isAcceptable: boolean } }>,
  ),
  getColleague: get('hr', '/employee/getColleague', (userId: Id) => ({ userId }), gives<{ data: Colleague }>),
  /** Answers the fields themselves, without `data` around them. */
  getCompanyInfo: get('hr', '/company/getCompanyInfo', () => ({}), gives<CompanyInfo>),
}
