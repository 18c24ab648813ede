import { VelmoraIc } from '@/services/ic'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { useKept } from '../feed/memory'
import { ItemContent } from './ItemContent'

/** The polls in which the user may vote, as cards. Without any it takes no room. */
export function HomePolls() {
  const { value: polls = [], reload } = useKept('polls', VelmoraIc.getVotedByMe)
  useSignal(actions.reloadHomeVoted, reload)
  return polls.map(poll => <ItemContent key={poll.id} item={poll} />)
}
