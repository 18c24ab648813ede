import { feature } from '@/navigation/routes'
import { ticketForm } from './form/feature'
import { ticketHandling } from './handling/feature'
import { ticketLists } from './lists/feature'
import { maintenance } from './maintenance'
import { ownTickets } from './requester/feature'
import { support } from './support'

export const storeTickets = feature({
  parts: [maintenance, support, ticketLists, ticketForm, ticketHandling, ownTickets],
})
