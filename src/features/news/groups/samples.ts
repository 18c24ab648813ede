/*
 * Example params with which the group routes can be opened, keyed by route name.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  DetailGroups: { params: { data: { id: 1101 } } },
  CreateGroups: { params: { data: null } },
  CreateGroupSocial: {},
  AddEmployList: { params: { data: { id: 1101 } } },
  RemoveGroups: { params: { id: 1112 } },
}
