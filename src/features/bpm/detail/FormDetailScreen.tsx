/*
 * Shows one form with its comments, and lets the user decide on it, cancel it or check its budget.
 * `loadForm` yields the session, which the content, the footer and the sheets all work on.
 * `useHandling` takes the load and returns the rounds, the open sheet and the outcome of what was
 * sent; errors come back through its callback and are shown in the sections. Once `isSpent` is
 * set, the menu actions and the question before leaving are withdrawn. The small components at the
 * end listen to the session themselves, so typing doesn't redraw the whole screen.
 */
import { setStringAsync } from 'expo-clipboard'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { failureTexts } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { asRenewal, isRenewal } from '@/core/load/useRenewal'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Loading } from '@/kit/states/Loading'
import { LoadView } from '@/kit/states/LoadView'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { CommentBar } from '@/record/comments/CommentBar'
import { Comments } from '@/record/comments/Comments'
import { useComments } from '@/record/comments/useComments'
import { VelmoraEform } from '@/services/eform'
import { formLink } from '@/services/tavro/formLink'
import type { FormSectionsHandle } from '../controls/FormSections'
import type { FormSession } from '../engine/session'
import { useFormValue } from '../engine/useForm'
import { OutcomeSheets } from '../outcome/OutcomeSheets'
import { FormContent } from './FormContent'
import { loadForm } from './loadForm'
import { canCancel, canCheckBudget } from './rules'
import { type Handling, useHandling } from './useHandling'

const HandlingSheets = lazily(() => import('./HandlingSheets'))

export default function FormDetailScreen({ route }: ScreenProps<'FormDetailScreen'>) {
  const { id, code, flowId } = route.params
  const load = useLoad(() => loadForm(id, flowId), [id])
  // Undefined until the form has loaded, while the bar, the menu and the comments already work
  // with the route's `id`.
  const session = load.value
  const form = session?.form
  const sections = useRef<FormSectionsHandle>(null)
  const handling = useHandling(load, error => {
    // A budget may fail on a table that isn't the user's to edit: that one is only brought into sight.
    const { tableId } = error
    // Before the sections are mounted the ref is null and nothing happens.
    sections.current?.focusErrorControl(tableId && !session?.cell(tableId).isEditable ? { controlId: tableId } : error)
  })
  const { rounds, outcome, setSheet, isSpent } = handling
  // One function for all renders: a new one each time would make the memoised `FormContent` draw
  // again whenever a sheet opens.
  const chooseRounds = useCallback(() => setSheet('rounds'), [])
  const [isMenuShown, setIsMenuShown] = useState(false)
  // Their script is there before the first tap, but only for somebody who may need it.
  const [hasSheets, setHasSheets] = useState(false)
  // Set while rendering, so React renders again at once; `!hasSheets` keeps that from looping. It
  // never goes back to false, so the sheets stay mounted when the rounds run out or the menu
  // closes.
  if (!hasSheets && (rounds.length || isMenuShown)) setHasSheets(true)

  const link = formLink(id)
  // Title 'A' and code 'B' give 'phiếu A - B'. `filter` drops a missing part together with its
  // dash, so a title alone gives 'phiếu A'.
  const formDescription = `phiếu ${[form?.flowTitle, form?.code].filter(Boolean).join(' - ')}`
  const thread = useComments({
    // The same as the form's, so they are asked for side by side.
    token: id,
    link,
    module: 4,
    moduleName: 'BPM',
    about: formDescription,
    isFolded: rounds.length > 0,
    onPosted: () => VelmoraEform.sendnotify_eform({ eformLink: link, formDescription, formId: id, mentionIds: [] }),
  })

  async function copyToClipboard() {
    // Before the form is there nothing is copied, and a copy that throws counts as false: both end
    // in the error toast.
    const isCopied = !!form && (await setStringAsync(link).catch(() => false))
    if (isCopied) ToastShow('success', 'Sao chép link phiếu thành công.')
    else ToastShow('error', failureTexts.usual)
  }
  // False until there is a session and again once `isSpent` is set, whatever the rule says. Rules
  // get the form and the user's `zeniId`.
  const allows = (rule: typeof canCancel) => !!session && !isSpent && rule(session.form, session.colleague.zeniId)
  // A file on its way goes into the form that is shown now, and with what is filled in from there into the next.
  const refresh = () => {
    // Asked right away and not after `flush`, which may take a while: by then `isRenewal()` could
    // give another answer. `asRenewal` carries the present one over to the later reload.
    const reload = isRenewal() ? () => asRenewal(load.reload) : load.reload
    // With a session the form is loaded only after `flush` has resolved. Without one the optional
    // chain gives `undefined`, and `??` loads at once. The comments don't wait for either.
    return Promise.all([session?.flush().then(reload) ?? reload(), thread.reload()])
  }

  // The footer has one place: the comment bar takes it whenever `thread.hasBar`, and otherwise the
  // decision buttons do, if any round waits for the user.
  return (
    <View style={styles.page}>
      <Screen
        title={code || form?.code || 'Phiếu'}
        right={<BarButton icon="dots_horizontal" aria-label="Tuỳ chọn" onPress={() => setIsMenuShown(true)} />}
        isWhite={!session}
        scrolls
        scrollRef={thread.scrollRef}
        onRefresh={refresh}
        footer={
          session &&
          (thread.hasBar ? (
            <CommentBar thread={thread} />
          ) : (
            rounds.length > 0 && <Decision session={session} handling={handling} />
          ))
        }
      >
        <LoadView load={load}>
          {session => (
            <FormContent
              session={session}
              sectionsRef={sections}
              scrollRef={thread.scrollRef}
              onChooseRounds={rounds.length > 1 ? chooseRounds : undefined}
            />
          )}
        </LoadView>
        {session && <Comments thread={thread} />}
      </Screen>
      <OptionSheet
        isOpen={isMenuShown}
        onClose={() => setIsMenuShown(false)}
        options={[
          { title: 'Sao chép link phiếu', icon: 'link_01', onPress: copyToClipboard },
          allows(canCancel) && {
            title: 'Huỷ phiếu',
            icon: 'slash_circle',
            color: colors.red,
            onPress: () => setSheet('cancel'),
          },
          allows(canCheckBudget) && { title: 'Kiểm tra ngân sách', icon: 'bank_note', onPress: outcome.checkBudget },
        ]}
      />
      {session && hasSheets && <HandlingSheets session={session} handling={handling} />}
      <OutcomeSheets outcome={outcome} />
      {session && !isSpent && <KeepInput session={session} hasNote={handling.hasNote} />}
      {(outcome.checkBudget.isBusy || (outcome.isBusy && isSpent)) && <Loading style={styles.cover} />}
    </View>
  )
}

/**
 * The two buttons under a form that waits for the user. Accepting shows as loading while the
 * session is busy too; rejecting is blocked only while an outcome is on its way.
 */
function Decision({ session, handling }: { session: FormSession; handling: Handling }) {
  const isFilling = useFormValue(session, ({ isBusy }) => isBusy)
  const { isBusy } = handling.outcome
  return (
    <>
      <Button
        text="Từ chối"
        hierarchy="secondary-gray"
        destructive
        disabled={isBusy}
        onPress={handling.onRejectPress}
        style={styles.page}
      />
      <Button
        text="Xác nhận"
        isLoading={isBusy || isFilling}
        onPress={handling.onAcceptPress}
        style={styles.accept}
        pressedStyle={styles.accepting}
      />
    </>
  )
}

/**
 * `useFormValue` has to stay on the left of `||`: behind `hasNote` it would be skipped whenever
 * there is a note, and React needs the same hooks in each render. Either typed input or a note is
 * enough to ask.
 */
const KeepInput = ({ session, hasNote }: { session: FormSession; hasNote: boolean }) => (
  <AskBeforeLeaving when={useFormValue(session, ({ hasInputData }) => hasInputData) || hasNote} />
)

const styles = StyleSheet.create({
  page: { flex: 1 },
  accept: { flex: 1, backgroundColor: colors.green70 },
  accepting: { backgroundColor: colors.green80 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
