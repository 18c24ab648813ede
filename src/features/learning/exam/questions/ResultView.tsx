import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ExamSetting } from '@/services/ic/learning/exam'
import { Banner } from '../../common/Banners'
import { Progress } from '../../common/Progress'

type ResultViewProps = {
  hasPassExercise: boolean
  setting?: ExamSetting | null
  totalRightAnswers: number
  totalQuestions: number
  onBackToLesson: () => void
  onNextToLesson: () => void
}

/** How an exercise went. */
export function ResultView(props: ResultViewProps) {
  const { hasPassExercise: isPassed, setting, totalRightAnswers, totalQuestions } = props
  const again = `Hãy xem lại bài học rồi làm lại bài tập${setting?.lockTime ? ` sau ${setting.lockTime} phút` : ''}.`
  return (
    <>
      <View style={styles.content}>
        <Banner>
          <View style={styles.result}>
            <Progress
              rightAnswer={totalRightAnswers}
              totalQuestion={totalQuestions}
              status={isPassed ? 'passed' : 'failed'}
            />
            <View style={styles.fill}>
              <Text color={colors.baseWhite} text={isPassed ? 'Chúc mừng bạn' : 'Thật đáng tiếc'} />
              <Text
                role="heading"
                preset="App/Heading/H2"
                color={colors.baseWhite}
                text={isPassed ? 'Đạt bài kiểm tra' : 'Chưa đạt bài kiểm tra'}
              />
            </View>
          </View>
        </Banner>
        <Text
          color={colors.text.secondary}
          text={`Bạn trả lời đúng ${totalRightAnswers}/${totalQuestions} câu.${isPassed ? '' : ` ${again}`}`}
        />
      </View>
      <SheetFooter>
        <Button
          text="Về bài học"
          style={styles.fill}
          hierarchy={isPassed ? 'secondary-gray' : 'primary'}
          onPress={props.onBackToLesson}
        />
        {isPassed && <Button text="Bài học tiếp theo" style={styles.wide} onPress={props.onNextToLesson} />}
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  result: { ...commonStyle.rowCenter, gap: 16 },
  fill: { flex: 1 },
  wide: { flex: 1.6 },
})
