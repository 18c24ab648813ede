import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  RMTicketAssignedVotes: { as: 'Bình' },
  RMTicketBackLogs: { as: 'Bình' },
  RMTicketFollowing: {},
  RMTicketFilter: { as: 'Bình', params: { listTypeIndex: 0 } },
  RMTicketFilterFollowing: {},
}
