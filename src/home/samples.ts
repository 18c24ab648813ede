/*
 * Gives one sample of parameters for each route named in the type; undefined stands for a route
 * opened without any.
 */
import type { Samples } from '../navigation/routes'

/**
 * The keys searchEmployee and SearchEmployee differ only in case and carry different parameters,
 * so a lookup must keep the spelling exactly.
 */
export const samples: Samples<
  | 'TabStack'
  | 'MenuApp'
  | 'Notification'
  | 'MoreSetting'
  | 'ChangePassword'
  | 'AddButtonScreen'
  | 'Report'
  | 'CardOfferService'
  | 'GameWheelFortune'
  | 'VotedScreenModal'
  | 'votedParticipant'
  | 'votedSetTime'
  | 'searchEmployee'
  | 'SearchEmployee'
> = {
  TabStack: undefined,
  MenuApp: undefined,
  Notification: undefined,
  MoreSetting: undefined,
  ChangePassword: undefined,
  AddButtonScreen: undefined,
  Report: undefined,
  CardOfferService: undefined,
  GameWheelFortune: undefined,
  VotedScreenModal: undefined,
  votedParticipant: undefined,
  votedSetTime: undefined,
  searchEmployee: { title: 'Thêm người tham gia' },
  SearchEmployee: { title: 'Thêm học viên', from: 'lnd_class', allowLoadMore: true },
}
