/*
 * Merges the samples of the four feature folders; if two had the same screen name, the later
 * spread would win.
 */
import type { Samples } from '../../../navigation/routes'
import { samples as externalFilters } from './filters/samples.ts'
import { samples as externalLists } from './lists/samples.ts'
import { samples as externalResults } from './results/samples.ts'
import { samples as externalTicket } from './ticket/samples.ts'

export const samples: Samples = { ...externalFilters, ...externalLists, ...externalResults, ...externalTicket }
