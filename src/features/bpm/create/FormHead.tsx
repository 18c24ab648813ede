/*
 * Supplies what stands at the head of the form page: the bar of steps, the line of errors, the
 * notice of an obstacle and the flow's card. None of them keeps state of its own: the error line
 * follows the session through `useFormValue`, and the rest draw what their props say.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Chip } from '@/kit/labels/Chip'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { ECreateFormStep } from '@/services/tavro/enums'
import type { BpmFlow } from '@/services/tavro/flow'
import type { FormValidationError } from '@/services/tavro/form'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'

const steps = [
  [ECreateFormStep.first, '1. Nội dung phiếu'],
  [ECreateFormStep.second, '2. Thông tin đề xuất'],
] as const

/**
 * `own <= step` colours the steps already passed along with the present one, which relies on the
 * enum's values rising in the order of the steps. On step two both bars are blue, but only the
 * second title is accented.
 */
export const StepBar = ({ step }: { step: ECreateFormStep }) => (
  <View style={styles.steps}>
    {steps.map(([own, title]) => (
      <View key={own} style={[styles.step, own <= step && styles.reached]}>
        <Text
          preset={own === step ? 'App/Caption/12 - Semi Bold' : 'App/Caption/12 - Regular'}
          color={own === step ? colors.text.accent : colors.text.tertiary}
          text={title}
        />
      </View>
    ))}
  </View>
)

type ErrorSectionProps = { session: FormSession; onPress: (first: FormValidationError) => void }

/** What is left to mend; a press leads to the first. One line high, so the page stays put while the list gets shorter. */
export function ErrorSection({ session, onPress }: ErrorSectionProps) {
  const errors = useFormValue(session, ({ errors }) => errors)
  const [error] = errors
  if (!error) return null
  // Counts controls and not errors: the ids [a, a, b] make 2. A control that the session doesn't
  // find still counts, though it has no name to list.
  const names = [...new Set(errors.map(({ controlId }) => controlId))].map(id => session.control(id)?.name)
  return (
    <Pressable onPress={() => onPress(error)} style={styles.errors}>
      <Icon name="alert_circle" size={18} color={colors.red} />
      <Text
        color={colors.red80}
        numberOfLines={1}
        style={styles.fill}
        text={`${names.length} thông tin cần sửa: ${names.filter(Boolean).join(', ')}`}
      />
      <Icon name="chevron_right" size={18} color={colors.red80} />
    </Pressable>
  )
}

/**
 * Has no limit of lines, unlike `ErrorSection`: a long reason wraps and the box grows beyond its
 * `minHeight`, which is why it gets vertical padding.
 */
export const Obstacle = ({ text }: { text: string }) => (
  <View role="alert" style={[styles.errors, styles.obstacle]}>
    <Icon name="alert_circle" size={18} color={colors.red} />
    <Text color={colors.red80} style={styles.fill} text={text} />
  </View>
)

/**
 * The chip for the guide is left out when the flow has no guideline to open.
 */
export const FlowCard = ({ flow }: { flow: BpmFlow }) => (
  <Card title={flow.title}>
    <View style={styles.links}>
      <Chip iconName="dataflow_02" text="Quy trình xử lý" onPress={() => open('FlowProcessDetailScreen', { flow })} />
      {!!flow.guideline && (
        <Chip
          iconName="book_open"
          text="Hướng dẫn"
          onPress={() => open('FlowGuideScreen', { guideLine: flow.guideline })}
        />
      )}
    </View>
  </Card>
)

const styles = StyleSheet.create({
  steps: { flexDirection: 'row', gap: 8, marginHorizontal: 16, paddingTop: 4, paddingBottom: 8 },
  step: { flex: 1, paddingTop: 4, borderTopWidth: 3, borderTopColor: colors.gray30 },
  reached: { borderTopColor: colors.blue },
  errors: { ...commonStyle.rowCenter, gap: 8, minHeight: 44, paddingHorizontal: 16, backgroundColor: colors.red10 },
  obstacle: { paddingVertical: 8 },
  fill: { flex: 1 },
  links: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 8 },
})
