/*
 * Gives sample entries for the feature's five routes. Only ModalScreenApproved has params, and its
 * idChosen matches the first department in data.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ApprovedWork: { as: 'Bình' },
  FilterScreenWork: { as: 'Bình' },
  ModalScreenApproved: {
    as: 'Bình',
    params: {
      newTitle: 'Đơn vị',
      type: 'departmentIds',
      data: [
        { id: 211, name: 'Cửa hàng Lê Lợi' },
        { id: 212, name: 'Cửa hàng Nguyễn Trãi' },
      ],
      idChosen: 211,
    },
  },
  CreateNewWorks: { as: 'Bình' },
  ApproveByCondition: { as: 'Bình' },
}
