/*
 * Merges three sample maps into one; for a key found twice, the later spread wins.
 */
import type { Samples } from '../../navigation/routes'
import { samples as programmes } from './programmes/samples.ts'
import { samples as deploymentStores } from './stores/samples.ts'
import { samples as deploymentWorks } from './works/samples.ts'

export const samples: Samples = { ...programmes, ...deploymentStores, ...deploymentWorks }
