import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { toggled } from '@/core/toggled'
import { useFollowed } from '@/kit/useFollowed'
import { VelmoraIc } from '@/services/ic'
import { type HomePoll, optionFault } from '@/services/ic/poll'
import { boundActions, useAppState } from '@/store'
import { choicesOf, hasEnded, type ShownPoll, shownPoll, withVote } from './pollRules'

const reloadAll = () => boundActions.reloadHomeVoted(true)

/** A poll, and what its reader can do in it. */
export function usePoll(item: HomePoll) {
  // Nobody for the moment in which somebody signs out.
  const me = useAppState(state => state.app.colleague)
  const [poll, setPoll] = useFollowed(item, shownPoll)
  const [selection, setSelection] = useState<string[]>([])
  const [sent, setSent] = useState<string[]>([])
  const [newOption, setNewOption] = useState('')
  /** Nothing until the user has turned to one of the two views. */
  const [wantsResults, setWantsResults] = useState<boolean>()

  const change = (next: ShownPoll) => {
    setPoll(next)
    // Others have voted meanwhile. This also drops an older list that is still on its way.
    reloadAll()
  }
  const show = (codes: string[]) => {
    if (me) change(withVote(poll, me, codes))
    setSelection([])
    setWantsResults(undefined)
  }
  const vote = useAction(
    (codes: string[]) => {
      setSent(codes)
      return VelmoraIc.postVoted(poll.id, codes)
    },
    { onRefusedOrLost: reloadAll, onDone: (_, codes) => show(codes) },
  )
  const withdraw = useAction(() => VelmoraIc.postRemoveVoted(poll.id), {
    failure: 'Có lỗi xảy ra.',
    onRefusedOrLost: reloadAll,
    onDone: () => show([]),
  })
  const addOption = useAction(
    async () => {
      // Those that are there may say the same among themselves.
      const fault = poll.items.map(({ name }) => optionFault([name, newOption])).find(Boolean)
      if (fault) throw new ServiceFailure(fault)
      return VelmoraIc.addVotedOption(poll.id, newOption.trim())
    },
    {
      onRefusedOrLost: reloadAll,
      onDone({ data }) {
        change(shownPoll({ ...poll, items: [...poll.items, data] }))
        setNewOption('')
      },
    },
  )

  const own = choicesOf(poll, me?.zeniId)
  const isVoted = own.length > 0
  const isEnded = hasEnded(poll)
  const isMultiple = poll.settings.includes('IsMultipleOptions')
  const isCreator = isSameId(poll.createByUser?.zeniId, me?.zeniId)
  const canSeeResults = isVoted || isCreator || !poll.settings.includes('IsHideResultsVoted')
  return {
    poll,
    isVoted,
    isEnded,
    isMultiple,
    isCreator,
    canSeeResults,
    showsResults: canSeeResults && (wantsResults ?? (isVoted || isEnded)),
    turnTo: (view: 'options' | 'results') => setWantsResults(view === 'results'),
    /** The codes of the marked options: on their way, voted, or only chosen. */
    chosen: vote.isBusy ? sent : isVoted ? own : selection,
    choose: (code: string) => {
      if (!isMultiple) vote([code])
      else setSelection(old => toggled(old, code))
    },
    vote,
    withdraw,
    newOption,
    setNewOption,
    addOption,
  }
}
export type PollState = ReturnType<typeof usePoll>
