/*
 * Shows the criteria of a check-list one at a time, with arrows and a sheet to jump between them.
 * With a scoring session the items come from that session and results go back to it through
 * `giveResult`; otherwise the list in the params is only read. Both ways share `Pager`, which
 * remembers the code of the criterion, not its place, and looks the place up at each render.
 * Sections are skipped in paging, but the jump sheet gets them too.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Footer } from '@/kit/page/Footer'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { isCriterion } from '@/services/tasks/servicePoints/criterionRules'
import { MNG_POINT } from '../shared/MNG_POINT'
import { CriterionPage } from './CriterionPage'
import { evidenceEditor, giveResult } from './giveResult'
import { ResultButtons } from './ResultButtons'
import { ScoreBar } from './ScoreBar'
import { type ScoringSession, useItems } from './session'

/** One criterion after the other: to read them, or to score them together with the page of the whole check-list. */
export default function DetailTarget({ route: { params } }: ScreenProps<'DetailTarget'>) {
  const { scoring, isChecking, data, listData } = params
  // Scoring needs both the flag and a session; with only one of them the page is for reading. A
  // missing `listData` becomes an empty list, and `data` is still shown.
  return isChecking && scoring ? (
    <Scored scoring={scoring} first={data} />
  ) : (
    <Pager items={listData ?? []} first={data} />
  )
}

/**
 * A component of its own, so that `useItems` runs only where there is a session. A hook can't be
 * called conditionally inside `DetailTarget`.
 */
const Scored = ({ scoring, first }: { scoring: ScoringSession; first: CheckListItem }) => (
  <Pager items={useItems(scoring)} first={first} scoring={scoring} />
)

type PagerProps = { items: CheckListItem[]; first: CheckListItem; scoring?: ScoringSession }

function Pager({ items, first, scoring }: PagerProps) {
  const insets = useInsets()
  // `first` only sets where paging begins. Keeping the code and not the item means that a result
  // given here shows up at once, as the item is looked up again in the current list.
  const [code, setCode] = useState(first.code)
  const [isJumping, setIsJumping] = useState(false)
  const criteria = items.filter(isCriterion)
  const place = criteria.findIndex(one => one.code === code)
  // If the code isn't among the criteria, `place` is -1 and the item from the params is shown. The
  // code is also the key of the `ScrollView`, so each criterion gets a fresh one that starts at
  // the top.
  const item = criteria[place] ?? first
  const turn = (step: 1 | -1) => {
    // The check for a negative place is needed because -1 + 1 = 0 would lead to the first
    // criterion. At the ends the index finds nothing: with five criteria, a step forward from
    // place 4 asks for number 5, and the toast appears.
    const next = place < 0 ? undefined : criteria[place + step]
    if (next) setCode(next.code)
    else ToastShow('error', 'Không còn dữ liệu để hiển thị')
  }
  // The result goes to the criterion on display, under `item.code`. Without a session this does
  // nothing.
  const give = (value: number) => scoring && giveResult(scoring, item.code, value)
  const submit = () => {
    // This page is told to close before the submission starts, so the order of the two calls
    // matters.
    finish()
    scoring?.submit()
  }
  return (
    <Screen title={`Chi tiết tiêu chí #${place + 1}`} isWhite>
      <View style={styles.page}>
        <ScrollView key={item.code} contentContainerStyle={styles.content}>
          <CriterionPage item={item} isScoring={!!scoring} onEdit={scoring && evidenceEditor(scoring, item)} />
        </ScrollView>
        <CornerButton label="Chọn tiêu chí" onPress={() => setIsJumping(true)}>
          <SvgCP.iconMNG_Position />
        </CornerButton>
      </View>
      <Footer style={[styles.foot, !scoring && { paddingBottom: insets.bottom }]}>
        {scoring && (
          <View style={styles.results}>
            <ResultButtons isLarge item={item} onChoose={give} />
          </View>
        )}
        <View style={styles.turns}>
          <BarButton icon="arrow_left" size={44} aria-label="Tiêu chí trước" onPress={() => turn(-1)} />
          <Text color={colors.text.tertiary} text={`${place + 1}/${criteria.length}`} />
          <BarButton icon="arrow_right" size={44} aria-label="Tiêu chí sau" onPress={() => turn(1)} />
        </View>
      </Footer>
      {scoring && <ScoreBar session={scoring} onFinish={submit} />}
      <MNG_POINT
        isVisible={isJumping}
        close={() => setIsJumping(false)}
        listData={items}
        codeFocus={item.code}
        changeData={criterion => setCode(criterion.code)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: cornerSpace + 16 },
  foot: { borderTopWidth: 1, borderTopColor: colors.separator.opaque, backgroundColor: colors.background.primary },
  results: { paddingTop: 12, paddingHorizontal: 16 },
  turns: { ...commonStyle.rowCenter, justifyContent: 'space-between', paddingHorizontal: 4 },
})
