import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { BonusOverview } from '@/services/hr/salary'
import { BonusBadge, type BonusLook } from './bonusIcons'
import { mainStyles as main } from './Money'

export function ItemBonusOverview({ dataItem, ...look }: BonusLook & { dataItem: BonusOverview }) {
  const elements = dataItem.bonusElements ?? []
  return (
    <View style={main.card}>
      <View style={styles.top}>
        <BonusBadge {...look} />
        <View style={main.wide}>
          <Text color={colors.labels.tertiary} style={styles.name} text={dataItem.bonusName} />
          <Text color={colors.blue} style={main.large} text={String(dataItem.value ?? 0)} />
        </View>
      </View>
      {elements.map(({ name, value, description, descriptionValue }, index) => (
        <View key={`bonus-item-${index}`} style={[main.row, index < elements.length - 1 && main.lined]}>
          <Text style={[main.label, main.wide]} text={name} />
          <View style={styles.values}>
            <Text style={[main.money, styles.right]} text={String(value ?? '')} />
            {!!description && !!descriptionValue && (
              <Text style={[main.small, styles.right]} text={`${description} = ${descriptionValue}`} />
            )}
          </View>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, gap: 12, paddingTop: 16, paddingBottom: 8 },
  name: { fontWeight: '500' },
  values: { maxWidth: '60%' },
  right: { textAlign: 'right' },
})
