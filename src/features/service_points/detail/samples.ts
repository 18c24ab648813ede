import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  DetailPoint: { params: { data: { id: 1 } } },
  CheckListHistory: { params: { data: { id: 1 } } },
}
