import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  TaskAssignToMe: {},
  TaskAssignByMe: { as: 'Bình' },
  TaskFollowed: {},
  TaskApproved: { as: 'Hà' },
  TaskFilterScreen: { params: { listType: 1 } },
  TaskListScreen: { as: 'Bình', params: { project_id: 'p1' } },
}
