import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { useFontScale } from '@/kit/text/fontScale'
import { colors, dimensions } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { useFormValue, useTable } from '../engine/useForm'
import { GridPage } from './GridPage'
import { HeaderRow, TotalsRow } from './GridRows'
import { gridModel } from './gridModel'
import { GridTitle } from './TableTitle'
import { useFilesSheet } from './useFilesSheet'
import { useTableSession } from './useTableSession'
import { ValueLine } from './ValueLine'

const pageSize = 20

/** A whole table, to be read. */
export default function TableDetailScreen({ route }: ScreenProps<'TableDetailScreen'>) {
  const { data, getSession } = route.params
  const session = useTableSession(data, getSession)
  const { lineIds } = useTable(session, data.id)
  const [count, setCount] = useState(pageSize)
  const [wanted, setWanted] = useState(pageSize)
  const fontScale = useFontScale()
  const grid = useFormValue(session, () => gridModel(session.cell(data.id).control, { count, fontScale }))
  const files = useFilesSheet()
  useEffect(() => {
    if (wanted === count) return
    const timer = setTimeout(() => setCount(wanted), 300)
    return () => clearTimeout(timer)
  }, [wanted])

  return (
    <Screen isWhite title={<GridTitle name={data.name} grid={grid} count={lineIds.length} />}>
      {lineIds.length ? (
        <GridPage grid={grid} label={data.name}>
          <HeaderRow session={session} grid={grid} />
          <RowList
            rows={grid.lineIds}
            keyOf={lineId => lineId}
            renderRow={(_, index) => (
              <ValueLine session={session} tableId={data.id} grid={grid} index={index} onFiles={files.show} />
            )}
            firstCount={pageSize}
            endReach={0.2}
            onEnd={() => count < lineIds.length && setWanted(count + pageSize)}
            footer={
              <View>
                <TotalsRow session={session} grid={grid} />
                <View style={styles.end}>
                  {wanted > count && <ActivityIndicator aria-label="Đang tải" color={colors.blue} />}
                </View>
              </View>
            }
          />
        </GridPage>
      ) : (
        <StateView icon="table" title="Chưa có dòng nào" />
      )}
      {files.sheet}
    </Screen>
  )
}

const styles = StyleSheet.create({ end: { height: 50, maxWidth: dimensions.width, justifyContent: 'center' } })
