/*
 * Takes votes in polls and answers to question sets. Each request finds an open ballot the person
 * may see, checks the choices and then rewrites the voter lists kept on the options. A vote has no
 * record of its own: being in an option's list is the vote.
 */
import type { Id } from '../../../src/services/hr/employee.ts'
import { threadPollOperations as operations } from '../../../src/services/ic/threadPoll.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { type Choice, hasEnded, shownQuest } from './ballots.ts'
import { threadFor, threadsFor } from './records.ts'

function check(options: Choice[], ids: Id[], isMultiple?: boolean) {
  // Refuses an empty choice as well as an id from another ballot.
  if (!ids.length || ids.some(id => !options.some(option => option.id === id))) {
    throw new Refusal('Bạn chưa chọn câu trả lời.')
  }
  if (ids.length > 1 && !isMultiple) throw new Refusal('Chỉ được chọn một câu trả lời')
}

/**
 * Clears the person from every option before adding the new choices, so voting again replaces the
 * earlier vote and an empty list withdraws it.
 */
function choose(options: Choice[], ids: Id[], { zeniId }: Person) {
  for (const option of options) {
    option.voters = option.voters.filter(voter => voter !== zeniId)
    if (ids.includes(option.id)) option.voters.push(zeniId)
  }
}

function openPoll(pollId: Id, me: Person) {
  const poll = threadsFor(me)
    .flatMap(({ polls }) => polls)
    .find(({ id }) => id === pollId)
  if (!poll) throw new Refusal('Không tìm thấy bình chọn')
  // Applies to withdrawing too, so results stand once a poll has ended.
  if (hasEnded(poll)) throw new Refusal('Bình chọn đã kết thúc')
  return poll
}

answer(operations.votePollNew)(({ pollId, optionIds }, me) => {
  const { options, isMultiChoice } = openPoll(pollId, me)
  check(options, optionIds, isMultiChoice)
  choose(options, optionIds, me)
  return { data: true }
})

answer(operations.removePollNew)(({ pollId }, me) => {
  choose(openPoll(pollId, me).options, [], me)
  return { data: true }
})

answer(operations.answerQuestions)(({ threadId, questId, answers }, me) => {
  const quest = threadFor(threadId, me).questions.find(({ id }) => id === questId)
  if (!quest) throw new Refusal('Không tìm thấy câu hỏi')
  if (hasEnded(quest)) throw new Refusal('Đã hết thời gian trả lời')
  // Asks what this person would be shown at this moment. If that already marks a right answer,
  // answering again is refused; sets without right answers can be changed until they end.
  const knowsRight = shownQuest(quest, me)!.questions!.some(({ voteResult }) => voteResult?.some(one => one.isCorrect))
  if (knowsRight) throw new Refusal('Bạn đã xem đáp án nên không thể trả lời lại.')
  // A skipped question gives an empty list, which check refuses, so all must be answered together.
  const chosenFor = (id: Id) => answers.find(({ questionId }) => questionId === id)?.dbIds ?? []
  for (const { id, options, typeQuestion } of quest.questions)
    check(options, chosenFor(id), typeQuestion === 'Multiple')
  // A separate loop, so that a refusal on a later question leaves no earlier answer half saved.
  for (const { id, options } of quest.questions) choose(options, chosenFor(id), me)
  return { data: true }
})
