/*
 * Lays out a loaded form: its facts, the rounds in hand, the sections and the followers.
 * Everything is drawn from one `FormSession`, which the children share. Since the component is
 * memoised and the session is changed in place, a change shows only where `useFormValue` listens
 * for it. The refs come from the screen, which uses them to scroll and to bring a faulty control
 * into sight.
 */
import { memo, type Ref, type RefObject, useState } from 'react'
import { type ScrollViewInstance, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Card } from '@/kit/page/Cards'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { EFormStatus } from '@/services/tavro/enums'
import type { ProcessAction } from '@/services/tavro/process'
import { ConfirmersSheet } from '../common/ConfirmersSheet'
import { ItemCurrentAction } from '../common/ItemCurrentAction'
import { FormSections, type FormSectionsHandle } from '../controls/FormSections'
import { sectionsOf } from '../engine/controls'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { Followers } from './Followers'
import { FormInfo } from './FormInfo'
import { roundsInHand } from './rules'

/**
 * Keep these props the same between renders of the screen: a new function or object in any of them
 * undoes the `memo`.
 */
type FormContentProps = {
  session: FormSession
  sectionsRef: Ref<FormSectionsHandle>
  scrollRef: RefObject<ScrollViewInstance | null>
  /** Where several rounds wait for the user. */
  onChooseRounds?: () => void
}

/** A form from top to bottom, up to its comments. A sheet that opens over it doesn't draw it again. */
export const FormContent = memo(function FormContent({
  session,
  sectionsRef,
  scrollRef,
  onChooseRounds,
}: FormContentProps) {
  // Other rounds show and open other sections.
  useFormValue(session, ({ selectedActionIds }) => selectedActionIds)
  const sections = sectionsOf(session.form)
  // The length is checked first because `every` is true for an empty list, and a form without
  // sections would be called closed. `isView` has to be exactly `false`: where it is missing, the
  // section counts as visible. One section that is open in the session is enough to hide the
  // notice.
  const seesNothing =
    sections.length > 0 && sections.every(({ id, isView }) => isView === false && !session.isSectionOpen(id))
  return (
    <>
      <FormInfo data={session.form} />
      <Rounds session={session} onChoose={onChooseRounds} />
      {seesNothing && (
        <Card>
          <Text
            color={colors.text.secondary}
            style={styles.closed}
            text="Bạn chưa được phân quyền xem nội dung của phiếu này."
          />
        </Card>
      )}
      <FormSections session={session} ref={sectionsRef} scrollRef={scrollRef} />
      <Followers session={session} />
    </>
  )
})

/**
 * The card of current rounds. `onChoose` comes only when there are several to choose from, and
 * brings both the button and the line that names the rounds being handled.
 */
function Rounds({ session, onChoose }: { session: FormSession; onChoose?: () => void }) {
  const { currentActions, status, createdBy, canceledBy } = session.form
  // The round whose approvers are listed in the sheet; `undefined` keeps it closed. The hook has
  // to stay above the early return, or the number of hooks would change once rounds appear.
  const [listed, setListed] = useState<ProcessAction>()
  // A cancelled form shows just its first round. Without any, the list is `[undefined]`, whose
  // length is 1, so the card still appears and the item gets no data; that is why the key falls
  // back to the index. For other statuses missing rounds give an empty list and no card.
  const rounds = status === EFormStatus.canceled ? [currentActions?.[0]] : (currentActions ?? [])
  if (!rounds.length) return null
  return (
    <Card
      title={status === EFormStatus.inProgress ? 'Vòng đang xử lý' : 'Vòng xử lý cuối'}
      right={onChoose && <Button text="Chọn vòng" size="32" hierarchy="secondary-color" onPress={onChoose} />}
    >
      {rounds.map((round, index) => (
        <ItemCurrentAction
          key={round?.id ?? index}
          data={round}
          formStatus={status}
          formCreatedBy={createdBy}
          formCanceledBy={canceledBy}
          numberOfRounds={rounds.length}
          shortItem
          handleShowMultiApprover={() => setListed(round)}
        />
      ))}
      {onChoose && (
        <Text color={colors.text.secondary} style={styles.chosen}>
          {'Bạn đang xử lý: '}
          <Text
            preset="App/Body/14 - Semi Bold"
            text={roundsInHand(session)
              .map(({ name }) => name)
              .join(', ')}
          />
        </Text>
      )}
      <ConfirmersSheet action={listed} onClose={() => setListed(undefined)} />
    </Card>
  )
}

const styles = StyleSheet.create({
  closed: { paddingVertical: 12 },
  chosen: { marginTop: 4, paddingVertical: 8, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
