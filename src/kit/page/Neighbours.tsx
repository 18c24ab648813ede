import { useState } from 'react'
import { View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { BarButton } from './TopBar'
import { useAskFirst } from './useBeforeLeaving'

type Id = string | number

/**
 * The record that a detail shows, among those of the list it was opened from. `<Detail key={steps.id} />` leaves
 * nothing of one record in the next. With `wraps` the first follows the last. The
 * arrows ask as leaving does: see `AskBeforeLeaving`.
 */
export function useNeighbours(first: Id, ids: Id[] = [], { wraps = false } = {}) {
  const [id, setId] = useState(first)
  const askFirst = useAskFirst()
  const index = ids.findIndex(one => isSameId(one, id))
  const count = index < 0 ? 0 : ids.length
  const step = (by: number) => {
    const next = count > 1 ? ids[wraps ? (index + by + count) % count : index + by] : undefined
    return next === undefined ? undefined : () => askFirst(() => setId(next))
  }
  return { id, index, count, toPrevious: step(-1), toNext: step(1) }
}
export type Neighbours = ReturnType<typeof useNeighbours>

/** "‹ 2/7 ›", for a footer. A record without neighbours gets nothing. */
export function NeighbourArrows({ index, count, toPrevious, toNext }: Neighbours) {
  if (count < 2) return null
  const arrow = (label: string, icon: 'chevron_left' | 'chevron_right', go?: () => void) => (
    <BarButton
      aria-label={label}
      icon={icon}
      size={44}
      color={go ? undefined : colors.labels.disabled}
      disabled={!go}
      onPress={() => go?.()}
    />
  )
  return (
    <View style={commonStyle.rowCenter}>
      {arrow('Phiếu trước', 'chevron_left', toPrevious)}
      <Text color={colors.text.tertiary} style={commonStyle.evenDigits} text={`${index + 1}/${count}`} />
      {arrow('Phiếu sau', 'chevron_right', toNext)}
    </View>
  )
}
