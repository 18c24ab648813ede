import type { Samples } from '../../../../navigation/routes'

/** As a department's page opens it: the ticket is read, whichever of its departments the user handles. */
export const toRead = (id: number) => ({ data_props: { id }, hide_option: true })

export const samples: Samples = {
  DetailTicketExternal: { as: 'Bình', params: { data_props: { id: 7051 } } },
  DetailTicketExternalKorvo: { as: 'Khôi', params: toRead(7304) },
  DetailTicketExternal_PXD: { as: 'Phong', params: { data_props: { id: 7151 } } },
}
