import { useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { dataIfAny, failureTexts, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import type { Load } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { pause } from '@/core/time/pause'
import { VelmoraTavro } from '@/services/tavro'
import { ETriggerActionType } from '@/services/tavro/enums'
import type { FormValidationError } from '@/services/tavro/form'
import { boundActions } from '@/store'
import { getHandleActions } from '../engine/actions'
import { contentOf } from '../engine/controls'
import { setIsEditForSection } from '../engine/rights'
import type { FormSession } from '../engine/session'
import { isInSight } from '../engine/useForm'
import { checkEditSectionPermission } from '../engine/validate'
import { outdatedText, sheetTime, unseenText, useOutcome } from '../outcome/useOutcome'
import { carryOver } from './carryOver'
import { ownRounds, roundsInHand, sectionsFilledBy } from './rules'

type SheetName = 'rounds' | 'rejectRound' | 'note' | 'cancel'

const takenText = 'Người khác vừa nhập cùng thông tin'

const noNotes = { confirm: '', reject: '' }

const tellList = () => boundActions.tavro.setReload(true, 'formList')

/** Why the chosen rounds can't be confirmed here, whatever is filled in. */
function obstacleIn({ form, colleague, selectedActionIds }: FormSession) {
  const [unfit] = getHandleActions(form, selectedActionIds).invalidActions
  if (unfit) return `Vòng "${unfit.name}" có trường chưa hỗ trợ trên điện thoại. Vui lòng xử lý vòng này trên web.`
  if (checkEditSectionPermission({ formData: form, selectedActionIds, zeniId: colleague.zeniId }).isValid)
    return undefined
  return 'Vòng này chưa được cài đặt phần cần nhập. Vui lòng liên hệ người phụ trách quy trình.'
}

/** Confirming, rejecting and cancelling the loaded form. `HandlingSheets` draws the steps. */
export function useHandling(load: Load<FormSession>, onMarked: (first: FormValidationError) => void) {
  const session = load.value
  const [sheet, setSheet] = useState<SheetName>()
  const [intent, setIntent] = useState({ isReject: false, actionIds: [] as string[] })
  /** Neither a reason for rejecting nor a note to a confirmation becomes the other. */
  const [notes, setNotes] = useState(noNotes)
  const kind = intent.isReject ? 'reject' : 'confirm'
  const note = notes[kind]
  /** What was shown when the form moved on. Until a newer one has come, there is nothing to handle. */
  const [spent, setSpent] = useState<FormSession>()
  const [isReminded, setIsReminded] = useState(true)
  const close = () => setSheet(undefined)

  /** The chosen rounds, and what is filled in for those that still wait, outlast every loading of the form. */
  const shown = useRef<FormSession>(undefined)
  /** The sections that have gone. */
  const sentIds = useRef<string[]>([])
  useEffect(() => {
    const from = shown.current
    if (!session || session === from) return
    const theirs = from?.form.id === session.form.id ? carryOver(from, session, sentIds.current) : []
    if (theirs.length) showAlert([...theirs, 'Phiếu đang giữ giá trị của bạn.'].join('\n'), undefined, takenText)
    shown.current = session
    sentIds.current = []
  }, [session])

  /**
   * Somebody was quicker, perhaps in one of several rounds: sent with the others, it would be refused for ever. Or the
   * form has other content by now.
   */
  async function catchUp() {
    if (!session) return
    const now = await dataIfAny(VelmoraTavro.getFormDetail(session.form.id))
    const waiting = now && ownRounds(now, session.colleague.zeniId).map(({ id }) => id)
    const isOver = waiting && !intent.actionIds.every(id => waiting.includes(id))
    if (isOver || (now && String(contentOf(now)) !== String(contentOf(session.stored ?? now)))) await load.reload()
  }

  const outcome = useOutcome({
    session,
    async post(answers) {
      const { isReject, actionIds } = intent
      if (!answers.form?.id || !actionIds.length) throw new ServiceFailure(failureTexts.usual)
      // Another round's confirmer may have filled in something meanwhile, perhaps in the same section.
      if (session?.stored) await stillAs(session.stored, VelmoraTavro.getFormDetail(answers.form.id), contentOf)
      return VelmoraTavro.postFormHandling(isReject ? ETriggerActionType.reject : ETriggerActionType.confirmation, {
        ...answers,
        form: setIsEditForSection(actionIds, answers.form),
        actionIds,
        note: note.trim(),
      })
    },
    // A request whose answer was lost may have moved the form too.
    onAnswered() {
      close()
      tellList()
    },
    onSaved: () => ToastShow('success', intent.isReject ? 'Từ chối phiếu thành công' : 'Xác nhận thành công'),
    async onDone() {
      setSpent(session)
      setIsReminded(intent.isReject)
      await pause(sheetTime)
      setNotes(noNotes)
      if (session) sentIds.current = sectionsFilledBy(session.form, intent.actionIds)
      await load.reload()
    },
    onRefused: () => (session?.hasInputData ? catchUp() : load.reload()),
    onLost: catchUp,
    onMarked,
  })

  const askNote = (isReject: boolean, actionIds = roundsInHand(session!).map(({ id }) => id)) => {
    setIntent({ isReject, actionIds })
    setSheet('note')
  }

  async function onAcceptPress() {
    Keyboard.dismiss()
    if (!session || !(await session.flush())) return
    const obstacle = obstacleIn(session)
    if (obstacle) return ToastShow('error', obstacle)
    const { outdated } = session
    if (outdated) {
      onMarked(outdated)
      return ToastShow('error', outdatedText)
    }
    const errors = session.finish()
    const marked = errors.find(error => isInSight(session, error))
    if (marked) onMarked(marked)
    else if (errors.length) ToastShow('error', unseenText(session, errors))
    else askNote(false)
  }

  const showAnew = () => {
    tellList()
    return load.reload()
  }
  const onCancelForm = useAction(async () => VelmoraTavro.cancelForm(session!.form.id).finally(close), {
    success: 'Huỷ phiếu thành công.',
    onSaved: tellList,
    onRefusedOrLost: showAnew,
    onDone() {
      setSpent(session)
      return load.reload()
    },
  })

  const rounds = session && session !== spent ? ownRounds(session.form, session.colleague.zeniId) : []
  return {
    /** Those that wait for the user. */
    rounds,
    /** Those that have come to the user through their own confirmation, until they have been told. */
    nextRounds: isReminded ? [] : rounds.filter(({ id }) => !spent?.form.currentActions?.some(old => old.id === id)),
    onReminded: () => setIsReminded(true),
    isSpent: session === spent,
    sheet,
    setSheet,
    close,
    intent,
    note,
    hasNote: !!(notes.confirm.trim() || notes.reject.trim()),
    setNote: (text: string) => setNotes({ ...notes, [kind]: text }),
    outcome,
    onAcceptPress,
    onRejectPress: () => (roundsInHand(session!).length > 1 ? setSheet('rejectRound') : askNote(true)),
    async onRejectRound(actionId: string) {
      close()
      await pause(300)
      askNote(true, [actionId])
    },
    onCancelForm,
  }
}

export type Handling = ReturnType<typeof useHandling>
