import type { Samples } from '../../navigation/routes'

export const samples: Samples = {
  TabStack: {},
  MenuApp: {},
  Notification: {},
  MoreSetting: {},
  ChangePassword: {},
  AddButtonScreen: {},
  Report: {},
  CardOfferService: {},
  GameWheelFortune: {},
  VotedScreenModal: {},
  votedParticipant: {},
  votedSetTime: {},
  searchEmployee: { params: { title: 'Thêm người tham gia' } },
  SearchEmployee: { params: { title: 'Thêm học viên', from: 'lnd_class', allowLoadMore: true } },
}
