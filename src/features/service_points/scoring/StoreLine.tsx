import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { companyUnits } from '@/services/tasks/companyUnits'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { zoneOf } from '@/services/tasks/servicePoints/storeScope'

/** Where the user is scoring, and whom if it is an employee. */
export function StoreLine({ checkList }: { checkList: CheckList }) {
  const { departmentName, department_Path, personName } = checkList
  const { value: zones } = useLoad(() => companyUnits(2, 10), [])
  const zone = zoneOf(department_Path, zones)?.department_Name
  const zoneText = zones && department_Path && (zone ? `- ${zone}` : '--')
  return (
    <View style={styles.line}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Cửa hàng đang chấm" />
      <Text
        preset="App/Body/14 - Semi Bold"
        numberOfLines={2}
        text={[departmentName || 'Không lấy được thông tin', zoneText].filter(Boolean).join(' ')}
      />
      {!!personName && <Text color={colors.text.secondary} text={`Nhân viên được chấm: ${personName}`} />}
    </View>
  )
}

const styles = StyleSheet.create({ line: { gap: 2, paddingHorizontal: 16, paddingBottom: 12 } })
