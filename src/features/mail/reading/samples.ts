import type { Samples } from '../../../navigation/routes'

export const samples: Samples = { DetailMail: { params: { row: { id: 7002 }, isNameActive: 'inbox?' } } }
