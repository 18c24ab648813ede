import { memo, type ReactElement, useState, useSyncExternalStore } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamItem, ExamOption } from '@/services/ic/learning/exam'
import type { AnswerSheet, Choices } from '../answerSheet'
import { byQuestion, isAnswered, isKey, optionsOf, partnerOf, textOf, wordsOf } from '../answers'
import { Options } from './Options'
import { QuestionCard } from './QuestionCard'
import { QuestionList } from './QuestionList'
import { EssayReview, field, PairReview, WordReview } from './reviews'
import { TextEditor } from './TextEditor'

type ListQuestionProps = {
  /** Numbered by `mappingData`. */
  data: ExamItem[]
  /** Takes the choices. */
  sheet?: AnswerSheet
  /** Without a `sheet`: answers that are only read, marked right and wrong. */
  answersSelected?: ExamAnswerResult[] | null
  /** By question: answers that were given, but whose save failed. */
  unsaved?: ReadonlyMap<string, ExamAnswerResult>
  lessonType?: number
  /** No more answers are taken, but for the text in an open editor. */
  isLocked?: boolean
  marksMissing?: boolean
  header?: ReactElement
  toRow?: { index: number }
}

/** An editor, or with `left` the picker of its partner. */
type Opened = { question: ExamItem; left?: ExamOption }

export function ListQuestion(props: ListQuestionProps) {
  const { data, lessonType, header, toRow, unsaved, sheet, isLocked, marksMissing } = props
  const { onSelectAnswer, onSelectMultiChoice, onSelectPairAnswer, onSaveAgain } = sheet?.choices ?? {}
  const entries = byQuestion(props.answersSelected)
  const [opened, setOpened] = useState<Opened>()
  const close = () => setOpened(undefined)
  const { question, left } = opened ?? {}
  const entry = question && sheet?.entryOf(question)
  return (
    <>
      <QuestionList
        {...{ data, lessonType, header, toRow }}
        emptyText="Chưa có câu hỏi nào"
        renderQuestion={one =>
          !sheet ? (
            <Checked question={one} entry={entries.get(one.id)} />
          ) : (
            <Asked
              question={one}
              sheet={sheet}
              unsaved={unsaved?.get(one.id)}
              marksMissing={marksMissing}
              {...(!isLocked && {
                onChoose: one.questionType === Kind.MultiChoice ? onSelectMultiChoice : onSelectAnswer,
                onOpen: setOpened,
                onSaveAgain,
              })}
            />
          )
        }
      />
      <ChoiceSheet
        isOpen={!!left && !isLocked}
        onClose={close}
        title={left?.name ?? ''}
        items={question?.answerMapOptions?.map(({ id, name = '' }) => ({ id, name }))}
        // Answers may be long, and begin alike.
        renderItem={({ name }) => (name ? <Text preset="App/Body/16 - Regular" text={name} /> : undefined)}
        chosen={question && left && partnerOf(question, entry, left)}
        onChoose={right => question && left && onSelectPairAnswer?.(question, left, right)}
      />
      <TextEditor
        question={left ? undefined : question}
        given={question ? textOf(question, unsaved?.get(question.id) ?? entry) : ''}
        isLocked={isLocked}
        onDone={onSelectAnswer}
        onClose={close}
      />
    </>
  )
}

type AskedProps = {
  question: ExamItem
  sheet: AnswerSheet
  /** The answer that was given, but not saved. */
  unsaved?: ExamAnswerResult
  marksMissing?: boolean
  onChoose?: Choices['onSelectMultiChoice']
  onOpen?: (opened: Opened) => void
  onSaveAgain?: Choices['onSaveAgain']
}

const Asked = memo(({ question, sheet, unsaved, marksMissing, onChoose, onOpen, onSaveAgain }: AskedProps) => {
  const { questionType: kind, order } = question
  const entry = useSyncExternalStore(sheet.subscribe, () => sheet.entryOf(question))
  const isMissing = marksMissing && !isAnswered(entry)
  return (
    <QuestionCard
      question={question}
      note={unsaved ? 'Chưa được lưu' : isMissing ? 'Chưa trả lời' : undefined}
      noteColor={unsaved ? colors.red : colors.labels.warning}
      isFramed={isMissing || !!unsaved}
    >
      {kind === Kind.Essay || kind === Kind.WordFill ? (
        <Field
          label={`Trả lời câu ${order}`}
          value={textOf(question, entry)}
          placeholder="Chạm để trả lời"
          icon="edit"
          onPress={onOpen && (() => onOpen({ question }))}
        />
      ) : kind === Kind.PairQuestion ? (
        optionsOf(question).map(left => (
          <View key={left.id} style={styles.pair}>
            <Text text={left.name} />
            <Field
              label={`Ghép với: ${left.name}`}
              value={partnerOf(question, entry, left)?.name}
              placeholder="Chọn đáp án"
              icon="chevron_down"
              onPress={onOpen && (() => onOpen({ question, left }))}
            />
          </View>
        ))
      ) : (
        <Options question={question} entry={entry} onChoose={onChoose} />
      )}
      {unsaved && (
        <View style={styles.unsaved}>
          <View style={field.text}>
            <Text color={colors.red} text="Câu trả lời mới nhất của bạn chưa được lưu." />
            <Text numberOfLines={3} text={wordsOf(question, unsaved)} />
          </View>
          <Button text="Lưu lại" size="32" disabled={!onSaveAgain} onPress={() => onSaveAgain?.(question)} />
        </View>
      )}
    </QuestionCard>
  )
})

type FieldProps = { label: string; value?: string; placeholder: string; icon: IconName; onPress?: () => void }

const Field = ({ label, value, placeholder, icon, onPress }: FieldProps) => (
  <Pressable aria-label={label} accessibilityHint={value} disabled={!onPress} onPress={onPress} style={field.box}>
    <Text color={value ? undefined : colors.labels.placeholder} style={field.text} text={value || placeholder} />
    <Icon name={icon} size={18} color={colors.text.tertiary} />
  </Pressable>
)

const Checked = memo(({ question, entry }: { question: ExamItem; entry?: ExamAnswerResult }) => (
  <QuestionCard question={question}>
    {question.questionType === Kind.Essay ? (
      <EssayReview entry={entry} />
    ) : question.questionType === Kind.WordFill ? (
      <WordReview entry={entry} showsKey />
    ) : question.questionType === Kind.PairQuestion ? (
      <PairReview question={question} entry={entry} showsKey />
    ) : (
      <Options
        question={question}
        entry={entry}
        markOf={(option, isOn) => (isKey(entry, option) ? 'right' : isOn ? 'wrong' : undefined)}
      />
    )}
  </QuestionCard>
))

const styles = StyleSheet.create({
  pair: { gap: 6 },
  unsaved: {
    ...commonStyle.rowCenter,
    gap: 12,
    padding: 10,
    borderRadius: borderRadius.element,
    backgroundColor: colors.red10,
  },
})
