/*
 * Shows one order as a row that opens to the fields of its risk type, with a status line above
 * them that stays visible while the row is closed. The status line turns the explanation into a
 * state, and the state, the incident group and the user's right to handle it into a step. That
 * step decides both how the line looks and where a press leads: to the parent's sheet, to the
 * form, or to a page for reading. Each row keeps for itself whether it is open.
 */
import { memo, type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { CollapsedView, moveAlong } from '@/record/page/Block'
import { ctStatusDeadline } from '@/services/tasks/risk/codes'
import type { RMExplanation, RMHandleableDepartment, RMIncidentRow } from '@/services/tasks/risk/records'
import { checkGroupIncident } from '@/services/tasks/risk/rules'
import { type OrderState, orderState, orderStatus } from '../shared/orderStatus'
import { fieldsByType } from './orderFields'
import { orderStep } from './orderStep'

/**
 * Partial, because a state may have no icon: agreeError has none, so its line begins with the
 * text.
 */
const icons: Partial<Record<OrderState, ReactNode>> = {
  [ctStatusDeadline.askForExplanation]: <SvgCP.iconWaringRm />,
  [ctStatusDeadline.unexplainedError]: <SvgCP.iconErrorRm />,
  [ctStatusDeadline.askForExplanationError]: <SvgCP.iconErrorRm />,
  [ctStatusDeadline.explained]: <SvgCP.iconCheckSuccessRm />,
  [ctStatusDeadline.doNotAgreeError]: <SvgCP.iconErrorRmX />,
  [ctStatusDeadline.explainedError]: <SvgCP.iconWaringRm />,
}

type CollapseTableProps = {
  order: RMIncidentRow
  riskType: number
  /**
   * Undefined where the department has no explanation with this order's code. The row then has no
   * status line, but its fields can still be opened.
   */
  explanation: RMExplanation | undefined
  handleableDepartment: RMHandleableDepartment
  isAllowHandle?: boolean
  lastItem: boolean
  /** Asks whether the department agrees with the fault. */
  onChoose: (explanation: RMExplanation) => void
}

/** One order of an incident: what is known of it, and how far its explanation has come. */
export const CollapseTable = memo(function CollapseTable(props: CollapseTableProps) {
  // The memo around this component compares props by identity. A parent that passes a new onChoose
  // on each render would make every row render again, which is why DetailTable wraps its own in
  // useCallback.
  const { order, riskType, explanation, lastItem } = props
  const [isOpen, setIsOpen] = useState(false)
  // A risk type without an entry gives undefined, and the opened row then has an empty body
  // instead of failing.
  const Fields = fieldsByType[riskType]
  const toggle = () => {
    // Called before the state changes, with the same 300 as the duration of CollapsedView below.
    // Change both together.
    moveAlong(300)
    setIsOpen(!isOpen)
  }
  return (
    <View style={[styles.row, !lastItem && styles.line]}>
      <Pressable aria-expanded={isOpen} reach={32} onPress={toggle} style={styles.top}>
        <Text preset="App/Body/14 - Semi Bold" style={styles.code} text={order.orderCode} />
        <Icon name={isOpen ? 'chevron_up' : 'chevron_down'} size={20} color={colors.text.tertiary} />
      </Pressable>
      {explanation && <StatusLine {...props} explanation={explanation} />}
      <CollapsedView isCollapsed={!isOpen} duration={300}>
        <View style={styles.fields}>{Fields && <Fields order={order} />}</View>
      </CollapsedView>
    </View>
  )
})

/**
 * Narrows explanation to one that exists, so StatusLine needs no check of its own. CollapseTable
 * passes it again after the spread for this reason.
 */
type StatusLineProps = CollapseTableProps & { explanation: RMExplanation }

function StatusLine({ order, riskType, explanation, handleableDepartment, isAllowHandle, onChoose }: StatusLineProps) {
  const groupIncidentType = checkGroupIncident(riskType)
  // AnswerOrder derives state and step through the same two functions, so the row and the sheet
  // follow the same rules about whether an order can be answered.
  const state = orderState(explanation)
  const { text, color } = orderStatus[state]
  const step = orderStep(state, groupIncidentType, isAllowHandle)
  // At most one branch runs for a press. Choosing stays on this page and is left to the parent,
  // which holds the sheets for all rows; the other two steps open a route. Reading takes the whole
  // explanation, the form only its id.
  const handleOnPress = () => {
    if (step === 'choose') onChoose(explanation)
    if (step === 'read') open('RMDetailExplain', { handleableDepartment, explanation })
    if (step === 'explain') {
      open('RMFormExplain', { handleableDepartment, explanationId: explanation.id, groupIncidentType })
    }
  }
  const status = (
    <>
      {icons[state]}
      {/* The space keeps status and step apart for voice control. */}
      <Text color={color} text={`${text} `} />
    </>
  )
  // Without a step there is nothing to open, so the status is a plain view and isn't announced as
  // something to press.
  if (!step) return <View style={styles.status}>{status}</View>
  // The label adds the order's code, since many rows can have the same status. For order GH1 a
  // reading step gives the status and "đơn GH1", other steps the status and "Giải trình đơn GH1".
  return (
    <Pressable
      aria-label={`${text} ${step === 'read' ? '' : 'Giải trình '}đơn ${order.orderCode}`}
      reach={32}
      onPress={handleOnPress}
      style={styles.status}
    >
      {status}
      {step === 'read' ? (
        state !== ctStatusDeadline.agreeError && <SvgCP.iconArrow_12 color={color} />
      ) : (
        <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} style={styles.action} text="Giải trình" />
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { paddingVertical: 8 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.separator.opaque },
  top: { ...commonStyle.rowCenter, gap: 8, minHeight: 28 },
  code: { flex: 1 },
  status: { ...commonStyle.rowCenter, gap: 6, minHeight: 28 },
  action: { flex: 1, textAlign: 'right' },
  fields: { gap: 12, paddingVertical: 8 },
})
