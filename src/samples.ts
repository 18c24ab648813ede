import { samples as home } from './home/samples.ts'
import { samples as shell } from './shell/samples.ts'

/** One set of parameters for each route, one line for each feature. */
export const samples = { ...shell, ...home }
