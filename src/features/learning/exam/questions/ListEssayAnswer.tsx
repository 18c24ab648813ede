import { memo, type ReactElement } from 'react'
import { rounded } from '@/core/text/rounded'
import { colors } from '@/kit/tokens'
import { EViewAnswerType, EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamItem, ExamOption } from '@/services/ic/learning/exam'
import { pointsText } from '../../common/rules'
import { byQuestion, isKey, isRight } from '../answers'
import { Options } from './Options'
import { marks, QuestionCard } from './QuestionCard'
import { QuestionList } from './QuestionList'
import { EssayReview, PairReview, WordReview } from './reviews'

type ListEssayAnswerProps = {
  /** The questions as the attempt had them. */
  data: ExamItem[]
  answersSelected?: ExamAnswerResult[] | null
  viewAnswerType?: number
  header?: ReactElement
}

/** A finished exam with its marks and points, and the right answers as far as its setting allows. */
export function ListEssayAnswer({ answersSelected, viewAnswerType, ...list }: ListEssayAnswerProps) {
  const entries = byQuestion(answersSelected)
  return (
    <QuestionList
      {...list}
      emptyText="Bài thi này không cho xem lại đáp án"
      renderQuestion={question => <Marked question={question} entry={entries.get(question.id)} view={viewAnswerType} />}
    />
  )
}

const Marked = memo(({ question, entry, view }: { question: ExamItem; entry?: ExamAnswerResult; view?: number }) => {
  const { questionType: kind, point } = question
  const showsKey = view === EViewAnswerType.AnswerQuestion
  const isGood = isRight(question, entry)
  const earned = isGood === undefined ? entry?.point : isGood ? point : 0
  const isUnmarked = typeof earned !== 'number'
  const markOf = (option: ExamOption, isOn: boolean) => {
    if (isKey(entry, option) && (isOn || showsKey)) return 'right'
    return isOn ? 'wrong' : undefined
  }
  return (
    <QuestionCard
      question={question}
      note={isUnmarked ? `–/${rounded(point)}` : pointsText(earned, point)}
      noteColor={isUnmarked ? colors.text.tertiary : marks[earned ? 'right' : 'wrong'].ink}
    >
      {kind === Kind.Essay ? (
        <EssayReview entry={entry} />
      ) : kind === Kind.WordFill ? (
        <WordReview entry={entry} showsKey={view !== EViewAnswerType.OnlyCountResult} />
      ) : kind === Kind.PairQuestion ? (
        <PairReview question={question} entry={entry} showsKey={showsKey} />
      ) : (
        <Options question={question} entry={entry} markOf={markOf} marksWords />
      )}
    </QuestionCard>
  )
})
