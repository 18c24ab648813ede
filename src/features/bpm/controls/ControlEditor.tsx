/*
 * Reads one cell of the form session and draws an input for it, or its plain value where no input
 * applies. The input gets a single field object, made of the cell's state and of callbacks that
 * write back to the session under the same id and line. The states of a look-up stand around it: a
 * spinner beside it while loading, a retry under it after a failure. A value that can't be decoded
 * is announced above the input, which is drawn all the same.
 */
import { type ComponentType, useReducer } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { colors, commonStyle } from '@/kit/tokens'
import { EControlType } from '@/services/tavro/enums'
import type { FormSession } from '../engine/session'
import { useCell } from '../engine/useForm'
import { isControlNullData, isUnreadable } from '../values/controlData'
import { ControlValue, Unreadable } from './ControlValue'
import { ControlCheck } from './editors/ControlCheck'
import { ControlDate } from './editors/ControlDate'
import { ControlMultiSelect } from './editors/ControlMultiSelect'
import { ControlCurrency, ControlNumber } from './editors/ControlNumber'
import { ControlSelect } from './editors/ControlSelect'
import { ControlText } from './editors/ControlText'
import { SourceFailed } from './editors/SourceFailed'
import type { Field, FieldProps } from './field'
import { variants } from './variants'

const ControlFileUpload = lazily(() => import('./editors/ControlFileUpload'))

/**
 * A type without an entry here, such as EControlType.table, is shown through ControlValue even
 * when its cell is editable.
 */
const editors: Partial<Record<EControlType, ComponentType<FieldProps>>> = {
  [EControlType.textBox]: ControlText,
  [EControlType.textArea]: ControlText,
  [EControlType.number]: ControlNumber,
  [EControlType.currency]: ControlCurrency,
  [EControlType.date]: ControlDate,
  [EControlType.dateTime]: ControlDate,
  [EControlType.singleSelect]: ControlSelect,
  [EControlType.remoteData]: ControlSelect,
  [EControlType.tree]: ControlSelect,
  [EControlType.employee]: ControlSelect,
  [EControlType.department]: ControlSelect,
  [EControlType.budget]: ControlSelect,
  [EControlType.multiSelect]: ControlMultiSelect,
  [EControlType.singleCheck]: ControlCheck,
  [EControlType.multiCheck]: ControlCheck,
  [EControlType.fileUpload]: ControlFileUpload,
}

type ControlEditorProps = {
  session: FormSession
  id: string
  lineId?: string
  /** A compact cell of a grid. */
  inTable?: boolean
  onFocusChange?: (isFocused: boolean) => void
}

/** The editor of a control's type, without a label. Where nothing may be changed, its value. */
export function ControlEditor({ session, id, lineId, inTable = false, onFocusChange }: ControlEditorProps) {
  const cell = useCell(session, id, lineId)
  // The count is never read. Raising it only draws this component again after a keystroke has gone
  // to session.type.
  const [, redraw] = useReducer(count => count + 1, 0)
  // Has to stay below the hooks, since React needs the same hooks on each draw, whether the cell
  // is hidden or not.
  if (cell.isHidden) return null
  const { control, data, lookUp } = cell
  const field: Field = {
    ...cell,
    session,
    lineId,
    inTable,
    variant: variants[session.variant],
    name: control.name || '-',
    onChangeValue: value => session.setValue(id, value, lineId),
    onType: text => {
      session.type(id, text, lineId)
      redraw()
    },
    setIsFocus: isFocused => onFocusChange?.(isFocused),
  }
  // False for a cell that can't be edited and undefined for a type without an editor. Both lead to
  // ControlValue below.
  const Editor = cell.isEditable && editors[control.type]
  // Skipping stores null. It is offered only while the cell is editable and its data passes
  // isControlNullData; otherwise SourceFailed gets no onSkip.
  const onSkip = cell.isEditable && isControlNullData(data) ? () => field.onChangeValue(null) : undefined
  return (
    <>
      {Editor && isUnreadable(control.type, data) && <Unreadable />}
      <View style={styles.row}>
        <View style={styles.value}>
          {Editor ? (
            <Editor field={field} />
          ) : (
            <ControlValue control={control} value={data} inTable={inTable} isBrief={!field.variant.showsDetails} />
          )}
        </View>
        {lookUp === 'loading' && <ActivityIndicator aria-label="Đang tải" size={16} color={colors.blue} />}
      </View>
      {lookUp === 'failed' && (
        <SourceFailed name={field.name} onRetry={() => session.lookUp(id, lineId)} onSkip={onSkip} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ row: { ...commonStyle.rowCenter, gap: 8 }, value: { flex: 1 } })
