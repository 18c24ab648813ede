import { StyleSheet, View } from 'react-native'
import { formatNumber } from '@/core/text/formatNumber'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { SalaryPeriod } from '@/services/hr/salary'
import { sumOf } from '../money'
import { AmountRow, page } from './parts'
import type { FilledGroup } from './rules'

type ItemFormulasProps = { item: FilledGroup; isPermission: boolean; titlePerios: SalaryPeriod }

/** One group of formulas with its sum. Each formula opens its days. */
export const ItemFormulas = ({ item: { name, list }, isPermission, titlePerios }: ItemFormulasProps) => (
  <View style={styles.group}>
    <View style={styles.top}>
      <Text role="heading" preset="App/Body/14 - Semi Bold" style={styles.name} text={name} />
      <Text preset="App/Body/14 - Semi Bold" style={commonStyle.evenDigits} text={formatNumber(sumOf(list))} />
    </View>
    <View style={page.inset}>
      {list.map((data, index) => (
        <AmountRow
          key={index}
          title={data.formulaName}
          amount={data.total}
          isLast={index === list.length - 1}
          onPress={() => open('DetailSalary', { data, titlePerios, isPermission })}
        />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  group: { borderWidth: 1, borderColor: colors.separator.opaque, borderRadius: 12, overflow: 'hidden' },
  top: {
    ...commonStyle.rowCenter,
    gap: 8,
    paddingVertical: 10,
    paddingLeft: 16,
    // The sum stands over the amounts, not over their arrows.
    paddingRight: 44,
    backgroundColor: colors.background.secondary,
  },
  name: { flex: 1 },
})
