import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { checkTypeMoneyArr } from '@/services/tasks/risk/codes'
import type { RMFormData } from '@/services/tasks/risk/records'
import { formatMoney, totalMoney } from '@/services/tasks/risk/rules'
import { OrderPages } from '../shared/FooterList'
import { LineItem } from '../shared/LineItem'

type OrdersProps = { formData: RMFormData }

/** The order of an incident that concerns only one. */
export function SingleOrder({ formData: { dataTable = [] } }: OrdersProps) {
  const { orderCode, money = -1, department, employees } = dataTable[0] ?? {}
  return (
    <>
      <LineItem label="Mã đơn hàng" content={orderCode} />
      {money >= 0 && <LineItem label="Giá trị/COD" content={formatMoney(money)} />}
      {department && <LineItem label="Nơi xảy ra sự cố" content={department.name} />}
      {!!employees?.length && <LineItem label="Nhân viên liên quan" listEmployee={employees} />}
    </>
  )
}

/** Which orders an incident concerns. What is known of each stands with the departments. */
export function MultiOrder({ formData: { riskType = 0, dataTable = [] } }: OrdersProps) {
  return (
    <>
      <LineItem label="Số đơn hàng" content={String(dataTable.length)} />
      {checkTypeMoneyArr.includes(riskType) && (
        <LineItem label="Tổng giá trị" content={formatMoney(totalMoney(dataTable))} />
      )}
      <LineItem label="Đơn hàng">
        {dataTable.length > 0 && (
          <OrderPages rows={dataTable}>
            {({ orderCode, department }) => (
              <View key={orderCode} style={styles.order}>
                <Text text={orderCode} />
                <Text color={colors.text.tertiary} style={styles.place} numberOfLines={1} text={department?.name} />
              </View>
            )}
          </OrderPages>
        )}
      </LineItem>
    </>
  )
}

const styles = StyleSheet.create({
  order: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  place: { flexShrink: 1 },
})
