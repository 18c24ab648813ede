/*
 * Names the person and the request for a sample visit.
 */
import type { Samples } from '../../../../navigation/routes'

export const samples: Samples = { DetailTicketInternal: { as: 'Hà', params: { data: { id: '1601' } } } }
