import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ListCheckPoint: { as: 'Bình' },
  FilterCheckPoint: { params: {} },
  FilterContent: { params: { type: 1, title: 'Mẫu chấm điểm', isMultiple: true } },
  EmployeeFilter: { params: {} },
}
