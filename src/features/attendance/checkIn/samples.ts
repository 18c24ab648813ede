import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  CheckInV2: {},
  MapView: { params: { depLocation: '10.7769;106.7009;', tolerance: 200, location: '10.7762;106.7018' } },
}
