/*
 * Lays out one criterion with its warnings, points, evidence and description, for reading or
 * during scoring. `isScoring` switches between the two: it adds the guide link and leaves out the
 * result, which is then given by buttons outside this component. Nothing is changed here; editing
 * the evidence goes out through `onEdit`. The only state is the criterion whose guide is open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { criterionFlags, isFailed, isScored } from '@/services/tasks/servicePoints/criterionRules'
import { dataCritical } from '@/services/tasks/servicePoints/labels'
import { earnedBy, mostOf } from '@/services/tasks/servicePoints/points'
import { Attachments } from '../shared/Attachments'
import { personalNote } from './CriterionRow'
import { GuideLink, GuideSheet } from './GuideSheet'
import { ResultMark } from './ResultButtons'
import { isScale, resultOf } from './results'

type CriterionPageProps = {
  item: CheckListItem
  isScoring: boolean
  /** Changes the evidence, where the result has some. */
  onEdit?: () => void
}

/** All about one criterion and its result. */
export function CriterionPage({ item, isScoring, onEdit }: CriterionPageProps) {
  // Each flag is tested by itself below, so a criterion with several flags gets several notes.
  // `CriterionRow` differs there: it picks a single label for the two critical flags.
  const { isCritical, isCriticalAll, isPersonal } = criterionFlags(item)
  // Either may be missing. The edit link needs both `onEdit` and at least one attachment, and an
  // empty description is replaced by a grey placeholder.
  const { attachments, description } = item
  // Holds the criterion itself, not a boolean, as the sheet takes its content from it. Undefined
  // means that no guide is asked for; closing the sheet sets it back.
  const [guided, setGuided] = useState<CheckListItem>()
  return (
    <>
      <Text preset="App/Heading/H2" text={item.name || '--'} />
      {isCriticalAll && <Text color={colors.red70} text={`* ${dataCritical[0].content}`} />}
      {isCritical && <Text color={colors.red70} text={criticalNote} />}
      {isPersonal && <Text color={colors.red70} text={personalNote} />}
      {isScoring && <GuideLink criterion={item} onPress={setGuided} />}
      <View style={styles.line}>
        <Text
          preset="App/Body/16 - Semi Bold"
          color={item.actualPointSetting?.isCheckAchieved ? colors.green70 : colors.text.disabled}
          text={`${pointsOf(item)} điểm`}
        />
        {!isScoring && <Result item={item} />}
      </View>
      <View style={styles.part}>
        <View style={styles.line}>
          <Text preset="App/Body/14 - Semi Bold" text="Hình ảnh bằng chứng:" />
          {onEdit && !!attachments?.length && (
            <Pressable onPress={onEdit}>
              <Text color={colors.blue} text="Chỉnh sửa" />
            </Pressable>
          )}
        </View>
        <Attachments attachments={attachments} />
      </View>
      <View style={styles.part}>
        <Text preset="App/Body/14 - Semi Bold" text="Mô tả:" />
        <Text color={description ? colors.text.primary : colors.text.tertiary} text={description || 'Không có mô tả'} />
      </View>
      <GuideSheet criterion={guided} onClose={() => setGuided(undefined)} />
    </>
  )
}

const criticalNote =
  '* Đây là tiêu chí xét điểm liệt, trường hợp không đạt tiêu chí này thì các tiêu chí cùng phân đoạn sẽ không được tính điểm'

/** On a scale what it brought, and the most it could. */
const pointsOf = (item: CheckListItem) =>
  isScale(item) ? `${rounded(earnedBy(item))}/${rounded(mostOf(item))}` : rounded(item.point)

/**
 * Tells the outcome when the criterion is only read. A scale shows the step reached out of the
 * highest one, and other criteria show passed or failed in words.
 */
function Result({ item }: { item: CheckListItem }) {
  // Without a score neither outcome may look chosen, so both appear as plain badges and no mark is
  // drawn. This has to come first, because below this point whatever isn't a pass reads as failed.
  if (!isScored(item)) {
    return (
      <View style={styles.chips}>
        <StatusBadge text="Không đạt" />
        <StatusBadge text="Đạt" />
      </View>
    )
  }
  // The numbers of the steps, needed for the highest one. A criterion without `settingPoints`
  // gives an empty list.
  const steps = (item.settingPoints ?? []).map(({ stt }) => stt)
  // With steps 1, 2 and 3 and a result of 2 the text is '2/3'. The 0 in `Math.max` covers an empty
  // list, for which it would otherwise return -Infinity.
  const text = isScale(item) ? `${resultOf(item)}/${Math.max(0, ...steps)}` : item.isCheck ? 'Đạt' : 'Không đạt'
  return (
    <View style={styles.chips}>
      <ResultMark hasPassed={!isFailed(item)} />
      <Text preset="App/Body/14 - Semi Bold" text={text} />
    </View>
  )
}

const styles = StyleSheet.create({
  line: { ...commonStyle.rowCenter, justifyContent: 'space-between', gap: 12 },
  part: { gap: 8 },
  chips: { ...commonStyle.rowCenter, gap: 8 },
})
