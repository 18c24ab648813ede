import type { Samples } from '@/navigation/routes'

const requested = (id: string) => ({ as: 'Bình', params: { dataTicket: { id } } })

/** One that waits for its rating, one that can be cancelled, one that is rated. */
export const samples: Samples = {
  DetailTicketMainten: requested('6005'),
  DetailTicketSCM: requested('7003'),
  DetailTicketIOT: requested('8007'),
}
