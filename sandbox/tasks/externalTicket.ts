/*
 * Answers the count of tickets by star with fixed totals, the same for everybody.
 */
import { externalTicketOperations } from '../../src/services/tasks/externalTicket.ts'
import { answer } from '../service.ts'

answer(externalTicketOperations.get_tfexTicket_count)(() => ({
  data: { totalCount1Star: 24, totalCount2Star: 12, totalCount3Star: 60, totalCount4Star: 264, totalCount5Star: 1240 },
}))
