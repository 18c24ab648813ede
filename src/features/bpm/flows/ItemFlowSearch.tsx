/*
 * Draws a flow as a compact row for the search screen, with the text leading to its details and
 * the round button to a new form. Either press first reports the flow as searched and then
 * navigates at once. The placeholders reuse the row's styles, so the list keeps its shape when the
 * flows arrive.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny } from '@/core/load/result'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import { EFieldRequested } from '@/services/tavro/enums'
import type { ListedFlow } from '@/services/tavro/flow'

/** For "Tìm kiếm gần đây". Nobody waits for it. */
function updateFlowSequence(flowId: string) {
  // An empty id sends nothing. The result is dropped, and going through dataIfAny keeps a missing
  // answer from concerning the caller.
  if (flowId) dataIfAny(VelmoraTavro.putFlowSequence({ flowId, type: EFieldRequested.searched }))
}

export const ItemFlowSearch = memo(function ItemFlowSearch({ data: flow }: { data: ListedFlow }) {
  // Reading counts as a search just as starting a form does, also when the row itself came from
  // the recent ones.
  const read = () => {
    updateFlowSequence(flow.id)
    open('FlowDetailScreen', { flow })
  }
  // Passes only the id, while reading passes the listed flow.
  const start = () => {
    updateFlowSequence(flow.id)
    open('FlowCreatingScreen', { id: flow.id })
  }
  return (
    <View style={styles.row}>
      <Pressable onPress={read} style={styles.texts}>
        <Text text={flow.title} />
        {!!flow.description && (
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={flow.description} />
        )}
      </Pressable>
      <Button
        aria-label={flow.title ? `Tạo phiếu: ${flow.title}` : 'Tạo phiếu'}
        hierarchy="secondary-color"
        size="40"
        icon={<Icon name="arrow_right" size={20} color={colors.text.accent} />}
        onPress={start}
        style={styles.round}
      />
    </View>
  )
})

/**
 * The count is the caller's: 5 for the recent searches, 15 for a page of results.
 */
export const SearchPlaceholders = ({ count }: { count: number }) => (
  <View role="progressbar" aria-label="Đang tải">
    {Array.from({ length: count }, (_, key) => (
      <View key={key} style={styles.row}>
        <View style={[styles.texts, styles.bars]}>
          <Skeleton w={56} h={14} rounded={6} />
          <Skeleton w={247} h={12} rounded={6} />
        </View>
        <Skeleton w={40} h={40} rounded={20} />
      </View>
    ))}
  </View>
)

/**
 * The minimum height of 64 holds for real rows and placeholders alike, so a flow without a
 * description is no lower than its placeholder. A radius of 20 is half of the button's 40, which
 * makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingRight: 12,
    borderRadius: 16,
    backgroundColor: colors.background.primary,
  },
  texts: { flex: 1, justifyContent: 'center', minHeight: 64, padding: 12, paddingLeft: 16 },
  bars: { gap: 8 },
  round: { borderRadius: 20 },
})
