import { useEffect } from 'react'
import { VelmoraIc } from '../../services/ic'
import { boundActions, useAppState } from '../../store'
import { useKept } from '../feed/memory'
import { ItemContent } from './ItemContent'

/** The polls in which the user may vote, as cards. Without any it takes no room. */
export function HomePolls() {
  const { value: polls = [], reload } = useKept('polls', VelmoraIc.getVotedByMe)
  const isOld = useAppState(state => state.app.isReloadHomeVoted)
  useEffect(() => {
    if (!isOld) return
    boundActions.reloadHomeVoted(false)
    reload()
  }, [isOld])
  return polls.map(poll => <ItemContent key={poll.id} item={poll} />)
}
