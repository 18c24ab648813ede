import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { FormControl } from '@/services/tavro/control'
import { EControlType, ETextType } from '@/services/tavro/enums'
import { ControlValue } from '../controls/ControlValue'
import { isNumeric, shownText } from '../controls/shownText'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { splitURLFromString } from '../values/texts'
import { isFaultyCell } from './faults'
import { columnStyle, gridStyles, NumberCell } from './GridRows'
import type { Grid } from './gridModel'
import { openLine } from './openTable'
import type { CellFiles } from './useFilesSheet'

type ValueLineProps = {
  session: FormSession
  tableId: string
  grid: Grid
  index: number
  isNumbered?: boolean
  onFiles: (files: CellFiles) => void
}

/** One line to read. While the form is written, a press opens it in the line editor. */
export const ValueLine = memo(function ValueLine(props: ValueLineProps) {
  const { session, tableId, grid, index, isNumbered = true, onFiles } = props
  const lineId = grid.lineIds[index] ?? ''
  const isCreating = session.variant === 'creating'
  const { label, values, locks, isFaulty } = useFormValue(session, () => {
    const { control: table, isEditable } = session.cell(tableId)
    const cells = grid.columns.map(({ id }) => session.cell(id, lineId))
    return {
      label: `${isEditable ? 'Sửa' : 'Xem'} dòng ${index + 1}: ${table.name || 'bảng'}`,
      values: cells.map(cell => (cell.isHidden ? undefined : cell.data)),
      locks: cells.map(cell => isCreating && !cell.isEditable),
      isFaulty: grid.columns.some(({ id }) => isFaultyCell(session, id, lineId)),
    }
  })
  const fill = isFaulty ? colors.red10 : isCreating ? colors.background.primary : '#fafafa'
  return (
    <View style={[gridStyles.row, { backgroundColor: fill }]}>
      {isCreating && (
        // Under the cells, so that their links aren't buttons inside a button.
        <Pressable
          aria-label={label}
          onPress={() => openLine(session, tableId, index)}
          style={StyleSheet.absoluteFill}
          pressedStyle={styles.pressed}
        />
      )}
      {isNumbered && <NumberCell text={String(index + 1)} fill={fill} />}
      {grid.columns.map((column, at) => (
        <Cell
          key={column.id}
          column={column}
          value={values[at]}
          width={grid.widths[at]}
          isPlain={isCreating}
          isLocked={locks[at] && !isFaulty}
          onFiles={onFiles}
        />
      ))}
    </View>
  )
})

type CellProps = Pick<ValueLineProps, 'onFiles'> & {
  column: FormControl
  /** None in a hidden cell. */
  value?: string
  width?: number
  /** A text that lets a press through, with its links under it. */
  isPlain: boolean
  isLocked?: boolean
}

const Cell = memo(function Cell({ column, value, width, isPlain, isLocked, onFiles }: CellProps) {
  const text = isPlain ? shownText(column, value) : ''
  const hasFiles = column.type === EControlType.fileUpload && !!value && value !== '[]'
  return (
    <View style={[gridStyles.cell, columnStyle(width), isPlain && styles.open, isLocked && gridStyles.locked]}>
      {value === undefined ? null : isPlain && !hasFiles ? (
        <>
          {/* On Android a text itself would take the press all the same. */}
          <View style={gridStyles.untouched}>
            <Text
              numberOfLines={isNumeric(column) ? undefined : 3}
              style={isNumeric(column) && gridStyles.figure}
              text={text || '-'}
            />
          </View>
          {linksIn(text).map((link, at) => (
            <ControlValue key={at} control={linkControl} value={link} lines={1} inTable />
          ))}
        </>
      ) : (
        <ControlValue
          control={column}
          value={value}
          inTable
          disableAdvanced={column.type === EControlType.textBox}
          handleAction={data => onFiles({ name: column.name ?? '', data })}
        />
      )}
    </View>
  )
})

const linkControl: FormControl = { id: 'link', type: EControlType.textBox }

const linksIn = (text: string) =>
  splitURLFromString(text)
    .flat()
    .flatMap(({ type, value }) => (type === ETextType.url ? [value] : []))

const styles = StyleSheet.create({
  pressed: { backgroundColor: colors.blue10 },
  open: { pointerEvents: 'box-none' },
})
