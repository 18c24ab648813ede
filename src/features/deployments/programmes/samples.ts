/*
 * Gives each screen name here an `as` value, and params to the two that carry them.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  Deployment: { as: 'Bình' },
  FilterDeployList: { as: 'Bình', params: { paramFilter: { deploymentTaskCountType: 1 } } },
  Detail_Deploy_New: { as: 'Bình', params: { dataId: 501 } },
  DeploymentWork: { as: 'Bình' },
  ProgramMe: { as: 'Hà' },
}
