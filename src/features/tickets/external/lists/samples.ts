/*
 * Names the sample user that each list screen opens as.
 */
import type { Samples } from '../../../../navigation/routes'

export const samples: Samples = {
  TFExternal_Assign: { as: 'Bình' },
  TFExternal_Me: { as: 'Bình' },
  TFExternal_Follow: { as: 'Hà' },
}
