/*
 * Loads the classes of one subject and draws a card for each, with a button that opens the class.
 * An empty answer gets a card of its own saying that there is no suitable class yet.
 */
import { StyleSheet, View } from 'react-native'
import { useDidMount } from '@/core/load/useDidMount'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { LearningSubject } from '@/services/ic/learning/subject'

/** The classes of a subject for which the learner can register. Nothing where they couldn't be loaded. */
export function OpenClasses({ subject }: { subject: LearningSubject }) {
  // The loader goes by the subject's id but the request below by the subject object, so a freshly
  // loaded subject with the same id counts as a change only for the latter.
  const { value: classes, reload } = useLoad(() => VelmoraIc.getClassListInSubject(subject.id), [subject.id])
  useDidMount(() => void reload(), [subject])
  // Undefined is not 0: without an answer this is skipped, and the optional map below renders
  // nothing.
  if (classes?.length === 0) {
    return (
      <Card>
        <View style={styles.content}>
          <Text
            preset="App/Body/14 - Semi Bold"
            text="Ops! Hiện tại chưa có lớp đào tạo môn học này phù hợp với bạn."
          />
          <Text color={colors.labels.tertiary} text="Chúng tôi sẽ thông báo ngay cho bạn khi mở lớp mới!" />
        </View>
      </Card>
    )
  }
  return classes?.map(({ id, name }) => (
    <Card key={id}>
      <View style={styles.content}>
        <Text>
          Lớp <Text preset="App/Body/14 - Semi Bold" text={`"${name}"`} /> đang mở đăng ký, học đi chờ chi!
        </Text>
        <Button
          text="Xem thông tin lớp học"
          hierarchy="secondary-color"
          size="40"
          onPress={() => open('ClassDetailScreen', { class_id: id })}
        />
      </View>
    </Card>
  ))
}

const styles = StyleSheet.create({ content: { gap: 8, paddingVertical: 8 } })
