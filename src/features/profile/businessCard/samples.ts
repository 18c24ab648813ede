/*
 * Gives sample params for the card's routes: Zalo has an approved value, Telegram is allowed but
 * empty.
 */
import type { Samples } from '../../../navigation/routes'

const channels = {
  info: [{ typeId: 2, value: '0913145497' }],
  setting: [
    { type: 2, name: 'Zalo' },
    { type: 1, name: 'Telegram' },
  ],
}

export const samples: Samples = {
  CardBusiness: {},
  CardBusinessInfo: { params: channels },
  CardBusinessCreateQR: { params: { ...channels, isEdit: true } },
}
