import type { Samples } from '../../navigation/routes'
import { samples as external } from './external/samples.ts'
import { samples as internal } from './internal/samples.ts'
import { samples as stores } from './stores/samples.ts'

export const samples: Samples = { ...stores, ...internal, ...external }
