import { createContext, type ReactElement, use, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Button } from '@/kit/buttons/Button'
import { RowList } from '@/kit/lists/RowList'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import type { ExamItem } from '@/services/ic/learning/exam'
import { isQuestion } from '../answers'
import { mapTextByType } from './legends'

const MediaViewer = lazily(async () => ({ default: (await import('@/kit/media/MediaViewer')).MediaViewer }))

const Helps = createContext({ showLegend: (_type?: number) => {}, showPicture: (_url: string) => {} })
export const useHelps = () => use(Helps)

type QuestionListProps = {
  data: ExamItem[]
  lessonType?: number
  header?: ReactElement
  toRow?: { index: number }
  emptyText: string
  renderQuestion: (question: ExamItem) => ReactElement
}

/** Questions under their headings, of which only those around the visible ones exist; their legend and pictures. */
export function QuestionList({ data, lessonType, header, toRow, emptyText, renderQuestion }: QuestionListProps) {
  const [legend, showLegend] = useState<number>()
  const [picture, showPicture] = useState<string>()
  const [helps] = useState({ showLegend, showPicture })
  const { bottom } = useInsets()
  const closeLegend = () => showLegend(undefined)
  return (
    <Helps value={helps}>
      <RowList
        rows={data}
        keyOf={item => item.id}
        header={header}
        firstCount={4}
        toRow={toRow}
        renderRow={item =>
          isQuestion(item) ? (
            renderQuestion(item)
          ) : (
            <View style={styles.heading}>
              <Text role="heading" preset="App/Heading/H3" text={item.name} />
            </View>
          )
        }
        footer={
          data.length ? <View style={{ height: 16 + bottom }} /> : <StateView icon="book_open" title={emptyText} />
        }
      />
      <Sheet isOpen={!!legend} onClose={closeLegend} title="Chú thích">
        <Text color={colors.text.secondary} style={styles.legend} text={mapTextByType(legend, lessonType)} />
        <SheetFooter>
          <Button text="Đã hiểu" onPress={closeLegend} />
        </SheetFooter>
      </Sheet>
      {!!picture && <MediaViewer items={[{ url: picture, name: '' }]} onClose={() => showPicture(undefined)} />}
    </Helps>
  )
}

const styles = StyleSheet.create({
  heading: { marginHorizontal: 16, marginTop: 16 },
  legend: { paddingHorizontal: 16, paddingBottom: 12 },
})
