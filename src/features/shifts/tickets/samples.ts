import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  rpzkShiftRequest: {},
  rpzk_shiftRequestDetail: { params: { shiftTicketId: 120, listId: [120, 119, 114], index: 0, typeTab: 1 } },
  rpzk_requestToChangeShift: {},
  shiftRequestHelpNote: {},
}
