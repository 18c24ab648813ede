import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  CreateTaskScreen: { as: 'Bình' },
  CreateChildTaskScreen: { as: 'Bình', params: { taskParentId: '8002' } },
  TaskDetailScreen: { params: { task_id: '8002', project_id: 'p1' } },
  TaskChildDetailScreen: { params: { task_id: '8003' } },
}
