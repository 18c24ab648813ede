import { feature } from '@/navigation/routes'
import { externalTickets } from './external/feature'
import { internalTickets } from './internal/feature'
import { storeTickets } from './stores/feature'

export const tickets = feature({ parts: [storeTickets, internalTickets, externalTickets] })
