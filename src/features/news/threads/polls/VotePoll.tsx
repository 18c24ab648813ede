import { useEffect, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { useOnceDrawn } from '@/kit/fields/useOnceDrawn'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ThreadPoll, ThreadPollOption } from '@/services/ic/threadPoll'
import { useAppState } from '@/store'
import { forumBody } from '../../shared/forumBody'
import { BallotCard, OptionRow, ResultRow } from './rows'
import { bottomText, getVoteResult, hasEnded, hasVoteOf } from './tally'

/** One poll of the thread `dataId`. After a vote it reads its results by itself, and leaves the thread as it is. */
export function VotePoll({ data, dataId }: { data: ThreadPoll; dataId: Id }) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)

  /** Without a vote the marks stay, so that who chooses again begins with their last choice. */
  function findMe(dataVote: ThreadPoll, chosen: Id[] = []) {
    const mine = (dataVote.options ?? []).filter(({ votes }) => hasVoteOf(votes, zeniId)).map(({ id }) => id)
    const meVote = mine.length > 0
    return { dataVote, meVote, chosen: !meVote ? chosen : dataVote.isMultiChoice ? mine : mine.slice(0, 1) }
  }
  const init = (chosen?: Id[]) => ({ ...findMe(data, chosen), isExpried: hasEnded(data) })
  const [{ dataVote, meVote, chosen, isExpried }, setState] = useState(init)
  useEffect(() => setState(old => init(old.chosen)), [JSON.stringify(data)])

  async function loadData(isRefused?: boolean) {
    const thread = await dataIfAny(VelmoraIc.getThreadDetail(dataId, await forumBody()))
    const poll = thread?.polls?.find(({ id }) => isSameId(id, data.id))
    // It may have ended while it was on the screen.
    if (poll) {
      setState(old => ({ ...old, ...findMe(poll, old.chosen), isExpried: isRefused ? hasEnded(poll) : old.isExpried }))
    }
    return !!poll
  }
  const vote = useAction(
    (options: ThreadPollOption[]) =>
      VelmoraIc.votePollNew({
        optionIds: options.map(({ id }) => id),
        threadId: dataVote.tokenId,
        pollId: options[0]!.pollId,
      }),
    {
      failure: 'Bình chọn thất bại',
      onRefusedOrLost: () => loadData(true),
      onDone: async () =>
        (await loadData()) || ToastShow('info', 'Đã ghi nhận bình chọn, nhưng chưa tải được kết quả.'),
    },
  )
  const removePoll = useAction(() => VelmoraIc.removePollNew(dataVote.id), {
    onRefusedOrLost: () => loadData(true),
    onDone() {
      setState(old => ({ ...old, meVote: false }))
      return loadData()
    },
  })

  const { title, isMultiChoice, isAnonymousVoting } = dataVote
  const options = dataVote.options ?? []
  const { userVote, voteResult } = getVoteResult(options)
  const listVote = chosen.flatMap(id => options.find(option => option.id === id) ?? [])
  const voteItemMuti = ({ id }: ThreadPollOption) => setState(old => ({ ...old, chosen: toggled(old.chosen, id) }))
  // A tick right before it counts, also where both taps had to wait for a busy phone.
  const send = useOnceDrawn(() => listVote.length && vote(listVote))
  const isBusy = vote.isBusy || removePoll.isBusy
  return (
    <BallotCard title={title} note={bottomText(data, { userVote, meVote, isExpried })}>
      {options.map(option =>
        meVote || isExpried ? (
          <ResultRow
            key={option.id}
            name={option.name}
            votes={option.votes}
            {...voteResult[option.id]!}
            isMine={hasVoteOf(option.votes, zeniId)}
            isAnonymous={isAnonymousVoting}
          />
        ) : (
          <OptionRow
            key={option.id}
            name={option.name}
            isMultiple={isMultiChoice}
            isChecked={chosen.includes(option.id)}
            disabled={isBusy}
            onPress={() => (isMultiChoice ? voteItemMuti(option) : vote([option]))}
          />
        ),
      )}
      {meVote && !isExpried && (
        <Button text="Chọn lại" size="32" hierarchy="secondary-gray" isLoading={isBusy} onPress={() => removePoll()} />
      )}
      {isMultiChoice && !meVote && (
        <Button
          text="Bình chọn"
          size="32"
          disabled={isExpried || !listVote.length}
          isLoading={isBusy}
          onPress={() => send()}
        />
      )}
    </BallotCard>
  )
}
