import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { useOnceDrawn } from '@/kit/fields/useOnceDrawn'
import { Text } from '@/kit/text/Text'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { ThreadQuest, ThreadQuestion } from '@/services/ic/threadPoll'
import { BallotCard, OptionRow, ResultRow } from './rows'
import { formatThreadDateTime, hasEnded } from './tally'

type QuestItemProps = { questItem: ThreadQuest; threadId: Id; loadData: () => Promise<boolean> }

function endText(quest: ThreadQuest) {
  if (hasEnded(quest)) return 'Đã hết thời gian trả lời'
  return quest.isEndDate ? `Trả lời đến ${formatThreadDateTime(quest.endDate)}` : 'Không giới hạn thời gian trả lời'
}

/** Questions that are answered together. The answers can be changed until the end, or until the right ones are told. */
export function QuestItem({ questItem, threadId, loadData }: QuestItemProps) {
  const { id, title } = questItem
  const questions = questItem.questions ?? []
  const [choices, setChoices] = useState<Record<Id, Id[]>>({})
  const [isChanging, setIsChanging] = useState(false)
  /** Whoever changes their answers begins with the earlier ones. */
  const choiceIn = (all: typeof choices, { id, myVotes }: ThreadQuestion) =>
    all[id] ?? (myVotes ?? []).map(({ dbId }) => dbId)
  const answers = questions.map(question => ({ questionId: question.id, dbIds: choiceIn(choices, question) }))
  const send = useAction(() => VelmoraIc.answerQuestions(threadId, id, answers), {
    success: 'Đã gửi câu trả lời',
    onRefusedOrLost: loadData,
    onDone: async () => (await loadData()) && setIsChanging(false),
  })
  // An answer right before it counts, also where both taps had to wait for a busy phone.
  const sendAll = useOnceDrawn(() => answers.every(({ dbIds }) => dbIds.length) && send())

  const isExpired = hasEnded(questItem)
  const isAnswered = questions.every(({ myVotes }) => myVotes?.length)
  const isTold = questions.some(({ voteResult }) => voteResult?.some(({ isCorrect }) => isCorrect))
  const isOpen = !isExpired && (!isAnswered || isChanging)
  return (
    <BallotCard title={title} note={endText(questItem)}>
      {questions.map((question, index) => (
        <VoteQuestionItem
          key={question.id}
          data={question}
          index={index}
          isOpen={isOpen}
          choice={choiceIn(choices, question)}
          onChoose={change => setChoices(old => ({ ...old, [question.id]: change(choiceIn(old, question)) }))}
        />
      ))}
      {isOpen && (
        <Button
          text="Gửi câu trả lời"
          size="32"
          disabled={answers.some(({ dbIds }) => !dbIds.length)}
          isLoading={send.isBusy}
          onPress={() => sendAll()}
        />
      )}
      {questions.length > 0 && !isOpen && !isExpired && !isTold && (
        <Button text="Trả lời lại" size="32" hierarchy="secondary-gray" onPress={() => setIsChanging(true)} />
      )}
    </BallotCard>
  )
}

type QuestionProps = {
  data: ThreadQuestion
  index: number
  /** It takes answers. Otherwise it shows the results, where there are any. */
  isOpen: boolean
  choice: Id[]
  onChoose: (change: (choice: Id[]) => Id[]) => void
}

function VoteQuestionItem({ data, index, isOpen, choice, onChoose }: QuestionProps) {
  const { name, typeQuestion, myVotes, voteResult } = data
  const isMultiple = typeQuestion === 'Multiple'
  const earlier = (myVotes ?? []).map(({ dbId }) => dbId)
  const countVote = voteResult?.flatMap(({ votes }) => votes ?? []).length ?? 0
  return (
    <View role="group" aria-label={name} style={styles.question}>
      <Text preset="App/Body/14 - Semi Bold" text={`${index + 1}. ${name || '-'}`} />
      {data.options?.map(({ id, dbId, name }) => {
        const { votes = null, isCorrect } = voteResult?.find(result => isSameId(result.dbId, dbId)) ?? {}
        return voteResult && !isOpen ? (
          <ResultRow
            key={id}
            {...{ name, votes, isCorrect }}
            count={votes?.length ?? 0}
            totalVote={countVote}
            isMine={earlier.includes(dbId)}
          />
        ) : (
          <OptionRow
            key={id}
            {...{ name, isMultiple }}
            isChecked={choice.includes(dbId)}
            disabled={!isOpen}
            onPress={() => onChoose(old => (isMultiple ? toggled(old, dbId) : [dbId]))}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({ question: { gap: 8, marginBottom: 4 } })
