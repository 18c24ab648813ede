import { useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { DropdownMenu } from '@/kit/sheets/DropdownMenu'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { SalaryPeriod } from '@/services/hr/salary'

type PeriodBarProps = { periods?: SalaryPeriod[]; chosen?: SalaryPeriod; onChoose: (period: SalaryPeriod) => void }

export function PeriodBar({ periods = [], chosen, onChoose }: PeriodBarProps) {
  const [isOpen, setIsOpen] = useState(false)
  const choose = (period: SalaryPeriod) => {
    setIsOpen(false)
    onChoose(period)
  }
  return (
    <View style={[styles.place, !chosen && styles.disabled]}>
      <DropdownMenu title="Chu kỳ lương" isOpen={isOpen} handleClose={() => setIsOpen(false)}>
        <ScrollView role="radiogroup" aria-label="Chu kỳ lương" style={styles.list}>
          {periods.map(period => (
            <Pressable
              key={period.id}
              role="radio"
              aria-checked={period.id === chosen?.id}
              onPress={() => choose(period)}
              style={styles.period}
            >
              {period.id === chosen?.id ? <SvgCP.radio_check /> : <SvgCP.radio_dis />}
              <Text style={styles.name} text={period.salaryPeriodName} />
            </Pressable>
          ))}
        </ScrollView>
      </DropdownMenu>
      <Pressable
        aria-label={`Chu kỳ lương: ${chosen?.salaryPeriodName ?? 'đang tải'}`}
        disabled={!chosen}
        onPress={() => setIsOpen(true)}
        style={styles.bar}
      >
        {chosen ? (
          <Text preset="App/Body/14 - Semi Bold" numberOfLines={1} style={styles.name} text={chosen.salaryPeriodName} />
        ) : (
          <ActivityIndicator size="small" color={colors.blue} accessibilityLabel="Đang tải" />
        )}
        <SvgCP.icon_arrow_menu />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { marginHorizontal: 15, marginTop: 4, marginBottom: 8 },
  disabled: { opacity: 0.5 },
  // Over the grey bar that the menu draws; Android goes by the elevation.
  bar: {
    ...StyleSheet.absoluteFill,
    ...commonStyle.flexRowCenterBetween,
    paddingHorizontal: 15,
    zIndex: 1001,
    elevation: 4,
  },
  list: { height: dimensions.height / 2 - 150 },
  period: { ...commonStyle.rowCenter, minHeight: 46, gap: 12 },
  name: { flex: 1 },
})
