/*
 * Shows one store's result as two rows of two cells with a badge below. `StoreFacts` holds the
 * content without a frame, so that it can also stand outside the list, and `StoreRow` wraps it in
 * a card that can be pressed. Missing facts are handled here: no completion date or no manager
 * shows '--', and a badge without text is left out.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { storeBadge } from '@/services/tasks/deployments/badges'
import { formatDateTime, isLate } from '../shared/periods'
import type { StoreResult } from './feature'

const Label = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />
)

/** The facts of one store's result, in its list and over the result itself. */
export const StoreFacts = ({ result }: { result: StoreResult }) => {
  const badge = storeBadge(result.status)
  // The completion time drops its year only when that is the current one: '05/03 17:30', but
  // '05/03/2025 17:30' for an earlier year. A result counts as late strictly after its end, so
  // with an end at 17:30 one from 17:30 is on time and one from 17:31 is late. Without a
  // completion date `isLate` is false, so '--' never stands beside the late mark.
  return (
    <>
      <View style={styles.cells}>
        <View style={styles.cell}>
          <Label text="Cửa hàng:" />
          <Text preset="App/Body/14 - Semi Bold" text={result.departmentName} />
        </View>
        <View style={styles.cell}>
          <Label text="Khu vực:" />
          <Text text={result.zoneName} />
        </View>
      </View>
      <View style={styles.cells}>
        <View style={styles.cell}>
          <Label text="Thời gian hoàn thành" />
          <Text text={result.completedDate ? formatDateTime(result.completedDate, true, true) : '--'} />
          {isLate(result.completedDate, result.endDate) && (
            <Text preset="App/Caption/12 - Semi Bold" color={colors.text.negative} text="Trễ hạn" />
          )}
        </View>
        <View style={styles.cell}>
          <Label text="Quản lý cửa hàng:" />
          <Text
            color={result.dept_Manager_Name ? colors.text.accent : undefined}
            numberOfLines={1}
            text={result.dept_Manager_Name || '--'}
          />
        </View>
      </View>
      {!!badge.text && <StatusBadge text={badge.text} color={badge.background} textColor={badge.color} />}
    </>
  )
}

export const StoreRow = ({ result, onPress }: { result: StoreResult; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.row}>
    <StoreFacts result={result} />
  </Pressable>
)

/**
 * Both cells take equal shares whatever their text, so the columns of the two rows line up: in a
 * width of 300, (300 - 12) / 2 = 144 each.
 */
const styles = StyleSheet.create({
  row: { ...commonStyle.card, gap: 10, minHeight: 117, padding: 16 },
  cells: { flexDirection: 'row', gap: 12 },
  cell: { flex: 1, gap: 2 },
})
