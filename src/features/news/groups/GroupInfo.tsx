import { ScrollView, StyleSheet } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ForumGroup } from '@/services/ic/group'
import { checkCreateThread, checkType, checkTypeGoup } from '../shared/groupVocabulary'
import { GroupHead } from './GroupParts'

export const GroupInfo = ({ group }: { group: ForumGroup }) => (
  <ScrollView contentContainerStyle={styles.page}>
    <GroupHead group={group} />
    {!!group.description && (
      <Text selectable color={colors.text.secondary} style={styles.description} text={group.description} />
    )}
    <Fact isBeside icon="lock" label="Quyền riêng tư" text={checkType(group.type)} />
    <Fact isBeside icon="tag_01" label="Loại" text={checkTypeGoup(group.contentType)} />
    <Fact isBeside icon="pencil_02" label="Quyền tạo chủ đề" text={checkCreateThread(group.createThreadType)} />
    {!!group.createdByName && <Fact isBeside icon="user" label="Người tạo" text={group.createdByName} />}
    {!!group.createdAt && (
      <Fact isBeside icon="calendar" label="Ngày tạo" text={formatTime(group.createdAt, 'DD/MM/YYYY')} />
    )}
  </ScrollView>
)

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingBottom: 100 },
  description: { marginBottom: 16, textAlign: 'center' },
})
