import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { companyUnits } from '@/services/tasks/companyUnits'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { withStoreNames } from '@/services/tasks/servicePoints/storeScope'

/** Where the user is scoring, and whom if it is an employee. */
export function StoreLine({ checkList }: { checkList: CheckList }) {
  const { departmentName, department_Path, departmentId, personName } = checkList
  const zones = useLoad(() => companyUnits(2, 10), [])
  const own = { id: '', type: 1, department_Id: departmentId, department_Path }
  const [named] = withStoreNames([checkList], [own], zones.value)
  const zone = zones.value && department_Path && (named?.zoneName === '--' ? '--' : `- ${named?.zoneName}`)
  return (
    <View style={styles.line}>
      <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Cửa hàng đang chấm" />
      <Text
        preset="App/Body/14 - Semi Bold"
        numberOfLines={2}
        text={[departmentName || 'Không lấy được thông tin', zone].filter(Boolean).join(' ')}
      />
      {!!personName && <Text color={colors.text.secondary} text={`Nhân viên được chấm: ${personName}`} />}
    </View>
  )
}

const styles = StyleSheet.create({ line: { gap: 2, paddingHorizontal: 16, paddingBottom: 12 } })
