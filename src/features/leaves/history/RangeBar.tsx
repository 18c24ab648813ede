/*
 * Shows the name of a range between two arrows and reports a new one through `onChange`; the range
 * itself belongs to the parent. The arrows move by the range's own unit, a month or a year, and a
 * press on the name offers a list that holds both.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type Range, rangeBeside, rangeChoices } from './history'

/** The month or year that the history shows. */
export function RangeBar({ range, onChange }: { range: Range; onChange: (range: Range) => void }) {
  // The list doubles as the open state: undefined means closed. It is made at each press and not
  // once, so that its months count from the present day even on a screen left open into a new
  // month.
  const [choices, setChoices] = useState<Range[]>()
  // Goes into the labels of the arrows: "Tháng trước" for a month, "Năm trước" for a year.
  const unit = range.unit === 'month' ? 'Tháng' : 'Năm'
  return (
    <View style={commonStyle.rowCenter}>
      <BarButton
        icon="chevron_left"
        aria-label={`${unit} trước`}
        color={colors.blue}
        onPress={() => onChange(rangeBeside(range, -1))}
      />
      <Pressable onPress={() => setChoices(rangeChoices())} style={styles.name}>
        <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text={range.name} />
        <Icon name="chevron_down" size={16} color={colors.blue} />
      </Pressable>
      <BarButton
        icon="chevron_right"
        aria-label={`${unit} sau`}
        color={colors.blue}
        onPress={() => onChange(rangeBeside(range, 1))}
      />
      <ChoiceSheet
        title="Chọn thời gian"
        isOpen={!!choices}
        onClose={() => setChoices(undefined)}
        items={choices}
        chosen={range}
        onChoose={onChange}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  name: { ...commonStyle.center, flex: 1, flexDirection: 'row', gap: 4, minHeight: 44 },
})
