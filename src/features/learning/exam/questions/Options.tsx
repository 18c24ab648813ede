import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamItem, ExamOption } from '@/services/ic/learning/exam'
import { answerKey } from '../../common/tables'
import { isChosen, optionsOf } from '../answers'
import { type Mark, marks, OptionPicture } from './QuestionCard'

type OptionsProps = {
  question: ExamItem
  entry?: ExamAnswerResult
  /** Without it they are only read. */
  onChoose?: (question: ExamItem, option: ExamOption) => void
  markOf?: (option: ExamOption, isOn: boolean) => Mark | undefined
  /** A finished exam colours the words, and its signs tell only what was chosen. */
  marksWords?: boolean
}

/** The options of a single or multiple choice. */
export const Options = ({ question, entry, markOf, ...rest }: OptionsProps) => (
  <View style={styles.options}>
    {optionsOf(question).map((option, index) => {
      const isOn = isChosen(question, entry, option)
      const own = { question, option, index, isOn, mark: markOf?.(option, isOn), isRead: !!markOf }
      return <Option key={option.id} {...own} {...rest} />
    })}
  </View>
)

type OptionProps = Pick<OptionsProps, 'question' | 'onChoose' | 'marksWords'> & {
  option: ExamOption
  index: number
  isOn: boolean
  isRead: boolean
  mark?: Mark
}

const Option = memo(({ question, option, index, isOn, isRead, mark, marksWords, onChoose }: OptionProps) => {
  const isMultiple = question.questionType === Kind.MultiChoice
  const letter = answerKey[index]
  const ink = mark && marks[mark].ink
  const fill = marksWords ? isOn && (ink ?? colors.blue) : isRead ? ink : isOn && colors.blue
  const content = (
    <>
      {isMultiple ? (
        <View style={[styles.box, isOn && styles.ticked, !!fill && { backgroundColor: fill, borderColor: fill }]}>
          {!!fill && <Icon name="check" size={16} color={colors.baseWhite} />}
        </View>
      ) : marksWords ? (
        <View style={[styles.box, styles.round, !!fill && { borderColor: fill, borderWidth: 7 }]} />
      ) : (
        <View style={[styles.letter, !!fill && { backgroundColor: fill }]}>
          <Text
            maxFontSizeMultiplier={1.2}
            preset="App/Body/14 - Semi Bold"
            color={fill ? colors.baseWhite : undefined}
            text={letter}
          />
        </View>
      )}
      <View style={styles.words}>
        {(isMultiple || marksWords) && <Text color={marksWords ? ink : undefined} text={`${letter}. `} />}
        <Text color={marksWords ? ink : undefined} style={styles.name} text={option.name} />
      </View>
      {mark && (isOn || mark === 'right') && <MarkIcon mark={mark} />}
    </>
  )
  return (
    <View style={[styles.option, isOn && styles.chosen]}>
      {isRead ? (
        <View style={styles.row}>{content}</View>
      ) : (
        <Pressable
          role={isMultiple ? 'checkbox' : 'radio'}
          aria-checked={isOn}
          disabled={!onChoose}
          onPress={() => onChoose?.(question, option)}
          style={styles.row}
        >
          {content}
        </Pressable>
      )}
      {option.attachment && <OptionPicture option={option} mark={mark} />}
    </View>
  )
})

/** For those who can't tell the colours apart. */
export const MarkIcon = ({ mark }: { mark: Mark }) => (
  <Labelled aria-label={mark === 'right' ? 'Đúng' : 'Sai'}>
    <Icon name={mark === 'right' ? 'check_circle' : 'x_circle'} size={20} color={marks[mark].ink} />
  </Labelled>
)

const styles = StyleSheet.create({
  options: { gap: 2, marginHorizontal: -6 },
  option: { borderRadius: borderRadius.element },
  chosen: { backgroundColor: '#F4F8FC' },
  row: { ...commonStyle.rowCenter, gap: 10, minHeight: 44, paddingHorizontal: 8, paddingVertical: 6 },
  letter: { ...commonStyle.center, width: 28, height: 28, borderRadius: 14, backgroundColor: '#E8EAED' },
  box: {
    ...commonStyle.center,
    width: 22,
    height: 22,
    margin: 3,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: '#B8BDC7',
  },
  ticked: { borderColor: colors.blue },
  round: { borderRadius: 11 },
  words: { flex: 1, flexDirection: 'row' },
  name: { flex: 1 },
})
