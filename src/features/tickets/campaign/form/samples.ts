/*
 * Opens three follower routes with the same sample params and user.
 */
import type { Samples } from '../../../../navigation/routes'

const followers = { as: 'Bình', params: { title: 'Người theo dõi', listUserParams: [], departmentId: 211 } }

export const samples: Samples = {
  AddUserFollow: followers,
  AddUserFollowSCM: followers,
  AddUserFollowIOT: followers,
}
