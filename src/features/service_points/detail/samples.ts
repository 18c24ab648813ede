import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  DetailPoint: { as: 'Thảo', params: { data: { id: 7010 } } },
  CheckListHistory: { as: 'Thảo', params: { data: { id: 7010 } } },
}
