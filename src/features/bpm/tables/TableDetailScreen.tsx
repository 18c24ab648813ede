import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { colors, dimensions } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { useFormValue, useTable } from '../engine/useForm'
import { GridPage } from './GridPage'
import { HeaderRow, TotalsRow } from './GridRows'
import { gridModel } from './gridModel'
import { TableTitle } from './TableTitle'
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
  const [isAtEnd, setIsAtEnd] = useState(false)
  const grid = useFormValue(session, () => gridModel(session.cell(data.id).control, { count }))
  const files = useFilesSheet()
  const hasMore = count < lineIds.length
  useEffect(() => {
    if (!isAtEnd) return
    const timer = setTimeout(() => {
      setCount(old => old + pageSize)
      setIsAtEnd(false)
    }, 300)
    return () => clearTimeout(timer)
  }, [isAtEnd])

  return (
    <Screen isWhite title={<TableTitle title={data.name || 'Bảng'} text={`${lineIds.length} dòng`} />}>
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
            onEnd={() => setIsAtEnd(hasMore)}
            footer={
              <View>
                <TotalsRow session={session} grid={grid} />
                <View style={styles.end}>
                  {isAtEnd && <ActivityIndicator aria-label="Đang tải" color={colors.blue} />}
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
