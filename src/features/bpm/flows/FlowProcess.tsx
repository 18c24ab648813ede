/*
 * Draws the steps of a flow as a column of cards joined by short vertical lines. A step with one
 * action is that action's card; a step with several is a group that opens on a press. The cost
 * setup belongs to the whole flow and is handed down unchanged, because each card looks up its own
 * action in it.
 */
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { borderRadius, colors } from '@/kit/tokens'
import type { BpmFlow } from '@/services/tavro/flow'
import type { CostControlSetup, ProcessStep } from '@/services/tavro/process'
import { ActionHead, actionCard, ItemAction } from './ItemAction'

const ItemDivider = () => <View style={styles.divider} />

/** The steps of a flow from top to bottom, for a page that scrolls. */
export const FlowProcess = ({ flow }: { flow: Pick<BpmFlow, 'process' | 'costControl'> }) => (
  <View style={styles.steps}>
    {flow.process?.map((step, index) => (
      <Fragment key={step.id}>
        {index > 0 && <ItemDivider />}
        <ItemStep step={step} costControl={flow.costControl} />
      </Fragment>
    ))}
  </View>
)

type ItemStepProps = { step: ProcessStep; costControl?: CostControlSetup | null }

function ItemStep({ step, costControl }: ItemStepProps) {
  const actions = step.actions ?? []
  // Kept for each step, so groups open and close independently.
  const [isExpanded, setIsExpanded] = useState(false)
  // These are only elements until they are rendered. In a closed group the cards are not mounted,
  // so the names that a card loads for itself are asked for when the group opens.
  const cards = actions.map((action, index) => (
    <Fragment key={action.id}>
      {index > 0 && <ItemDivider />}
      <ItemAction action={action} costControl={costControl} />
    </Fragment>
  ))
  // Nothing runs in parallel with fewer than two actions: one gives its bare card, none gives an
  // empty array. Three would give a group headed "3 vòng".
  if (actions.length < 2) return cards
  return (
    <View style={styles.group}>
      <Pressable aria-expanded={isExpanded} onPress={() => setIsExpanded(!isExpanded)} style={actionCard}>
        <ActionHead
          icon="hash_tag"
          kind={`${actions.length} vòng`}
          title="Song song"
          chevron={isExpanded ? 'chevron_up' : 'chevron_down'}
        />
      </Pressable>
      {isExpanded && <View style={styles.panel}>{cards}</View>}
    </View>
  )
}

/**
 * The line's left margin of 24 sets it in from the edge of the cards above and below.
 */
const styles = StyleSheet.create({
  steps: { marginHorizontal: 16 },
  divider: { width: 2, height: 24, marginVertical: 8, marginLeft: 24, backgroundColor: colors.gray40 },
  group: { borderRadius: borderRadius.card, backgroundColor: colors.gray30 },
  panel: { padding: 8 },
})
