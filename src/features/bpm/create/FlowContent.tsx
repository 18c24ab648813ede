/*
 * Lays out the two-step page for writing a form and holds what belongs to the page alone: the
 * step, the obstacle's text and whether a deletion is being confirmed. The form itself lives in
 * the session, which both steps and the bar at the top read, so turning a step loses nothing.
 * Sending, saving and deleting go to `useCreating`, which steers the page through the callbacks
 * that it is given.
 */
import { memo, useEffect, useRef, useState } from 'react'
import { Keyboard, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import type { Load } from '@/core/load/useLoad'
import { Button, type ButtonProps } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { colors } from '@/kit/tokens'
import { ECreateFormStep, EFormStatus } from '@/services/tavro/enums'
import type { BpmFlow, DepartmentInCharge } from '@/services/tavro/flow'
import type { FormValidationError } from '@/services/tavro/form'
import { FormSections, type FormSectionsHandle } from '../controls/FormSections'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { OutcomeSheets } from '../outcome/OutcomeSheets'
import { ErrorSection, FlowCard, Obstacle, StepBar } from './FormHead'
import { Description, Follower, ProposeDepartment } from './Proposal'
import { useCreating } from './useCreating'

const { first, second } = ECreateFormStep
/**
 * Memoised because the page renders again for each step and busy state, while the session and the
 * two refs passed here stay the same objects.
 */
const Sections = memo(FormSections)

type FlowContentProps = {
  flow: BpmFlow
  session: FormSession
  units: Load<DepartmentInCharge[]>
  /** Why this draft can only be read. */
  obstacle?: string
  /** Opens what a second device has saved. */
  onOther: () => void
}

/** The page on which a form is written: first its sections, then from which unit it comes and who follows it. */
export function FlowContent({ flow, session, units, obstacle: known, onOther }: FlowContentProps) {
  const [step, setStep] = useState<ECreateFormStep>(first)
  // The prop gives the first text; later ones arrive through `showObstacle`.
  const [obstacle, showObstacle] = useState(known)
  const [isDeleting, setIsDeleting] = useState(false)
  const page = useRef<ScrollViewInstance>(null)
  const sections = useRef<FormSectionsHandle>(null)
  const isDrafted = useFormValue(session, ({ form }) => form.status === EFormStatus.draft)
  // "Gửi phiếu" comes to stand under the finger that pressed "Tiếp tục".
  useNoSecondTap(step)

  function turnTo(next: ECreateFormStep) {
    Keyboard.dismiss()
    setStep(next)
    // Both steps share one scroll view, so the second would otherwise open at the offset where the
    // first was left.
    page.current?.scrollTo({ y: 0, animated: false })
  }
  /** What is missing stands above both steps from then on. */
  function goOn() {
    // The outcome is not looked at: step two opens even with errors left, and `ErrorSection` lists
    // them.
    session.validate()
    turnTo(second)
  }
  function showError(error: FormValidationError) {
    setStep(first)
    // The ref is set on step two as well, because the sections are hidden there and not unmounted.
    sections.current?.focusErrorControl(error)
  }
  const creating = useCreating(session, { showError, showUnits: () => turnTo(second), showObstacle, onOther })
  const { outcome, isBusy, isOver } = creating

  useEffect(() => {
    if (!units.value) return
    const chosen = session.form.departmentInCharge?.departmentId
    // `other` is there just to tell whether the user has more than one unit.
    const [only, other] = units.value
    // Somebody may have left the unit that their draft names: it must not be sent unseen.
    const offered = units.value.find(({ departmentId }) => isSameId(departmentId, chosen))
    // A draft's unit is kept, in its current wording, if it is still offered. Otherwise a single
    // unit is taken by itself, and with several the user has to pick: [A] gives A, [A, B] gives
    // undefined. `hasInputData` is not raised here, as this choice is not the user's input.
    session.setProps({ departmentInCharge: offered ?? (other ? undefined : only) })
  }, [units.value])

  // The trash needs a saved draft, and the budget check a flow with `costControl`. The two main
  // buttons have different keys, so React mounts a new one at the turn and doesn't carry the state
  // of a press from "next" to "send".
  const footer =
    step === first ? (
      <>
        {isDrafted && (
          <SideButton
            name="trash"
            color={colors.text.negative}
            aria-label="Xoá bản nháp"
            isLoading={isBusy}
            onPress={() => setIsDeleting(true)}
          />
        )}
        {!!flow.costControl && (
          <SideButton
            name="bank_note"
            aria-label="Kiểm tra ngân sách"
            isLoading={outcome.checkBudget.isBusy}
            disabled={isOver}
            onPress={() => outcome.checkBudget()}
          />
        )}
        <Button key="next" text="Tiếp tục" disabled={isOver} onPress={goOn} />
      </>
    ) : (
      <>
        <SideButton name="arrow_narrow_left" aria-label="Bước trước" isLoading={isBusy} onPress={() => turnTo(first)} />
        <Button
          key="send"
          text="Gửi phiếu"
          disabled={isBusy || !!obstacle}
          isLoading={creating.isSubmitting}
          onPress={() => creating.onCreateForm()}
        />
      </>
    )

  // Touches are locked while the form is being sent and once it is over. An obstacle known from
  // the start locks step two as well, but leaves step one open to them. `KeepInput` goes away with
  // `isOver`, so that leaving a finished form raises no question.
  return (
    <>
      <Screen
        title="Tạo phiếu"
        backIcon="x_close"
        right={<SaveDraft session={session} disabled={isBusy} onPress={() => creating.onSavingDraft()} />}
        tools={
          <>
            <StepBar step={step} />
            {!!obstacle && <Obstacle text={obstacle} />}
            <ErrorSection session={session} onPress={showError} />
          </>
        }
        footer={footer}
        scrolls
        scrollRef={page}
      >
        <View style={(creating.isSubmitting || isOver || (known && step === second)) && styles.locked}>
          <FlowCard flow={flow} />
          <View aria-hidden={step !== first} style={step !== first && styles.away}>
            <Sections session={session} ref={sections} scrollRef={page} />
          </View>
          {step === second && (
            <>
              <ProposeDepartment session={session} units={units} />
              <Description session={session} />
              <Follower session={session} />
            </>
          )}
        </View>
      </Screen>
      <ConfirmSheet
        isOpen={isDeleting}
        onClose={() => setIsDeleting(false)}
        title="Xoá bản nháp này?"
        text="Những gì bạn đã nhập trong phiếu sẽ mất và không lấy lại được."
        confirmText="Xoá"
        isDestructive
        onConfirm={creating.onDeleteDraft}
      />
      <OutcomeSheets outcome={outcome} contactName={flow.listPersonInCharge?.[0]?.fullName} />
      {!isOver && <KeepInput session={session} />}
    </>
  )
}

/**
 * `hierarchy` and `icon` come after the spread, so a caller can't override them.
 */
const SideButton = ({
  name,
  color = colors.text.secondary,
  ...rest
}: ButtonProps & { name: IconName; color?: string }) => (
  <Button {...rest} hierarchy="secondary-gray" icon={<Icon name={name} size={22} color={color} />} />
)

/**
 * Reads the session in a component of its own, so that a change from saved to unsaved redraws this
 * button and not the page. A new form has no id yet and therefore counts as unsaved even when
 * untouched.
 */
function SaveDraft({ session, disabled, onPress }: { session: FormSession; disabled: boolean; onPress: () => void }) {
  const isSaved = useFormValue(session, ({ form, hasInputData }) => !!form.id && !hasInputData)
  return <BarText text={isSaved ? 'Đã lưu' : 'Lưu nháp'} disabled={disabled || isSaved} onPress={onPress} />
}

/**
 * A component and not a hook call in the page, so that the page can drop the question by leaving
 * it out.
 */
const KeepInput = ({ session }: { session: FormSession }) => (
  <AskBeforeLeaving when={useFormValue(session, ({ hasInputData }) => hasInputData)} />
)

/**
 * `display: 'none'` keeps the sections mounted, and with them their state and their ref.
 */
const styles = StyleSheet.create({
  locked: { pointerEvents: 'none' },
  away: { display: 'none' },
})
