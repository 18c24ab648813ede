import { View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { InfoRow } from '../../common/InfoRow'
import { GetTextLearningType } from '../../common/statuses'

export default function MoreInfoScreen({ route: { params } }: ScreenProps<'SubjectMoreInfo'>) {
  const { title = 'Giới thiệu môn học', data: subject } = params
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
        <InfoRow icon="book_closed" label="Mã môn học" value={subject.code} />
        <InfoRow icon="folder" label="Danh mục" value={subject.categoryName} />
        <InfoRow icon="book_open" label="Hình thức" value={GetTextLearningType[subject.learningType ?? 0]} />
        <InfoRow icon="user" label="Người phụ trách" value={subject.author?.fullName} />
        <InfoRow icon="award" label="Điểm cần đạt" value={subject.passingScore} />
        <InfoRow icon="users" label="Số lượt học" value={subject.totalLearningTurn} />
      </Card>
    </Screen>
  )
}
