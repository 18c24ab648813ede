/*
 * Merges the samples of the bpm folders into one object, typed by the navigation's Samples.
 */
import type { Samples } from '../../navigation/routes'
import { samples as formControls } from './controls/gallery/samples.ts'
import { samples as formCreation } from './create/samples.ts'
import { samples as formDetail } from './detail/samples.ts'
import { samples as flows } from './flows/samples.ts'
import { samples as formFollowers } from './followers/samples.ts'
import { samples as formLists } from './lists/samples.ts'
import { samples as formTables } from './tables/samples.ts'

/**
 * Keys should differ between the folders: a later spread silently replaces an earlier entry with
 * the same key.
 */
export const samples: Samples = {
  ...formControls,
  ...formCreation,
  ...formDetail,
  ...flows,
  ...formFollowers,
  ...formLists,
  ...formTables,
}
