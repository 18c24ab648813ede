import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Labelled } from '@/kit/icons/Labelled'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { equal2Array } from '../../common/lessonRules'

export default function RequirementScreen({ route: { params } }: ScreenProps<'SubjectRequirement'>) {
  const { title = 'Điều kiện tham gia', data } = params
  const { isManagerAssigned, subJectRequired: required, passedSubjects: passed } = data
  return (
    <Screen title={title} scrolls isWhite>
      {isManagerAssigned && <Condition text="Cần có quản lý chỉ định đi học" />}
      {!!required?.length && <Condition text="Đã đạt các môn" isMet={equal2Array(required, passed)} />}
      {required?.map(one => (
        <Condition key={one.id} isSmall text={one.name} isMet={equal2Array([one], passed)} />
      ))}
    </Screen>
  )
}

const Condition = ({ text, isMet, isSmall }: { text?: string; isMet?: boolean; isSmall?: boolean }) => (
  <View style={[styles.line, isSmall && styles.small]}>
    <Labelled aria-label={isMet ? 'Đã đạt' : 'Chưa đạt'}>
      <Icon name="check_circle" size={isSmall ? 18 : 24} color={isMet ? colors.green60 : '#D9DCE1'} />
    </Labelled>
    <Text preset={isSmall ? undefined : 'App/Body/14 - Semi Bold'} style={styles.text} text={text} />
  </View>
)

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  small: { gap: 8, paddingLeft: 52, paddingVertical: 6 },
  text: { flex: 1 },
})
