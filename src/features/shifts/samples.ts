import type { Samples } from '../../navigation/routes'
import { samples as shiftRegistration } from './registration/samples.ts'
import { samples as schedule } from './schedule/samples.ts'
import { samples as storeSchedule } from './store/samples.ts'
import { samples as shiftTickets } from './tickets/samples.ts'

export const samples: Samples = { ...shiftRegistration, ...schedule, ...storeSchedule, ...shiftTickets }
