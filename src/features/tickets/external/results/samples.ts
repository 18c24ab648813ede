/*
 * Gives each of the three department screens an employee and parameters to open it with, always
 * for the department 211.
 */
import type { Samples } from '../../../../navigation/routes'

/** The store's part in a ticket. */
export const storeIn = (ticketId: number) => ({
  data_props: { ticketId, departmentId: 211 },
  is_type_item: 'is_assign' as const,
})

export const samples: Samples = {
  DetailTicketDepart: { as: 'Bình', params: storeIn(7006) },
  DetailTicketKorvoDepart: { as: 'Khôi', params: storeIn(7304) },
  DetailTicketDepart_PXD: { as: 'Phong', params: storeIn(7104) },
}
