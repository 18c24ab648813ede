/*
 * Merges the samples of approval, form and history; where keys coincide, the later spread wins.
 */
import type { Samples } from '../../navigation/routes'
import { samples as leaveApproval } from './approval/samples.ts'
import { samples as leaveForm } from './form/samples.ts'
import { samples as leaveHistory } from './history/samples.ts'

export const samples: Samples = { ...leaveApproval, ...leaveForm, ...leaveHistory }
