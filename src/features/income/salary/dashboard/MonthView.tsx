import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayText } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { IncomeGroup, MonthSalary } from '@/services/hr/salary'
import { formatMoney, sumOf } from '../money'
import { ItemChildrenSalary, ItemFieldSalary, ItemTotalMoney } from '../pieces/items'
import { Money, mainStyles as main } from '../pieces/Money'

const kinds = [
  { kind: 'pay', title: 'Lương và phụ cấp', color: '#26A076' },
  { kind: 'bonus', title: 'Thưởng', color: '#FF9500' },
  { kind: 'deduction', title: 'Các khoản trừ', color: '#CA4E4A' },
]

/** One period: what it came to, of what it is made, and each group. */
export function MonthView({ salary }: { salary: MonthSalary }) {
  const { month, fromDate, toDate, workDays, note, salaryPeriodId } = salary
  const groups = salary.groups ?? []
  const total = salary.total ?? sumOf(groups)
  const shares = kinds.map(look => ({ ...look, total: sumOf(groups.filter(({ kind }) => kind === look.kind)) }))
  return (
    <>
      <View style={[main.card, styles.top]}>
        <ItemTotalMoney title={month} money={formatMoney(total)} isRedCover={total < 0} />
        <Facts>
          <Fact isHalf label="Kỳ lương" text={`${dayText(fromDate, 'DD/MM')} - ${dayText(toDate)}`} />
          {workDays !== undefined && workDays !== null && <Fact isHalf label="Ngày công" text={workDays} />}
        </Facts>
        <View style={styles.bar}>
          {shares.map(
            ({ kind, color, total }) =>
              !!total && <View key={kind} style={{ flex: Math.abs(total), backgroundColor: color }} />,
          )}
        </View>
        {shares.map(({ kind, title, color, total }) => (
          <View key={kind} style={styles.share}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text color={colors.labels.secondary} style={main.wide} text={title} />
            <Money money={formatMoney(total)} style={styles.shareMoney} />
          </View>
        ))}
        {!!note && (
          <View style={styles.note}>
            <Icon name="info_circle" size={18} color={colors.labels.primary} />
            <Text preset="App/Caption/12 - Regular" style={main.wide} text={note} />
          </View>
        )}
      </View>
      {groups.map((group, index) =>
        group.kind === 'bonus' ? (
          <ItemFieldSalary
            key={index}
            fieldName={group.name}
            money={formatMoney(group.total)}
            onPress={() => open('DetailGroupBonus', { salaryPeriodId })}
          />
        ) : (
          <FoldingGroup key={index} group={group} />
        ),
      )}
    </>
  )
}

function FoldingGroup({ group }: { group: IncomeGroup }) {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View style={main.card}>
      <Pressable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={[main.row, isOpen && main.lined]}>
        <Text style={[main.label, main.wide]} text={group.name} />
        <Money money={formatMoney(group.total)} style={main.label} />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={18} color={colors.gray50} />
      </Pressable>
      {isOpen &&
        group.items?.map(({ name, total, description }, index) => (
          <ItemChildrenSalary key={index} title={name} money={formatMoney(total)} description={description} />
        ))}
    </View>
  )
}

const styles = StyleSheet.create({
  top: { paddingBottom: 12, overflow: 'hidden' },
  bar: { flexDirection: 'row', gap: 2, height: 10, marginVertical: 8, borderRadius: 5, overflow: 'hidden' },
  share: { ...commonStyle.rowCenter, gap: 8, paddingVertical: 4 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  shareMoney: { fontSize: 14, fontWeight: '500' },
  note: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 12,
    marginBottom: -12,
    marginHorizontal: -16,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: '#84ADFF',
  },
})
