import type { Samples } from '../../navigation/routes'
import { samples as booking } from './booking/samples.ts'
import { samples as documents } from './documents/samples.ts'

export const samples: Samples = { ...booking, ...documents }
