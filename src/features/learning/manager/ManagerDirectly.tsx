import { StyleSheet } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'

const entries = [
  { text: 'Chỉ định nhân viên tham gia lớp học', icon: 'users_plus', route: 'ClassManagerDirectly' },
  { text: 'Xem báo cáo nhân viên dưới quyền', icon: 'bar_chart_square', route: 'ReportManagerDirectly' },
] as const

export default function ManagerDirectly() {
  return (
    <Screen title="Quản lý trực tiếp" scrolls>
      <Text color={colors.labels.tertiary} style={styles.label} text="Chọn chức năng " />
      {entries.map(({ text, icon, route }) => (
        <Row
          key={route}
          isCard
          left={<Icon name={icon} size={22} color={colors.blue} />}
          title={text}
          onPress={() => open(route)}
        >
          <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
        </Row>
      ))}
    </Screen>
  )
}

const styles = StyleSheet.create({ label: { marginHorizontal: 16, marginBottom: 8 } })
