/*
 * Merges the samples of the attendance features into one object keyed by route; where two share a
 * key, the later spread replaces the earlier one.
 */
import type { Samples } from '../../navigation/routes'
import { samples as workApproval } from './approval/samples.ts'
import { samples as workList } from './approval/workList/samples.ts'
import { samples as checkIn } from './checkIn/samples.ts'
import { samples as createWork } from './createNewWorks/samples.ts'
import { samples as face } from './face/samples.ts'
import { samples as ownTime } from './ownTime/samples.ts'
import { samples as employeeRequests } from './requests/samples.ts'

export const samples: Samples = {
  ...workApproval,
  ...workList,
  ...checkIn,
  ...createWork,
  ...face,
  ...ownTime,
  ...employeeRequests,
}
