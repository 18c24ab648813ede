/*
 * Gives each request route an `as` name and, where the screen takes any, its parameters; the
 * detail route's `itemChosen` is the same object as the first entry of its `listItem`.
 */
import type { Samples } from '@/navigation/routes'

export const createWork = { id: 700, dataId: null, type: 1, requestNote: '' }
export const approveWork = { id: 710, dataId: null, type: 3, requestNote: '' }
/**
 * Of these sample requests, only this one carries a `dataId`.
 */
export const cancelLeave = { id: 720, dataId: 15, type: 0, requestNote: '' }
export const unreadable = { id: 730, dataId: null, type: 1, requestNote: '' }

export const samples: Samples = {
  EmployeeRequest: { as: 'Bình' },
  FilterScreenRequest: { as: 'Bình' },
  ModalScreenRequest: {
    as: 'Bình',
    params: {
      newTitle: 'Vị trí công việc',
      type: 'jobtitleId',
      data: [
        { id: 1, name: 'Nhân viên bán hàng' },
        { id: 2, name: 'Thu ngân' },
      ],
      idChosen: null,
    },
  },
  DetailScreenRequest: {
    as: 'Bình',
    params: { itemChosen: createWork, listItem: [createWork, approveWork, cancelLeave, unreadable] },
  },
}
