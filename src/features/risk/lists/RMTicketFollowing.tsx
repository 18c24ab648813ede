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
  return (
    <TicketLists
      title="Phiếu tôi theo dõi"
      params={params}
      tabs={tabs}
      ofTab={status => ({ ...firstFollowingCondition, status: String(status) })}
      ofList={{ page_Size: 20, listType: String(followingListType), followingIds: String(zeniId) }}
      criteria={followingCriteria}
      onFilter={filtering => open('RMTicketFilterFollowing', filtering)}
      emptyHint="Phiếu mà bạn theo dõi sẽ hiện ở đây."
    />
  )
}
