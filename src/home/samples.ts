import type { Samples } from '../navigation/routes'

export const samples: Samples<
  | 'TabStack'
  | 'MenuApp'
  | 'Notification'
  | 'MoreSetting'
  | 'AddButtonScreen'
  | 'Report'
  | 'CardOfferService'
  | 'GameWheelFortune'
  | 'VotedScreenModal'
  | 'votedParticipant'
  | 'votedSetTime'
  | 'searchEmployee'
> = {
  TabStack: undefined,
  MenuApp: undefined,
  Notification: undefined,
  MoreSetting: undefined,
  AddButtonScreen: undefined,
  Report: undefined,
  CardOfferService: undefined,
  GameWheelFortune: undefined,
  VotedScreenModal: undefined,
  votedParticipant: undefined,
  votedSetTime: undefined,
  searchEmployee: { title: 'Người tham gia' },
}
