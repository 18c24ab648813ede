import type { Samples } from '../../../navigation/routes'
import { samples as campaignForm } from './form/samples.ts'
import { samples as campaignHandling } from './handling/samples.ts'
import { samples as campaignLists } from './lists/samples.ts'
import { samples as campaignRequester } from './requester/samples.ts'

export const samples: Samples = { ...campaignForm, ...campaignHandling, ...campaignLists, ...campaignRequester }
