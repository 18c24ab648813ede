import { createContext, useContext, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { answerOf, dataIfAny, dataOf, failureTexts, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { randomId } from '@/core/randomId'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { Registration, Slot } from '@/services/hr/shifts/registration'
import { useAppState } from '@/store'
import { isMonthly, isOnDay, secondsUntil } from './campaignTime'
import {
  choicesOf,
  type EntryList,
  marksOf,
  toggleDayOff,
  toggleSlot,
  toSubmit,
  withChoicesOf,
  withdrawnFrom,
  withNote,
} from './entries'

/** What was done since a load. The next load ends it. */
type Work = { loaded?: Registration; saved?: Registration; draft?: Registration; isEdit?: boolean }

const noRecord: Registration = {}

/** The employee's registration, from loading it to sending it. It lives as long as the screen. */
export function useRegisterStore(shiftTicketId?: Id) {
  const me = useAppState(state => state.app.colleague)
  const position = me?.mainPosition
  const ask = async (): Promise<{ data: Registration }> => {
    const { data } = answerOf(await VelmoraHr.getResgister_shift(position?.departmentId, shiftTicketId))
    return {
      data: { ...data, registerDay: data?.registerDay ?? [], registerBusyShifts: data?.registerBusyShifts ?? [] },
    }
  }
  const load = useLoad(ask, [position?.departmentId, shiftTicketId])
  const loaded: Registration = load.value ?? noRecord
  const [work, setWork] = useState<Work>({})
  const workOf = (held: Work): Work => (held.loaded === loaded ? held : {})
  const { saved = loaded, draft = saved, isEdit = false } = workOf(work)
  const campaign = saved.campagign
  const deadline = campaign?.campagignTime?.endDateRegister
  const isExpiredRegister = !!deadline && secondsUntil(deadline) === 0
  // What wasn't sent in time must not look registered.
  const campagign = isExpiredRegister ? saved : draft

  const send = async () => {
    // All choices go out together, and would replace those of another device. After a lost answer they are there already.
    const now = choicesOf(dataOf(await ask().catch(stopAtFailure)))
    if (now !== choicesOf(saved) && now !== choicesOf(campagign)) throw new ServiceFailure(failureTexts.quicker)
    return { data: dataOf(await VelmoraHr.callSubmitRegister(toSubmit(campagign))) }
  }
  const submit = useAction(send, {
    success: isEdit ? 'Đã lưu đăng ký' : 'Gửi đăng ký thành công',
    failure: failureTexts.usual,
    onDone: ({ data }) => setWork({ loaded, saved: data }),
    /** The planner may have withdrawn what was chosen here: among the shifts as they are now, it can be cancelled. */
    async onRefused() {
      const now = await dataIfAny(ask())
      if (!now) return
      setWork(held => {
        const { draft = saved, isEdit } = workOf(held)
        // Another campaign may have taken this one's place.
        if (!isSameId(now.campagign?.id, campaign?.id)) return { loaded, saved: now }
        return {
          loaded,
          saved: now,
          draft: withChoicesOf(now, draft, saved),
          isEdit: isEdit || now.isRegisterCompleted,
        }
      })
    },
  })

  const withdrawn = withdrawnFrom(campagign, position?.jobtitleId)
  const hasChanges = choicesOf(campagign) !== choicesOf(saved)
  const author = { zeniId: me?.zeniId, newGuid: randomId }
  /** Quick taps come before the next drawing: each changes what the one before it has left. */
  const change = (edit: (draft: Registration) => Registration) =>
    setWork(held => {
      const { saved = loaded, draft = saved, isEdit } = workOf(held)
      return { loaded, saved, draft: edit(draft), isEdit }
    })
  const note = (list: EntryList) => (slot: Slot, text: string) => change(draft => withNote(draft, list, slot, text))

  return {
    load,
    position,
    campagign,
    deadline,
    isExpiredRegister,
    isEdit,
    hasChanges,
    canChange: !isExpiredRegister && (isEdit || !campagign.isRegisterCompleted) && !submit.isBusy,
    disabledBtnFooter: campagign.isRegisterCompleted ? !hasChanges : !choicesOf(campagign),
    isLoadingSubmit: submit.isBusy,
    onSubmit: () => submit(),
    refreshCampaign: load.reload,
    /** Either way it begins again from what the service holds. */
    setIsEdit: (isOn: boolean) => setWork({ loaded, saved, isEdit: isOn }),
    marksOf: (slot: Slot) => marksOf(campagign, slot),
    withdrawnOn: (day: string) => withdrawn.filter(({ timeFrom }) => isOnDay(timeFrom, day)),
    handleRegisterShift: (slot: Slot) => change(draft => toggleSlot(draft, 'registerDay', slot, author)),
    handleRegisterBusyShift: (slot: Slot, reason?: string) =>
      change(draft => toggleSlot(draft, 'registerBusyShifts', slot, author, reason)),
    handleEditNote: note('registerDay'),
    handleEditNoteBusyShift: note('registerBusyShifts'),
    handleRegisterOffDay: (day: string) => change(draft => toggleDayOff(draft, day, author)),
    getListShiftRegisterByUser: (query: string) =>
      VelmoraHr.getListShiftRegisterByUser(
        campagign.departmentId,
        isMonthly(campaign) ? '' : (campaign?.genericWeekId ?? ''),
        isMonthly(campaign) ? (campaign?.monthId ?? '') : '',
        query,
      ),
  }
}

export const RegisterContextStore = createContext<ReturnType<typeof useRegisterStore> | null>(null)
export const useRegister = () => useContext(RegisterContextStore)!
