import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { Banner } from '../common/Banners'
import { mappingData } from '../common/lessonRules'
import { Progress } from '../common/Progress'
import { ListQuestion } from './questions/ListQuestion'

/** A passed exercise, with its answers marked. */
export default function ReviewAnswerScreen({ route }: ScreenProps<'ReviewAnswerScreen'>) {
  const { lesson, result } = route.params
  const items = useMemo(() => mappingData(lesson.lesson?.exam?.items), [lesson])
  const header = (
    <View style={styles.header}>
      <Banner height={120}>
        <View style={styles.result}>
          <Progress totalQuestion={result.totalQuestion} rightAnswer={result.totalRightAnswers} />
          <View>
            <Text preset="App/Caption/12 - Regular" color={colors.baseWhite} text="Chúc mừng bạn" />
            <Text color={colors.baseWhite} style={styles.passed} text="Đạt bài kiểm tra" />
          </View>
        </View>
      </Banner>
      <View>
        <Text role="heading" style={styles.name} text={lesson.name} />
        {!!lesson.description && <Text color={colors.text.tertiary} text={lesson.description} />}
      </View>
    </View>
  )
  return (
    <Screen title="Xem bài kiểm tra" backIcon="x_close">
      <ListQuestion header={header} data={items} lessonType={lesson.type} answersSelected={result.results} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  header: { gap: 15, paddingHorizontal: 16, paddingTop: 15 },
  result: { ...commonStyle.rowCenter, gap: 16 },
  passed: { fontSize: 20, fontWeight: '600' },
  name: { fontSize: 18, fontWeight: '500' },
})
