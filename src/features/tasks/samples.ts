/*
 * Joins the samples of three task folders; were a route in two, the later would win.
 */
import type { Samples } from '../../navigation/routes'
import { samples as taskForm } from './form/samples.ts'
import { samples as taskLists } from './lists/samples.ts'
import { samples as projects } from './projects/samples.ts'

export const samples: Samples = { ...taskForm, ...taskLists, ...projects }
