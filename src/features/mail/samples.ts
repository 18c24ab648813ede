import type { Samples } from '../../navigation/routes'
import { samples as mailLists } from './lists/samples.ts'
import { samples as mailReading } from './reading/samples.ts'
import { samples as mailWriting } from './writing/samples.ts'

export const samples: Samples = { ...mailLists, ...mailReading, ...mailWriting }
