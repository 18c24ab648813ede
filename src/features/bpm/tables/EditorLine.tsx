/*
 * Draws one table line for editing: its number, then an editor for each column of the grid. The
 * line passes only ids and widths down, and each Cell reads its own state from the session through
 * useFormValue. Both components are memoized, so a render of the parent passes by those whose
 * props are unchanged.
 */
import { memo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { EControlType } from '@/services/tavro/enums'
import { ControlEditor } from '../controls/ControlEditor'
import { errorText } from '../controls/ItemLine'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { isFaultyCell } from './faults'
import { columnStyle, gridStyles, gridWidth, NumberCell } from './GridRows'
import type { Grid } from './gridModel'
import { Pinned } from './Pinned'

/**
 * The memo compares props by identity, so grid and onSelect should stay the same objects between
 * renders; a new onSelect function each time would render every line that receives it again.
 */
type EditorLineProps = {
  session: FormSession
  grid: Grid
  lineId: string
  isSelected: boolean
  /** Without it lines can neither come nor go. */
  onSelect?: (lineId: string) => void
}

/** One line of editors. Its number opens what can be done with it. */
export const EditorLine = memo(function EditorLine({ session, grid, lineId, isSelected, onSelect }: EditorLineProps) {
  // The number is the line's place in the grid, counted from 1; an id that the grid doesn't hold
  // would show as 0.
  const number = String(grid.lineIds.indexOf(lineId) + 1)
  // The number cell gets the same fill as the row, so that a selected line is coloured along its
  // whole length.
  const fill = isSelected ? colors.blue10 : colors.background.primary
  return (
    <View style={[gridStyles.row, { backgroundColor: fill }]}>
      {onSelect ? (
        <Pinned style={{ backgroundColor: fill }}>
          <Pressable
            aria-label={`Thao tác với dòng ${number}`}
            onPress={() => onSelect(lineId)}
            // React hears late how far the page has moved, and would think that the finger has left the number.
            pressRetentionOffset={{ left: gridWidth(grid), right: gridWidth(grid) }}
            style={[gridStyles.number, styles.handle]}
          >
            <Text color={colors.text.accent} text={number} />
            <Icon name="dots_vertical" size={14} color={colors.text.accent} />
          </Pressable>
        </Pinned>
      ) : (
        <NumberCell text={number} fill={fill} />
      )}
      {grid.columns.map(({ id }, at) => (
        <Cell key={id} session={session} id={id} lineId={lineId} width={grid.widths[at]} />
      ))}
    </View>
  )
})

type CellProps = { session: FormSession; id: string; lineId: string; width?: number }

const Cell = memo(function Cell({ session, id, lineId, width }: CellProps) {
  const [isFocused, setIsFocused] = useState(false)
  const { isGrey, isFaulty, problem } = useFormValue(session, () => {
    const { control, isEditable, isComputed, error } = session.cell(id, lineId)
    const isFaulty = isFaultyCell(session, id, lineId)
    // A number cell is grey only when it is computed, even if it can't be edited; other types are
    // grey whenever they can't be edited. A cell can be faulty without an error of its own, and
    // then it has the red edge but no text.
    return {
      isGrey: control.type === EControlType.number ? isComputed : !isEditable,
      isFaulty,
      problem: isFaulty && error ? errorText(error, session.form) : '',
    }
  })
  return (
    <View style={[gridStyles.cell, styles.cell, columnStyle(width), isGrey && gridStyles.locked]}>
      <ControlEditor session={session} id={id} lineId={lineId} inTable onFocusChange={setIsFocused} />
      {!!problem && <Text preset="App/Caption/12 - Regular" color={colors.text.negative} text={problem} />}
      {(isFocused || isFaulty) && <View style={[styles.edge, isFocused && styles.focused]} />}
    </View>
  )
})

/**
 * The edge lies over the cell in absolute position, so showing it moves nothing, and without
 * pointer events it lets touches through to the editor. The focused style comes later in the list
 * and wins: a faulty cell in focus has a blue edge of 2, not a red one of 1.
 */
const styles = StyleSheet.create({
  handle: { flex: 1, flexDirection: 'row', paddingLeft: 6 },
  cell: { borderLeftWidth: 1, borderLeftColor: colors.gray30 },
  edge: { position: 'absolute', inset: 0, pointerEvents: 'none', borderWidth: 1, borderColor: colors.red },
  focused: { borderWidth: 2, borderColor: colors.blue },
})
