import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { FormField } from '@/kit/fields/FormField'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { criterionFlags } from '@/services/tasks/servicePoints/criterionRules'

const Notice = ({ icon, text }: { icon: ReactNode; text: string }) => (
  <View style={styles.notice}>
    {icon}
    <Text style={styles.text} text={text} />
  </View>
)

type JudgedProps = { data: CheckListItem; hasPassed: boolean; namesViolator: boolean }

/** Which criterion it is. Of a failed one also what that costs, and that somebody will have to be named. */
export function JudgedCriterion({ data, hasPassed, namesViolator }: JudgedProps) {
  const { isCritical, isCriticalAll } = criterionFlags(data)
  const cost = isCriticalAll
    ? 'Điểm của phiếu bằng 0 nếu tiêu chí này không đạt'
    : isCritical && 'Điểm của các tiêu chí trong cùng phân đoạn bằng 0 nếu tiêu chí này không đạt'
  return (
    <>
      {!hasPassed && cost && <Notice icon={<Svg_v2.icon_cddv_warring />} text={cost} />}
      <FormField label="Tiêu chí">
        <Text preset="App/Body/16 - Regular" text={data.name || '--'} />
        {namesViolator && (
          <Text
            preset="App/Caption/12 - Regular"
            color={colors.text.negative}
            text="* Đây là tiêu chí thuộc về cá nhân, hệ thống sẽ yêu cầu nhập nhân viên vi phạm trong trường hợp không đạt tiêu chí này"
          />
        )}
      </FormField>
    </>
  )
}

/** The issue of this criterion is only a record. */
export const NothingToHandle = () => (
  <Notice icon={<Svg_v2.icon_triangle_warning_24 />} text="Phiếu này không yêu cầu xử lý và nhập bằng chứng." />
)

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: '#FFF6E5',
  },
  text: { flex: 1 },
})
