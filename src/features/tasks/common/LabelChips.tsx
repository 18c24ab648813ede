import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { TaskLabel } from '@/services/tasks/task'

const mostShown = 3

type LabelChipsProps = {
  labels: TaskLabel[] | null | undefined
  /** At the end of each chip: a cross that removes it. */
  renderEnd?: (label: TaskLabel) => ReactNode
}

/** The first labels of a task, and how many more it has. */
export function LabelChips({ labels, renderEnd }: LabelChipsProps) {
  if (!labels?.length) return null
  const more = labels.length - mostShown
  return (
    <View style={styles.row}>
      {labels.slice(0, mostShown).map(label => (
        <View key={label.id} style={[styles.chip, { backgroundColor: label.colorCode || colors.gray60 }]}>
          <Text preset="App/Caption/12 - Regular" numberOfLines={1} style={styles.name} text={label.name} />
          {renderEnd?.(label)}
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.chip, styles.more]}>
          <Text preset="App/Caption/12 - Semi Bold" color={colors.text.secondary} text={`+${more}`} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, flexWrap: 'wrap', gap: 4, marginTop: 2 },
  chip: { ...commonStyle.rowCenter, flexShrink: 1, minHeight: 22, paddingHorizontal: 6, borderRadius: 5 },
  name: { flexShrink: 1, color: colors.baseWhite },
  more: { flexShrink: 0, backgroundColor: colors.background.tertiary },
})
