import type { Samples } from '../../../../navigation/routes'
import { getDataInternalTicket } from '../requestLists.ts'

export const samples: Samples = {
  InternalTicket: { params: getDataInternalTicket(null)[2] },
  Fillter_Ticket: { params: { firstKeyTab: 'contrusNotComplete' } },
  FillterContent_Ticket: { params: { title: 'Người tiếp nhận', type: 3 } },
}
