import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { ExamAnswerResult, ExamItem } from '@/services/ic/learning/exam'
import { mappingData } from '../../common/lessonRules'
import { byQuestion, isAnswered, isQuestion } from '../answers'

type ListAnswerProps = {
  data: ExamItem[]
  answersSelected: ExamAnswerResult[]
  unsaved?: ReadonlyMap<string, unknown>
  onAnswerPress: (order: number) => void
}

/** The numbers of all questions, filled where there is an answer. */
export function ListAnswer({ data, answersSelected, unsaved, onAnswerPress }: ListAnswerProps) {
  const entries = byQuestion(answersSelected)
  return (
    <View style={styles.grid}>
      {mappingData(data).map(item => {
        const { id, name, order } = item
        if (!isQuestion(item)) {
          return <Text key={id} preset="App/Caption/12 - Semi Bold" style={styles.heading} text={name} />
        }
        const isDone = isAnswered(entries.get(id))
        const isLost = unsaved?.has(id)
        return (
          <Pressable
            key={id}
            aria-label={`Câu ${order}: ${isLost ? 'chưa được lưu' : isDone ? 'đã trả lời' : 'chưa trả lời'}`}
            onPress={() => onAnswerPress(order)}
            style={[styles.circle, isDone && styles.done, isLost && styles.lost]}
          >
            <Text
              preset="App/Caption/12 - Semi Bold"
              color={isDone || isLost ? colors.baseWhite : undefined}
              text={String(order)}
            />
          </Pressable>
        )
      })}
    </View>
  )
}

const side = dimensions.scale(30)
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 14, paddingHorizontal: 20, paddingVertical: 8 },
  heading: { width: '100%' },
  circle: { ...commonStyle.center, width: side, height: side, borderRadius: side, backgroundColor: '#E8EAED' },
  done: { backgroundColor: colors.blue },
  lost: { backgroundColor: colors.red },
})
