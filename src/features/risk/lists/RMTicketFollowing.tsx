import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { followingListType, votingStatus } from '@/services/tasks/risk/codes'
import { useAppState } from '@/store'
import { firstFollowingCondition } from './conditions'
import { followingCriteria } from './criteria'
import { TicketLists } from './TicketLists'

const tabs = votingStatus.map(({ key, value }) => ({ key, title: value }))

/** The tickets that the user follows. */
export default function RMTicketFollowing({ route: { params } }: ScreenProps<'RMTicketFollowing'>) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const ofList = { listType: String(followingListType), followingIds: String(zeniId) }
  return (
    <TicketLists
      title="Phiếu tôi theo dõi"
      params={params}
      tabs={tabs}
      ofTab={status => ({ query: '', page_Size: 20, status: String(status), ...ofList })}
      ofSearch={ofList}
      first={firstFollowingCondition}
      criteria={followingCriteria}
      onFilter={conditionProps => open('RMTicketFilterFollowing', { conditionProps })}
      emptyHint="Phiếu mà bạn theo dõi sẽ hiện ở đây."
    />
  )
}
