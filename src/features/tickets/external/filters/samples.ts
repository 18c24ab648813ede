import type { Samples } from '../../../../navigation/routes'

export const samples: Samples = {
  Fillter_TFExternal_Assign: { as: 'Bình' },
  Fillter_TFExternal_Ass_Content: { as: 'Bình', params: { title: 'Người chịu trách nhiệm', type: 4 } },
}
