/*
 * Keeps the state of the registration form and carries it through saving. The day in the draft
 * selects the configuration, and draft and configuration together make the body that is sent. An
 * edit is first compared with a fresh copy of the ticket; a new registration goes straight to the
 * upload and the request. Success sets `isSaved`, which blocks further saving and starts the timer
 * that leaves the page.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { dataIfAny, failureTexts } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { finish, returnTo } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { uploadOrFail } from '@/services/files/upload'
import { type OvertimeConfig, overtimeOperations } from '@/services/hr/overtime'
import { boundActions } from '@/store'
import { writtenIn } from '../shared/approval'
import { dayOf, wrongOrder } from '../shared/period'
import { orFinding, showFailure } from '../shared/refusal'
import { againOf, bodyOf, type Draft, draftOf, INIT_CREATE, isBlocking, isComplete, isInOrder } from './signUp'

/** The configuration of the day. After a failure or a blocking answer the one before it stays. */
function useConfig(day: string, isNew: boolean) {
  const load = useLoad(() => overtimeOperations.getMeSignOTConfig(day), [day])
  const [config, setConfig] = useState<OvertimeConfig>()
  // Applies to new tickets only, as an edited ticket may itself be among those that fill the day.
  const isBlocked = isNew && !!load.value && isBlocking(load.value)
  // Sets state during render, which React allows as long as it settles: once stored, the two are
  // equal and the condition is false.
  if (load.value && !isBlocked && load.value !== config) setConfig(load.value)
  useEffect(() => {
    const message = load.failure?.message
    if (message) ToastShow('error', message === failureTexts.usual ? 'Có lỗi xảy ra. Vui lòng thử lại sau' : message)
  }, [load.failure])
  return { load, config, isBlocked }
}

export function useSignUp({ dataEdit, dataAgain, isFromList }: NonNullable<Routes['RegisterSignOT']>) {
  const [first] = useState(() => (dataEdit ? draftOf(dataEdit) : dataAgain ? againOf(dataAgain) : INIT_CREATE()))
  const [draft, setDraft] = useState(first)
  // Merges into the latest draft, so the files stored during a running save don't undo a field
  // changed in the meantime.
  const change = (more: Partial<Draft>) => setDraft(old => ({ ...old, ...more }))
  const { load, config, isBlocked } = useConfig(dayOf(draft.signDate), !dataEdit)
  const [isSaved, setIsSaved] = useState(false)

  /** The ticket as it stood when the user was last told of a change. */
  const [known, setKnown] = useState(dataEdit)
  // An edit refreshes the detail page it came from, a new ticket the employee's list.
  const showAnew = () => boundActions.approveSignOT[dataEdit ? 'getReloadDetail' : 'getReloadEmployeeList'](true)
  const send = useAction(
    async (body: ReturnType<typeof bodyOf>, force: boolean) => {
      // Comes before the upload, so nothing is uploaded for a ticket that `stillAs` rejects. The
      // fresh copy is also the base of the edit below: fields the form doesn't know keep their
      // present values.
      const now = known && (await stillAs(known, overtimeOperations.getDetailSignOT_employee(known.id), writtenIn))
      const files = await uploadOrFail(body.files)
      // A second attempt doesn't upload them again.
      body.files = files
      // The body serves the forced retry, the draft a later press of the save button.
      change({ files })
      return orFinding(
        now
          ? overtimeOperations.putEditSignOTEmployee({ ...now, ...body, files }, force)
          : overtimeOperations.postCreateSignOT({ ...body, files }, force),
      )
    },
    {
      success: dataEdit ? 'Chỉnh sửa phiếu thành công.' : 'Tạo phiếu thành công.',
      onFailed: (caught, body): unknown => showFailure(caught, config, () => send(body, true)),
      onSaved: showAnew,
      async onRefused() {
        if (!known) return
        showAnew()
        // The next attempt is compared with this newer ticket. If the reading brings nothing, the
        // old one stays.
        setKnown((await dataIfAny(overtimeOperations.getDetailSignOT_employee(known.id))) ?? known)
      },
      onLost: dataEdit ? undefined : showAnew,
      onDone: () => setIsSaved(true),
    },
  )

  const isInFront = useIsFocused()
  useEffect(() => {
    if (!isSaved || !isInFront) return
    // Runs only while the page is in front, and starts over with the full two seconds when the
    // user returns to it.
    const timer = setTimeout(() => (dataEdit || isFromList ? finish() : returnTo('EmployeeSignOT')), 2000)
    return () => clearTimeout(timer)
  }, [isSaved, isInFront])

  // Compares contents, so a field changed and then changed back counts as unchanged. `change`
  // keeps the order of the keys, on which this comparison depends.
  const isChanged = JSON.stringify(draft) !== JSON.stringify(first)
  return {
    ...{ draft, change, load, config, isBlocked, isSaved, isChanged },
    firstDay: dayOf(first.signDate),
    isBusy: send.isBusy || isSaved,
    canSave: isComplete(draft) && !!config && !isBlocked && !load.isLoading,
    // Expects `canSave` to hold, since `bodyOf` needs both times and the configuration. The order
    // is checked here, so the user learns the reason: 18:00 to 18:00 is refused with a toast.
    save: () => (isInOrder(draft) ? send(bodyOf(draft, config!), false) : ToastShow('error', wrongOrder)),
  }
}
