import type { Samples } from '../../../navigation/routes'

export const samples: Samples = { ActiveGrading: { as: 'Bình' }, ListPointDepart: { as: 'Bình' } }
