import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { ExamAnswerResult, ExamItem } from '@/services/ic/learning/exam'
import { checkWord, optionsOf, partnerOf } from '../answers'
import { MarkIcon } from './Options'
import { type Mark, marks } from './QuestionCard'

export const Caption = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} text={text} />
)

const AnswerBox = ({ text, mark }: { text?: string; mark?: Mark }) => (
  <View style={[field.box, mark && { borderColor: marks[mark].frame }]}>
    <Text style={field.text} text={text} />
    {mark && <MarkIcon mark={mark} />}
  </View>
)

type ReviewProps = { entry?: ExamAnswerResult; showsKey: boolean }

export function WordReview({ entry, showsKey }: ReviewProps) {
  const { given, accepted, match } = checkWord(entry)
  return (
    <View style={styles.block}>
      <Caption text="Câu trả lời" />
      <AnswerBox text={given} mark={match < 0 ? 'wrong' : 'right'} />
      {showsKey && <Caption text="Đáp án đúng" />}
      {showsKey && (
        <Text color="#021337">
          {accepted.map((text, index) => (
            <Fragment key={index}>
              {index > 0 && ' / '}
              {index === match ? <Text preset="App/Body/14 - Semi Bold" color="#1D7859" text={text} /> : text}
            </Fragment>
          ))}
        </Text>
      )}
    </View>
  )
}

export const PairReview = ({ question, entry, showsKey }: ReviewProps & { question: ExamItem }) =>
  optionsOf(question).map((left, index) => {
    const given = partnerOf(question, entry, left)
    const key = question.answerMapOptions?.find(({ id }) => id === left.answerMapOptionId)
    return (
      <View key={left.id} style={[styles.block, showsKey && index > 0 && styles.divided]}>
        <Text text={left.name} />
        <AnswerBox text={given?.name} mark={given && given === key ? 'right' : 'wrong'} />
        {showsKey && (
          <Text color={colors.text.tertiary}>
            {'Đáp án đúng '}
            <Text preset="App/Body/14 - Semi Bold" color={marks.right.ink} text={key?.name} />
          </Text>
        )}
      </View>
    )
  })

export const EssayReview = ({ entry }: { entry?: ExamAnswerResult }) => (
  <View style={styles.block}>
    <Caption text="Câu trả lời" />
    <AnswerBox text={entry?.essayAnswer || 'Chưa trả lời'} />
  </View>
)

/** The frame of an answer, given or still to give. */
export const field = StyleSheet.create({
  box: {
    ...commonStyle.rowCenter,
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: borderRadius.input,
    borderWidth: 1,
    borderColor: '#D9DCE1',
  },
  text: { flex: 1 },
})

const styles = StyleSheet.create({
  block: { gap: 6 },
  divided: { paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
