/*
 * Merges the samples of the feature's parts into one record keyed by route. If two parts name the
 * same route, the later spread silently replaces the earlier one, so the order matters as soon as
 * keys overlap.
 */
import type { Samples } from '../../navigation/routes'
import { samples as checkListCreation } from './create/samples.ts'
import { samples as checkListDetail } from './detail/samples.ts'
import { samples as evidence } from './evidence/samples.ts'
import { samples as checkListFilter } from './filter/samples.ts'
import { samples as failedChecks } from './issues/samples.ts'
import { samples as checkListLists } from './lists/samples.ts'
import { samples as qualityReport } from './report/samples.ts'
import { samples as scoring } from './scoring/samples.ts'

export const samples: Samples = {
  ...checkListCreation,
  ...checkListDetail,
  ...evidence,
  ...checkListFilter,
  ...failedChecks,
  ...checkListLists,
  ...qualityReport,
  ...scoring,
}
