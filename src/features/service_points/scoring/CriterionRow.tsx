/*
 * Draws one element of a check-list during scoring: a section as a heading, a criterion with its
 * labels, its points or evidence, and the result buttons. The row gets a code, not the element,
 * and reads the element from the session with `useItem`. A chosen result goes to `giveResult`
 * along with the session and that code. Opening, explaining and guiding are left to callbacks, so
 * the row keeps no state of its own.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { EPointType, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, evidenceRules, isCriterion } from '@/services/tasks/servicePoints/criterionRules'
import { dataCritical } from '@/services/tasks/servicePoints/labels'
import { earnedBy, mostOf } from '@/services/tasks/servicePoints/points'
import type { CriticalNote } from '../shared/BottomSheetCritical'
import { EvidenceTile } from './EvidenceTile'
import { GuideLink } from './GuideSheet'
import { evidenceEditor, giveResult } from './giveResult'
import { ResultButtons } from './ResultButtons'
import { isPass, isScale, resultOf } from './results'
import { type ScoringSession, useItem } from './session'

type RowProps = {
  session: ScoringSession
  code: string
  /**
   * `memo` compares these callbacks by reference. A parent that creates new ones at each render
   * makes every row render again, so they should stay the same between renders.
   */
  onOpen: (criterion: CheckListItem) => void
  onExplain: (note: CriticalNote) => void
  onGuide: (criterion: CheckListItem) => void
}

export const personalNote =
  '* Đây là tiêu chí thuộc về cá nhân, hệ thống sẽ yêu cầu nhập nhân viên vi phạm trong trường hợp không đạt tiêu chí này'

/** One element of the check-list that is scored. It is drawn anew only when its own result or points change. */
export const CriterionRow = memo(({ session, code, onOpen, onExplain, onGuide }: RowProps) => {
  const item = useItem(session, code)
  // The session may have no element for this code, and then the row disappears. The check follows
  // the hook because hooks must run at every render.
  if (!item) return null
  // Sections share the list with the criteria but have no result, so they end here as a heading.
  if (!isCriterion(item)) {
    return (
      <View style={styles.section}>
        <Text role="heading" aria-level={2} preset="App/Heading/H3" text={item.name || '--'} />
      </View>
    )
  }
  // The personal flag alone doesn't bring up the note in this row: the criterion must also apply
  // to a department.
  const { isCritical, isCriticalAll, isPersonal } = criterionFlags(item)
  // The order counts: a criterion with both flags gets the label of `isCriticalAll`. Without
  // either there is no label and nothing to explain.
  const note = isCriticalAll ? dataCritical[0] : isCritical ? dataCritical[1] : undefined
  return (
    <View style={styles.criterion}>
      <Pressable onPress={() => onOpen(item)}>
        <Text text={item.name || '--'} />
      </Pressable>
      {note && (
        <Pressable onPress={() => onExplain(note)} style={styles.label}>
          <StatusBadge
            text={note.title}
            color={isCriticalAll ? colors.red70 : '#FDBD41'}
            textColor={isCriticalAll ? undefined : '#212121'}
          />
        </Pressable>
      )}
      {isPersonal && item.typeApplyTo === ETypeApplyTo.Department && (
        <Text preset="App/Caption/12 - Regular" color={colors.red70} text={personalNote} />
      )}
      <GuideLink criterion={item} onPress={onGuide} />
      {isScale(item) && (
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Chọn số điểm đạt được" />
      )}
      <View style={styles.result}>
        <Earned item={item} session={session} />
        <ResultButtons item={item} onChoose={value => giveResult(session, code, value)} />
      </View>
    </View>
  )
})

/** The proof of the result where there is some or could be; otherwise its points. */
function Earned({ item, session }: { item: CheckListItem; session: ScoringSession }) {
  const { attachments } = item
  // Whether a picture belongs to a result depends on the settings of the whole template together
  // with those of the criterion.
  const { isPicture } = evidenceRules(session.read().dataDetail.templateSettings, item.settings)
  // Evidence that exists is shown whatever the result is. An empty tile, to add some, appears only
  // where pictures apply and the present result is a pass.
  if (attachments?.length || (isPicture && isPass(item, resultOf(item)))) {
    return <EvidenceTile attachments={attachments ?? []} onEdit={evidenceEditor(session, item)} />
  }
  // The empty view keeps the buttons on the right: the row spreads its children apart, and a
  // single child would move to the left. An empty list of attachments isn't caught here and goes
  // on to the points.
  if (!attachments) return <View />
  return <Text preset="App/Body/14 - Semi Bold" color={pointColor(item)} text={`${earnedPoints(item)} điểm`} />
}

/** Before anything is chosen on a scale, the most that it can bring. */
export function earnedPoints(item: CheckListItem) {
  const { typePoint, point, actualPoint, actualPointSetting } = item
  // Off the scale, a criterion worth nothing shows 0 and any other shows what it has earned so
  // far.
  if (typePoint !== EPointType.scale) return point ? rounded(actualPoint) : 0
  // Zero points alone don't mean that nothing was chosen, since a step can be worth 0. Then
  // `actualPointSetting` is set and the earned points are shown. With neither, a scale of at most
  // 10 shows 10.
  const isOpen = !actualPoint && !actualPointSetting
  return rounded(isOpen ? mostOf(item) : earnedBy(item))
}

function pointColor(item: CheckListItem) {
  // The same test as `isOpen` in `earnedPoints`, turned round: green once a step is chosen, even
  // one worth 0.
  if (isScale(item)) return item.actualPoint || item.actualPointSetting ? colors.green70 : colors.text.primary
  // The result is the index into the colours: 0 gives the normal text colour, 1 green and 2 the
  // disabled grey. The order of the array must therefore follow the values of `resultOf`.
  return [colors.text.primary, colors.green70, colors.text.disabled][resultOf(item)]
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 20, paddingBottom: 8 },
  criterion: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
    backgroundColor: colors.background.primary,
  },
  label: { alignSelf: 'flex-start' },
  result: { ...commonStyle.rowCenter, justifyContent: 'space-between', gap: 12 },
})
