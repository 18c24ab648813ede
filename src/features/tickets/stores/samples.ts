import type { Samples } from '../../../navigation/routes'
import { samples as ticketForm } from './form/samples.ts'
import { samples as ticketHandling } from './handling/samples.ts'
import { samples as ticketLists } from './lists/samples.ts'
import { samples as ownTickets } from './requester/samples.ts'

export const samples: Samples = { ...ticketForm, ...ticketHandling, ...ticketLists, ...ownTickets }
