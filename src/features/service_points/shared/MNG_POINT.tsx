import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { RowList } from '@/kit/lists/RowList'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { isCriterion, isFailed, isScored } from '@/services/tasks/servicePoints/criterionRules'

type JumperProps = {
  isVisible: boolean
  close: () => void
  /** Sections and criteria, in their order. */
  listData: CheckListItem[]
  /** The criterion that is shown just now. */
  codeFocus?: string
  changeData: (criterion: CheckListItem) => void
}

/** Every criterion by its number and result. A press goes there. */
export function MNG_POINT({ isVisible, close, listData, codeFocus, changeData }: JumperProps) {
  const choose = (criterion: CheckListItem) => {
    close()
    changeData(criterion)
  }
  const lines = linesOf(listData)
  // It opens where the shown criterion is.
  const toRow = useMemo(
    () => ({
      index: Math.max(
        0,
        lines.findIndex(({ marks }) => marks.some(one => one.criterion.code === codeFocus)),
      ),
    }),
    [isVisible],
  )
  const height = Math.min(dimensions.height * 0.7, 140 + lines.length * 56)
  return (
    <Sheet isOpen={isVisible} onClose={close} title="Chọn tiêu chí" height={height} pull="top">
      <View style={styles.legend}>
        {Object.values(looks).map(({ text, fill, edge }) => (
          <View key={text} style={styles.meaning}>
            <View style={[styles.dot, { backgroundColor: fill, borderColor: edge }]} />
            <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />
          </View>
        ))}
      </View>
      <RowList
        rows={lines}
        toRow={toRow.index > 4 ? toRow : undefined}
        keyOf={({ key }) => key}
        footer={<View style={styles.end} />}
        renderRow={({ title, marks }) =>
          title ? (
            <View style={styles.title}>
              <Text preset="App/Body/14 - Semi Bold" text={title} />
            </View>
          ) : (
            <View style={styles.marks}>
              {marks.map(({ number, criterion }) => (
                <Mark
                  key={criterion.code}
                  number={number}
                  criterion={criterion}
                  isShown={criterion.code === codeFocus}
                  onPress={() => choose(criterion)}
                />
              ))}
            </View>
          )
        }
      />
    </Sheet>
  )
}

type Numbered = { number: number; criterion: CheckListItem }
type Line = { key: string; title?: string; marks: Numbered[] }

const inLine = Math.max(1, Math.floor((dimensions.width - 32 + 8) / (48 + 8)))

/** Headings, and under each its criteria, as many beside each other as there is room for. */
function linesOf(items: CheckListItem[]) {
  const lines: Line[] = []
  let number = 0
  for (const item of items) {
    if (!isCriterion(item)) {
      lines.push({ key: `title ${item.code}`, title: item.name || '--', marks: [] })
      continue
    }
    const last = lines.at(-1)
    const marked = { number: ++number, criterion: item }
    if (last && !last.title && last.marks.length < inLine) last.marks.push(marked)
    else lines.push({ key: item.code, marks: [marked] })
  }
  return lines
}

const looks = {
  passed: { text: 'Đạt', fill: colors.green70, edge: colors.green70, ink: colors.baseWhite },
  failed: { text: 'Không đạt', fill: colors.red70, edge: colors.red70, ink: colors.baseWhite },
  open: { text: 'Chưa chấm', fill: colors.background.primary, edge: colors.gray40, ink: colors.text.primary },
}

const lookOf = (criterion: CheckListItem) =>
  isFailed(criterion) ? looks.failed : isScored(criterion) ? looks.passed : looks.open

type MarkProps = Numbered & { isShown: boolean; onPress: () => void }

function Mark({ number, criterion, isShown, onPress }: MarkProps) {
  const { text, fill, edge, ink } = lookOf(criterion)
  return (
    <Pressable
      aria-label={`Tiêu chí ${number}, ${text}`}
      aria-current={isShown || undefined}
      onPress={onPress}
      style={[styles.ring, isShown && styles.shown]}
    >
      <View style={[styles.mark, { backgroundColor: fill, borderColor: edge }]}>
        <Text preset="App/Body/14 - Semi Bold" color={ink} text={String(number)} />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingHorizontal: 16, paddingBottom: 8 },
  meaning: { ...commonStyle.rowCenter, gap: 6 },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1 },
  title: { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 8 },
  marks: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  ring: { width: 48, height: 48, padding: 3, borderRadius: 24, borderWidth: 2, borderColor: 'transparent' },
  shown: { borderColor: colors.blue },
  mark: { ...commonStyle.center, flex: 1, borderRadius: 20, borderWidth: 1 },
  end: { height: 16 },
})
