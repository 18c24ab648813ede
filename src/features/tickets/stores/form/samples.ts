import type { Samples } from '@/navigation/routes'

const followers = { as: 'Bình', params: { title: 'Người theo dõi', listUserParams: [], departmentId: 211 } }
const form = { as: 'Bình', params: { dataUpdate: null, isAdmin: null, isAdminDepart: null } }
const list = ['Điện lạnh', 'Điện nước', 'Nội thất'].map(value => ({ value, label: value }))
const choice = { title: 'Hạng mục', list, itemCheck: list[0] }
const withGuide = { params: { ...choice, description: '<p>Chọn mục <b>gần nhất</b> với sự việc.</p>' } }

export const samples: Samples = {
  CreateMaintenScreen: form,
  CreateMaintenScreenSCM: form,
  CreateMaintenScreenIOT: form,
  ListChoice: withGuide,
  ListChoiceSCM: { params: choice },
  ListChoiceIOT: withGuide,
  AddUserFollow: followers,
  AddUserFollowSCM: followers,
  AddUserFollowIOT: followers,
}
