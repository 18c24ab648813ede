import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ApprovedLeaves: { as: 'Bình' },
  FilterApprovedLeaves: { as: 'Bình' },
  ApprovedLeaveDetail: { as: 'Bình', params: { item: { id: 11 } } },
}
