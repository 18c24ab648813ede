import { get, gives } from '../transport/operation.ts'

/** How many customers gave how many stars. */
export type RatingCount = { [Stars in 1 | 2 | 3 | 4 | 5 as `totalCount${Stars}Star`]?: number | string | null }

export const externalTicketOperations = {
  get_tfexTicket_count: get('tasks', '/externalTicket/get_tfexTicket_count', () => ({}), gives<{ data: RatingCount }>),
}
