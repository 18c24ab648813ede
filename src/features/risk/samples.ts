import type { Samples } from '../../navigation/routes'
import { samples as riskConclusion } from './conclusion/samples.ts'
import { samples as riskExplaining } from './explaining/samples.ts'
import { samples as riskLists } from './lists/samples.ts'
import { samples as riskTicket } from './ticket/samples.ts'

export const samples: Samples = { ...riskConclusion, ...riskExplaining, ...riskLists, ...riskTicket }
