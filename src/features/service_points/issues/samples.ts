import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ListIssue: { as: 'Bình' },
  DetailIssue: { as: 'Bình', params: { id: 5001 } },
  FilterIssue: { as: 'Bình', params: {} },
  FilterIssueItem: { as: 'Bình', params: { title: 'Người xử lý', type: 5 } },
  FinishIssue: { as: 'Bình', params: { data: { id: 5001, code: 'C31-1', status: 1 } } },
}
