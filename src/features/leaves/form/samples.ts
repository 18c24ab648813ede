/*
 * Sample route parameters: none for a new leave, an item id for editing, a follower for the
 * picker.
 */
import type { Samples } from '../../../navigation/routes'

const follower = {
  id: 5103,
  userId: 'AP00103',
  fullName: 'Lê Thu Hà',
  jobtitleName: 'Trưởng phòng Nhân sự',
  check: true,
}

export const samples: Samples = {
  CreateLeaves: {},
  UpdateLeaves: { params: { item: { id: 11 } } },
  AddUserFollowLeaves: { params: { listUserParams: [follower] } },
}
