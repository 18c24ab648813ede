/*
 * Sample parameters for the screens of the set-up: a filled-in citizen card for the form, and for
 * the code step a small drawing that the flow test borrows too.
 */
import type { Samples } from '../../../../navigation/routes'

const dot =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkiLv5HwAEEAI3ZBnvTgAAAABJRU5ErkJggg=='

export const samples: Samples = {
  settingInfo: {},
  confirmInfo: {
    params: {
      fullName: 'NGUYỄN THỊ AN',
      idNumber: '079198012345',
      dateOfBirth: '12-03-1998',
      sex: 'Nữ',
      issueDate: '20-04-2023',
    },
  },
  usingAgree: {},
  createSignature: {},
  vertificationCode: { as: 'Bình', params: { signature: dot, isEdit: true } },
  createSuccess: {},
}
