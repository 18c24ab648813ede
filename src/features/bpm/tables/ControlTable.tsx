/*
 * Draws a table control inside its form as a short grid with totals, one error text and buttons.
 * The session holds the state: useTable reads the table from it, gridModel turns the control into
 * the columns, lines and widths that the rows share, and problemOf looks through the whole table
 * for the message. The buttons lead to other pages: adding a line in a new form, editing in an
 * existing one, or viewing a table that has lines.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Strip } from '@/kit/page/Strip'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, dimensions } from '@/kit/tokens'
import { EFormValidationErrorType } from '@/services/tavro/enums'
import { ControlWrapper, errorText, LockNotice } from '../controls/ItemLine'
import { columnsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { useFormValue, useTable } from '../engine/useForm'
import { faultyLines } from './faults'
import { gridWidth, HeaderRow, TotalsRow } from './GridRows'
import { gridModel } from './gridModel'
import { openLine, openTableDetail, openTableEditor } from './openTable'
import { useFilesSheet } from './useFilesSheet'
import { ValueLine } from './ValueLine'

/**
 * Also decides the text of the viewing button: 12 lines give "Xem cả 12 dòng", while 10 or fewer
 * give "Xem bảng".
 */
const shownLines = 10

/** What is wrong, also in lines that aren't on show. */
function problemOf(session: FormSession, id: string) {
  const { control, error, isBudgetError } = session.cell(id)
  const lineIds = control.lineIds ?? []
  const controls = columnsOf(control)
  // What follows runs only for a table with an error, and tries the more exact messages before the
  // general ones.
  if (!isBudgetError && !session.hasError(id)) return ''
  // Columns without an error add nothing here. An error with relativeControls is taken first,
  // because its own text says more than a list of line numbers.
  const mixed = controls.flatMap(column => session.cell(column.id).error ?? []).find(one => one.relativeControls)
  if (mixed) return errorText(mixed, session.form)
  const faulty = faultyLines(session, id)
  const numbers = faulty.slice(0, 5).map(lineId => lineIds.indexOf(lineId) + 1)
  if (numbers.length) return `Vui lòng kiểm tra lại dòng ${numbers.join(', ')}${faulty.length > 5 ? '…' : '.'}`
  if (error?.type === EFormValidationErrorType.empty) return 'Vui lòng điền ít nhất một dòng.'
  return isBudgetError ? 'Bảng này chưa đạt kiểm tra ngân sách.' : 'Vui lòng kiểm tra lại bảng này.'
}

/** A table inside its form: the first lines, the totals of all, and the ways to its pages. */
export function ControlTable({ session, id }: { session: FormSession; id: string }) {
  const navigation = useNavigation()
  const { table, lineIds, isHidden, isEditable, canAddLine } = useTable(session, id)
  const fontScale = useFontScale()
  const grid = useFormValue(session, () =>
    gridModel(session.cell(id).control, { count: shownLines, room: dimensions.width_30 - 120, fontScale }),
  )
  const problem = useFormValue(session, () => problemOf(session, id))
  const files = useFilesSheet()
  // This return has to stay below the hooks, since React needs the same hooks to run on every
  // render, hidden or not.
  if (isHidden) return null

  const isCreating = session.variant === 'creating'
  // The table itself comes before its columns, so a lock on the whole table is the one that the
  // notice explains.
  const locked = [table, ...grid.columns].find(control => control.preventEditAfterKeptMoneyType)
  const name = table.name || 'bảng'
  // The same isCreating also goes to gridWidth below, so that the rows and the width of their
  // container agree about the number column.
  const rows = { session, grid, isNumbered: isCreating }
  const addLine = () => {
    // A second tap comes when the editor is in front already.
    if (!navigation.isFocused()) return
    // A table may begin with several lines: the next one that nobody has filled in.
    const next = lineIds.findLastIndex(lineId => !session.isFreshLine(id, lineId)) + 1
    // With four lines of which the first two are filled in, the last filled index is 1 and next is
    // 2, a line that exists. If all four are filled, or there are none at all, next equals the
    // length, and a line must be inserted before openLine is given that index.
    if (next === lineIds.length) session.insertLine(id)
    openLine(session, id, next)
  }
  return (
    <View style={styles.table}>
      <ControlWrapper control={table} color={problem ? colors.text.negative : undefined} />
      <View style={[styles.frame, !!problem && styles.faulty]}>
        <Strip role="group" aria-label={name} tabIndex={0} bounces={false} contentContainerStyle={styles.grow}>
          <View style={[styles.grow, styles.rows, { width: gridWidth(grid, isCreating) }]}>
            <HeaderRow {...rows} marksRequired={isEditable} hasError={!!problem} />
            {grid.lineIds.map((lineId, index) => (
              <ValueLine key={lineId} {...rows} tableId={id} index={index} onFiles={files.show} />
            ))}
            <TotalsRow {...rows} />
          </View>
        </Strip>
        {!lineIds.length && <Text color={colors.text.tertiary} style={styles.empty} text="Chưa có dòng nào" />}
      </View>
      {!!problem && <Text role="alert" preset="App/Caption/12 - Regular" color={colors.text.negative} text={problem} />}
      {locked && !isCreating && !table.isReadOnly && <LockNotice control={locked} />}
      <View style={styles.actions}>
        {isCreating && canAddLine && <Action icon="plus" text="Thêm dòng" of={name} onPress={addLine} />}
        {!isCreating && isEditable && (
          <Action icon="edit" text="Chỉnh sửa" of={name} onPress={() => openTableEditor(session, id)} />
        )}
        {!!lineIds.length && (
          <Action
            icon="maximize_01"
            text={lineIds.length > shownLines ? `Xem cả ${lineIds.length} dòng` : 'Xem bảng'}
            of={name}
            onPress={() => openTableDetail(session, id)}
          />
        )}
      </View>
      {files.sheet}
    </View>
  )
}

type ActionProps = { icon: IconName; text: string; of: string; onPress: () => void }

/**
 * The label adds the table's name to the text, so that a screen reader can tell apart the same
 * button under several tables.
 */
const Action = ({ icon, text, of, onPress }: ActionProps) => (
  <Pressable aria-label={`${text}: ${of}`} onPress={onPress} style={styles.action}>
    <Icon name={icon} size={18} color={colors.text.accent} />
    <Text preset="App/Body/14 - Semi Bold" color={colors.text.accent} text={text} />
  </Pressable>
)

/**
 * The frame has to keep overflow hidden: it clips the rows to the rounded corners and cuts off the
 * border that the negative margin pushes past its edge.
 */
const styles = StyleSheet.create({
  table: { gap: 4, paddingTop: 10, paddingBottom: 4 },
  frame: { overflow: 'hidden', borderWidth: 1, borderColor: colors.gray30, borderRadius: borderRadius.element },
  faulty: { borderColor: colors.red },
  grow: { flexGrow: 1 },
  // The frame's edge stands for the last row's.
  rows: { marginBottom: -1 },
  empty: { padding: 12, textAlign: 'center' },
  actions: commonStyle.flexRowCenterBetween,
  action: { ...commonStyle.rowCenter, gap: 6, minHeight: 40 },
})
