import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { formatMoney } from '@/core/text/formatMoney'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { BudgetRow } from '@/services/budget'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'

/** The rows of a budget check, for a card or a sheet. Each unit's name is asked for once. */
export function BudgetRows({ rows }: { rows: BudgetRow[] }) {
  const ids = [...new Set(rows.map(row => row.departmentId))]
  const units = useLoad(
    async () => ({ data: await Promise.all(ids.map(id => dataIfAny(departmentStaffOperations.getInfoDepart(id)))) }),
    [ids.join()],
  )
  return (
    <View>
      {rows.map((row, index) => (
        <OneRow key={index} row={row} unit={units.value?.[ids.indexOf(row.departmentId)]?.name} isFirst={!index} />
      ))}
    </View>
  )
}

function OneRow({ row, unit, isFirst }: { row: BudgetRow; unit?: string; isFirst: boolean }) {
  const [isExplained, setIsExplained] = useState(false)
  const [asked, available] = [Number(row.amountRequest ?? 0), Number(row.amountTotal ?? 0)]
  const red = asked > available ? colors.red : undefined
  return (
    <View style={[styles.row, !isFirst && styles.line]}>
      {row.isOverDeny ? (
        <StatusBadge text="Vượt ngân sách" color="Red" />
      ) : (
        row.isOverWarning && <StatusBadge text="Cảnh báo" color="Orange" />
      )}
      <View style={styles.body}>
        <View style={styles.wide}>
          <Facts>
            <Fact label="Chi phí" text={row.accountant} />
            <Fact isHalf label="Đơn vị sử dụng" text={unit} />
            <Fact isHalf label="Ngày yêu cầu" text={formatDate(row.expectedSpendDate, 'DD/MM/YYYY')} />
            <Fact isHalf label="Số tiền yêu cầu" text={formatMoney(asked)} color={red} />
            <Fact isHalf label="Ngân sách khả dụng" text={formatMoney(available)} />
          </Facts>
        </View>
        <Pressable
          aria-label={`Cách tính ${row.accountant}`}
          aria-expanded={isExplained}
          onPress={() => setIsExplained(!isExplained)}
          style={styles.info}
        >
          <Icon name="info_circle" size={20} color={isExplained ? colors.blue : colors.text.tertiary} />
        </Pressable>
      </View>
      {isExplained && (
        <View style={styles.formula}>
          <Text color={colors.text.secondary} text="Còn lại = Ngân sách khả dụng − Số tiền yêu cầu" />
          <Text
            preset="App/Body/14 - Semi Bold"
            color={red}
            text={`${formatMoney(available)} − ${formatMoney(asked)} = ${formatMoney(+(available - asked).toFixed(2))}`}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { gap: 6, paddingVertical: 12 },
  line: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  body: { flexDirection: 'row', alignItems: 'flex-end' },
  wide: { flex: 1 },
  info: { ...commonStyle.center, width: 44, height: 44, margin: -12 },
  formula: { gap: 2, padding: 12, borderRadius: borderRadius.element, backgroundColor: colors.background.secondary },
})
