import { dataOf } from '@/core/load/result'
import { FollowersSheet } from '@/record/page/FollowersSheet'
import { followerTexts } from '@/record/page/useFollowers'
import { externalOperations } from '@/services/tasks/external/operations'
import type { ExternalTicket } from '@/services/tasks/external/records'
import type { Shown } from './BlocksSheet'

type AddFollowerProps = Shown & {
  data: ExternalTicket
  /** The user handles the ticket, and so manages its followers. Whoever follows may stop in any case. */
  actionsFollow: boolean
  onChanged: (followers: number[]) => void
}

/** Who follows a customer ticket. */
export const AddFollower = ({ visible, close, data, actionsFollow, onChanged }: AddFollowerProps) => (
  <FollowersSheet
    isOpen={visible}
    onClose={close}
    followers={data.followers ?? []}
    canManage={actionsFollow}
    canLeave
    leaveTexts={followerTexts.remove}
    add={async ({ zeniId }) => dataOf(await externalOperations.tfticket_add_followers(data.id, [zeniId])).isSuccess}
    remove={async ({ zeniId }) => dataOf(await externalOperations.tfticket_remove_followers(data.id, zeniId)).isSuccess}
    onChanged={onChanged}
  />
)
