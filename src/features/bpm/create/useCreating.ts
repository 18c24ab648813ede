import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Keyboard } from 'react-native'
import { dataOf, isLost, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { pause } from '@/core/time/pause'
import { finish } from '@/navigation/navigate'
import { VelmoraTavro } from '@/services/tavro'
import { ERequestClientType, ETriggerActionType } from '@/services/tavro/enums'
import type { FormValidationError } from '@/services/tavro/form'
import { boundActions } from '@/store'
import { getAllAction } from '../engine/actions'
import type { FormSession } from '../engine/session'
import { outdatedText, useOutcome } from '../outcome/useOutcome'
import { dataOr, tellDrafts } from './loading'
import { obstacleOf, refusalOf, validationText } from './rules'
import { useOtherDevice } from './useOtherDevice'

export const lostDraftText =
  'Mất kết nối khi đang lưu nháp. Phiếu chưa được gửi đi. Vui lòng xem mục Nháp trước khi lưu lại.'

type Ways = {
  showError: (first: FormValidationError) => void
  showUnits: () => void
  /** The flow doesn't take this form any more. */
  showObstacle: (text?: string) => void
  onOther: () => void
}

/** Sending the form that is being written, and saving and deleting its draft. */
export function useCreating(session: FormSession, { showError, showUnits, showObstacle, onOther }: Ways) {
  const navigation = useNavigation()
  /** The form was sent or deleted, and the screen is about to close. */
  const [isOver, setIsOver] = useState(false)
  async function leave() {
    setIsOver(true)
    await pause(1500)
    if (navigation.isFocused()) finish()
  }

  /** A draft that was sent has become a form. */
  function tellLists() {
    boundActions.tavro.setReload(true, 'formList')
    if (session.form.id) tellDrafts()
  }

  const outcome = useOutcome({
    session,
    post: answers =>
      VelmoraTavro.postFormHandling(
        ETriggerActionType.createNew,
        {
          ...answers,
          actionIds: getAllAction(session.form.process)
            .slice(0, 1)
            .map(({ id }) => id),
          note: '',
        },
        ERequestClientType.mobile,
      ),
    onSaved() {
      ToastShow('success', 'Tạo phiếu thành công')
      tellLists()
    },
    onLost: tellLists,
    onDone: leave,
    onMarked: showError,
  })

  /** An upload that fails meanwhile says so itself, and nothing is sent without its file. */
  const stopped = {}

  const { isOvertaken, remember } = useOtherDevice(session, onOther)

  const onCreateForm = useAction(async () => {
    Keyboard.dismiss()
    if (!(await session.flush())) return stopped
    if (!session.form.departmentInCharge) {
      showUnits()
      throw new ServiceFailure('Vui lòng chọn đơn vị đề xuất')
    }
    const { outdated } = session
    if (outdated) {
      showError(outdated)
      throw new ServiceFailure(outdatedText)
    }
    const errors = session.finish()
    if (errors[0]) {
      showError(errors[0])
      throw new ServiceFailure(validationText(errors))
    }
    const flow = dataOf(await VelmoraTavro.getFlowDetail(session.form.flowId, { is_create: true }))
    const refusal = refusalOf(flow, session.form)
    showObstacle(obstacleOf(flow, session.form))
    if (refusal) throw new ServiceFailure(refusal)
    if (await isOvertaken('Gửi nội dung đang mở', () => onCreateForm())) return stopped
    return { isAnswered: await outcome.start() }
  })

  /** A first draft may have arrived: saved again, it would be there twice. */
  function stopAtLostDraft(caught: unknown): never {
    if (session.form.id || !isLost(caught)) throw caught
    tellDrafts()
    throw new ServiceFailure(lostDraftText, 500)
  }

  const onSavingDraft = useAction(async () => {
    if (!(await session.flush())) return stopped
    if (await isOvertaken('Lưu nội dung đang mở', () => onSavingDraft())) return stopped
    const { version } = session
    const saved = VelmoraTavro.saveFormDraft(ERequestClientType.mobile, remember(session.snapshot()))
    const { id, status, createdAt, createdBy, updatedAt, updatedBy } = await saved
      .then(result => dataOr('Có lỗi xảy ra trong quá trình lưu nháp.', result))
      .catch(stopAtLostDraft)
    // What was typed meanwhile isn't in the draft.
    if (session.version === version) session.hasInputData = false
    session.setProps({ id, status, createdAt, createdBy, updatedAt, updatedBy })
    tellDrafts()
    return { id }
  })

  const onDeleteDraft = useAction(
    async () => {
      if (await isOvertaken('Vẫn xoá', () => onDeleteDraft(), true)) return stopped
      return VelmoraTavro.deleteForm(session.form.id)
    },
    {
      onSaved(answer) {
        if (answer === stopped) return
        tellDrafts()
        pause(1000).then(() => ToastShow('success', 'Xoá bản nháp thành công'))
      },
      // It may have gone from another device.
      onRefusedOrLost: tellDrafts,
      // The sheet that asked doesn't wait for this.
      onDone: answer => void (answer !== stopped && leave()),
    },
  )

  const isSubmitting = onCreateForm.isBusy || outcome.isBusy
  return {
    outcome,
    onCreateForm,
    onSavingDraft,
    onDeleteDraft,
    isOver,
    isSubmitting,
    /** One at a time: a form that is sent while its first draft is on its way would exist twice. */
    isBusy: isSubmitting || onSavingDraft.isBusy || onDeleteDraft.isBusy || isOver,
  }
}
