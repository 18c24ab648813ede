import { open } from '@/navigation/navigate'
import { Block } from '@/record/page/Block'
import { FollowerFaces } from '@/record/page/FollowerFaces'
import type { RMFollower, RMTicket } from '@/services/tasks/risk/records'
import { followerOf, rowOf } from './followers'

type FollowerProps = { ticket: RMTicket; onChanged: (followers: RMFollower[]) => void }

/** Who follows the ticket. A press opens their page, where some may change them. */
export function Follower({ ticket, onChanged }: FollowerProps) {
  const followers = ticket.followers ?? []
  const showAll = () =>
    open('AddUserFollowRMTicket', {
      data: ticket,
      listUserParams: followers.map(rowOf),
      changeData: rows => onChanged(rows.map(followerOf)),
    })
  return (
    <Block title="Người theo dõi">
      <FollowerFaces followers={followers.map(({ zeniId }) => Number(zeniId))} onPress={showAll} />
    </Block>
  )
}
