/*
 * Shows a subject's introduction and below it a card of general facts. The description is HTML and
 * goes through SafeHtml. All data comes with the params, so the page loads nothing.
 */
import { View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Card } from '@/kit/page/Cards'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { GetTextLearningType } from '../../common/statuses'

export default function MoreInfoScreen({ route: { params } }: ScreenProps<'SubjectMoreInfo'>) {
  // The default title applies only when none was passed.
  const { title = 'Giới thiệu môn học', data: subject } = params
  // An empty description counts as missing and gives way to the grey text. The category's row is
  // dropped when there is no name, while the other facts keep their rows even without a value. A
  // missing learning type is looked up as 0.
  return (
    <Screen title={title} scrolls>
      <Card title={subject.name}>
        <View style={{ paddingBottom: 8 }}>
          {subject.descriptions ? (
            <SafeHtml html={subject.descriptions} />
          ) : (
            <Text color={colors.labels.tertiary} text="Môn học chưa có phần giới thiệu." />
          )}
        </View>
      </Card>
      <Card title="Thông tin chung">
        <Fact icon="book_closed" label="Mã môn học" text={subject.code} />
        {!!subject.categoryName && <Fact icon="folder" label="Danh mục" text={subject.categoryName} />}
        <Fact icon="book_open" label="Hình thức" text={GetTextLearningType[subject.learningType ?? 0]} />
        <Fact icon="user" label="Người phụ trách" text={subject.author?.fullName} />
        <Fact icon="award" label="Điểm cần đạt" text={subject.passingScore} />
        <Fact icon="users" label="Số lượt học" text={subject.totalLearningTurn} />
      </Card>
    </Screen>
  )
}
