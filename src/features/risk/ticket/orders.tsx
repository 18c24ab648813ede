import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { checkTypeMoneyArr } from '@/services/tasks/risk/codes'
import type { RMIncidentRow } from '@/services/tasks/risk/records'
import { formatMoney, moneyOf, totalMoney } from '@/services/tasks/risk/rules'
import { OrderPages } from '../shared/FooterList'
import { PeopleFact, RiskFact } from '../shared/RiskFact'

type OrdersProps = { riskType: number; orders: RMIncidentRow[] }

/** The order of an incident that concerns only one. */
export function SingleOrder({ orders }: OrdersProps) {
  const { orderCode, money, department, employees } = orders[0] ?? {}
  const worth = moneyOf({ money })
  return (
    <>
      <RiskFact label="Mã đơn hàng" text={orderCode} />
      {!!worth && <RiskFact label="Giá trị/COD" text={worth} />}
      {department && <RiskFact label="Nơi xảy ra sự cố" text={department.name} />}
      {!!employees?.length && <PeopleFact label="Nhân viên liên quan" people={employees} />}
    </>
  )
}

/** Which orders an incident concerns. What is known of each stands with the departments. */
export function MultiOrder({ riskType, orders }: OrdersProps) {
  return (
    <>
      <RiskFact label="Số đơn hàng" text={String(orders.length)} />
      {checkTypeMoneyArr.includes(riskType) && <RiskFact label="Tổng giá trị" text={formatMoney(totalMoney(orders))} />}
      <RiskFact label="Đơn hàng">
        {orders.length > 0 && (
          <OrderPages rows={orders}>
            {({ orderCode, department }) => (
              <View key={orderCode} style={styles.order}>
                <Text text={orderCode} />
                <Text color={colors.text.tertiary} style={styles.place} numberOfLines={1} text={department?.name} />
              </View>
            )}
          </OrderPages>
        )}
      </RiskFact>
    </>
  )
}

const styles = StyleSheet.create({
  order: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  place: { flexShrink: 1 },
})
