/*
 * Gives each route of this feature a user and, where the screen needs them, params to be opened
 * with.
 */
import type { Samples } from '../../../navigation/routes'

/**
 * Kind 2 matches the typeApplyTo passed to SelectTemplate, whose filter would otherwise leave its
 * list empty.
 */
const template = { id: 2, name: 'Thái độ phục vụ', typeApplyTo: 2 }

export const samples: Samples = {
  CreatePointScreen: { as: 'Bình' },
  ChoiceDepartScreen: {
    as: 'Bình',
    params: { list: [{ id: 'lê-lợi', type: 1, department_Id: 211, department_Name: 'Cửa hàng Lê Lợi' }] },
  },
  SelectTemplate: { as: 'Bình', params: { template, typeApplyTo: 2, dataTemplate: [template] } },
  SelectPersonByTemplate: { as: 'Bình', params: { template } },
  CreateIssue: { as: 'Bình' },
}
