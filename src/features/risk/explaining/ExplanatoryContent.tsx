/*
 * Shows the last result of a department that explains a ticket as a whole, or a short notice if
 * there is none. Below it, a link leads to the full explanation once it has more results than the
 * page already shows.
 */
import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { InnerBlock } from '@/record/page/Block'
import type { RMExplanation, RMHandleableDepartment } from '@/services/tasks/risk/records'
import { currentExplanation } from './answers'
import { ResultView } from './ResultView'

/** What a department says about a ticket that it explains as a whole. */
export function ExplanatoryContent({ handleableDepartment }: { handleableDepartment: RMHandleableDepartment }) {
  const explanation = currentExplanation(handleableDepartment)
  // Undefined without an explanation, without results and for an empty list, so one check covers
  // all three.
  const last = explanation?.results?.at(-1)
  return (
    <InnerBlock title="Nội dung giải trình">
      {last ? (
        <ResultView result={last} />
      ) : (
        <Text color={colors.text.tertiary} text="Hiện chưa có thông tin giải trình." />
      )}
      <OthersLink departmentName={handleableDepartment.departmentName} explanation={explanation} />
    </InnerBlock>
  )
}

type OthersLinkProps = {
  departmentName?: string
  /**
   * May be undefined, which counts as zero results and gives no link. With shown at its default of
   * 1, one result gives no link and two do. A caller that shows no result itself would pass 0, and
   * then a single one is enough.
   */
  explanation: RMExplanation | undefined
  /** How many results stand on the page already. */
  shown?: number
}

/** To the earlier explanations, if there are any. */
export const OthersLink = ({ departmentName, explanation, shown = 1 }: OthersLinkProps) =>
  (explanation?.results ?? []).length > shown ? (
    <Pressable
      onPress={() => open('RMExplainOther', { departmentName, explanation: explanation! })}
      style={styles.link}
    >
      <Text color={colors.text.accent} text="Xem các giải trình khác" />
      <Icon name="chevron_right" size={16} color={colors.text.accent} />
    </Pressable>
  ) : null

/**
 * Aligned to the start so that the area to press is as wide as the words and the arrow, not the
 * whole block.
 */
const styles = StyleSheet.create({ link: { ...commonStyle.rowCenter, gap: 4, alignSelf: 'flex-start' } })
