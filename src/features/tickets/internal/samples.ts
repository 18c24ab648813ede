import type { Samples } from '../../../navigation/routes'
import { samples as requestCreation } from './create/samples.ts'
import { samples as requestDetail } from './detail/samples.ts'
import { samples as requestLists } from './lists/samples.ts'

export const samples: Samples = { ...requestCreation, ...requestDetail, ...requestLists }
