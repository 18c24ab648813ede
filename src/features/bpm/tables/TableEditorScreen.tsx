import { useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { RowList } from '@/kit/lists/RowList'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { StateView } from '@/kit/states/StateView'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { EControlType } from '@/services/tavro/enums'
import { useFormValue, useTable } from '../engine/useForm'
import { sum } from '../values/numbers'
import { ColumnUnit } from './ColumnUnit'
import { EditorLine } from './EditorLine'
import { faultyLines } from './faults'
import { GridPage } from './GridPage'
import { HeaderRow, TotalsRow } from './GridRows'
import { gridModel } from './gridModel'
import { GridTitle } from './TableTitle'
import { useTableSession } from './useTableSession'
import { useTrial } from './useTrial'

/** So many lines are in sight on any phone. */
const linesInSight = 8

/** A table of a form that is being handled, as a grid of editors. */
export default function TableEditorScreen({ route }: ScreenProps<'TableEditorScreen'>) {
  const { data, faultyColumnId, getSession } = route.params
  const { id } = data
  const session = useTableSession(data, getSession)
  const { lineIds, canAddLine, canDeleteLine } = useTable(session, id)
  const fontScale = useFontScale()
  const grid = useFormValue(session, () => gridModel(session.cell(id).control, { isEditor: true, fontScale }))
  const { isChanged, keep } = useTrial(session, id)
  const [selected, setSelected] = useState<string>()
  const [isEmptied, setIsEmptied] = useState(false)
  // In a long table nobody should have to hunt for the lines to mend. They stay while they are mended.
  const [toMend, setToMend] = useState(() => (lineIds.length > linesInSight ? faultyLines(session, id) : []))
  const mending = useMemo(() => lineIds.filter(lineId => toMend.includes(lineId)), [lineIds, toMend])
  const [inserted, setInserted] = useState(0)
  const [toEnd, setToEnd] = useState(0)
  useEffect(() => {
    if (!inserted) return
    const timer = setTimeout(() => setToEnd(inserted), 500)
    return () => clearTimeout(timer)
  }, [inserted])

  const index = lineIds.indexOf(selected ?? '')
  const insertRow = (after?: number) => {
    session.insertLine(id, after)
    setToMend([])
    setInserted(count => count + 1)
  }
  const deleteAll = () => {
    session.deleteAllLines(id)
    setIsEmptied(true)
  }
  // An upload that fails says so itself; the grid stays, so that the file can be picked again.
  const save = useAction(
    async () => ({ data: { isWhole: await session.flush() } }),
    ({ data }) => {
      if (!data.isWhole) return
      keep()
      finish()
    },
  )

  const rows = mending.length ? mending : lineIds
  const isLong = rows.length > linesInSight
  const totals = <TotalsRow session={session} grid={grid} />
  const faultyColumn = grid.columns.findIndex(column => column.id === faultyColumnId)
  return (
    <Screen
      isWhite
      backIcon="x_close"
      title={<GridTitle name={data.name} grid={grid} count={lineIds.length} />}
      right={
        <BarText text={save.isBusy ? 'Đang lưu…' : 'Lưu'} disabled={!isChanged || save.isBusy} onPress={() => save()} />
      }
      tools={
        !!mending.length && (
          <View style={styles.mending}>
            <Text color={colors.text.negative} text={`Đang hiện ${mending.length} dòng cần sửa`} />
            <BarText text="Xem tất cả" onPress={() => setToMend([])} />
          </View>
        )
      }
      footer={canAddLine && <Button text="Thêm dòng" hierarchy="secondary-color" onPress={() => insertRow()} />}
    >
      {rows.length ? (
        <GridPage grid={grid} label={data.name} startsAt={sum(grid.widths.slice(0, Math.max(0, faultyColumn)))}>
          <HeaderRow
            session={session}
            grid={grid}
            marksRequired
            unitOf={column => column.type === EControlType.currency && <ColumnUnit session={session} id={column.id} />}
          />
          <RowList
            rows={rows}
            keyOf={lineId => lineId}
            renderRow={lineId => (
              <EditorLine
                session={session}
                grid={grid}
                lineId={lineId}
                isSelected={lineId === selected}
                onSelect={canAddLine || canDeleteLine ? setSelected : undefined}
              />
            )}
            toEnd={toEnd}
            footer={<View>{!isLong && totals}</View>}
          />
          {isLong && totals}
        </GridPage>
      ) : (
        <StateView icon="table" title="Chưa có dòng nào" />
      )}
      <OptionSheet
        isOpen={index >= 0}
        onClose={() => setSelected(undefined)}
        title={`Dòng ${index + 1}`}
        options={[
          canAddLine && { title: 'Chèn dòng bên dưới', icon: 'plus', onPress: () => insertRow(index) },
          canDeleteLine && { ...deleting, title: 'Xoá dòng này', onPress: () => session.deleteLine(id, index) },
          canDeleteLine && canAddLine && { ...deleting, title: 'Xoá tất cả các dòng', onPress: deleteAll },
        ]}
      />
      <ConfirmSheet
        isOpen={isEmptied}
        onClose={() => setIsEmptied(false)}
        title="Đã xoá tất cả các dòng"
        text="Bạn có muốn bắt đầu lại với một dòng mới không?"
        cancelText="Để trống"
        confirmText="Thêm dòng mới"
        onConfirm={() => insertRow()}
      />
      <AskBeforeLeaving when={isChanged} />
    </Screen>
  )
}

const deleting = { icon: 'trash', color: colors.text.negative } as const

const styles = StyleSheet.create({
  mending: { ...commonStyle.flexRowCenterBetween, paddingLeft: 16, paddingRight: 4, backgroundColor: colors.red10 },
})
