/*
 * Supplies sample params for each handling route: one ticket per type, opened as Trường.
 */
import type { Samples } from '@/navigation/routes'

const handled = (id: string) => ({ as: 'Trường', params: { dataTicket: { id } } })

export const samples: Samples = {
  ProcessTicketMainten: handled('6004'),
  ProcessTicketSCM: handled('7004'),
  ProcessTicketIOT: handled('8004'),
}
