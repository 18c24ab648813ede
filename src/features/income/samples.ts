import type { Samples } from '../../navigation/routes'
import { samples as salary } from './salary/samples.ts'

export const samples: Samples = { ...salary }
