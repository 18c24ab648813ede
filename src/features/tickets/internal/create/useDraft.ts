import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { dataOf, failureText, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { useOnceDrawn } from '@/kit/fields/useOnceDrawn'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { finish, replaceWith } from '@/navigation/navigate'
import { uploadFiles } from '@/record/page/answer'
import { askWhichDraft } from '@/record/page/askWhichDraft'
import { VelmoraTask } from '@/services/tasks'
import { TFTicketStatus } from '@/services/tasks/internalRequestRules'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions, useAppState } from '@/store'
import {
  type Draft,
  isSameAs,
  isUnsaved,
  keptDraft,
  noDraft,
  type Start,
  sameAmongOwn,
  sentAs,
  versionOf,
} from './draft'
import { getManager } from './getManager'

const nobodyInCharge =
  'Chủ đề này không có người phụ trách hoặc hệ thống không tìm thấy quản lý trực tiếp của bạn. Vui lòng liên hệ người quản trị Góp ý - Sáng kiến để biết thêm thông tin.'

const systemFailure = 'Lỗi hệ thống'

const tellOthers = () => boundActions.task.checkDraftTK({ draft: true })
function tellOfRequest() {
  tellOthers()
  boundActions.task.reloadTab(true)
}

/**
 * What is written, and its ends: it is sent, deleted, or stored whenever the user leaves. `startAnew` begins with what
 * the service has by now.
 */
export function useDraft({ draft: start, version }: Start, startAnew: () => void) {
  const me = useAppState(state => state.app.colleague)
  const [draft, setDraft] = useState(start)
  const [kept, setKept] = useState(start)
  const change = (part: Partial<Draft>) => setDraft(old => ({ ...old, ...part }))
  /** With another one the editor begins anew. */
  const [editorKey, setEditorKey] = useState(0)
  /** Gives the draft's id. Every step waits for it: a save that came later would bring a sent draft back. */
  const silentSave = useRef(Promise.resolve(start.id))

  /** The answer to a sending got lost. Without an id the request can only be found by what it says. */
  const hasLostAnswer = useRef(false)
  const findSent = async (id: string | undefined) =>
    (await sentAs(id)) ?? (hasLostAnswer.current ? sameAmongOwn(draft, me) : undefined)

  /** All that this form has read from the service or sent there: any other version comes from a second device. */
  const own = useRef([undefined, version])
  /** The answer to a silent save may have got lost. Sent without its id, a request would leave the draft behind. */
  const ownId = useRef<string>(undefined)
  const versionElsewhere = async () => {
    const now = await keptDraft()
    if (!own.current.includes(now?.version)) return now?.version
    ownId.current = now?.id
  }
  async function isOvertaken(goOnText: string, goOn: () => unknown) {
    const other = await versionElsewhere()
    if (!other) return false
    askWhichDraft(startAnew, goOnText, () => {
      own.current.push(other)
      goOn()
    })
    return true
  }

  /** Throws unless every file is stored. Files go up once, however often the draft does. */
  async function payload(id: string | undefined) {
    const { category, html, files } = draft
    const stored = (await Promise.all(files.map(file => uploadFiles([file])))).flat()
    setDraft(old => ({ ...old, files: old.files.map(file => stored[files.indexOf(file)] ?? file) }))
    const written = {
      id: id ?? ownId.current ?? null,
      status: TFTicketStatus.draft,
      ticketCategoryId: category?.id ?? null,
      content: html,
      attachments: await uploadFiles(stored),
    }
    own.current.push(versionOf(written))
    return written
  }

  const checkSaveDraft = useAction(
    async () => {
      const known = await silentSave.current
      const sent = await findSent(known)
      if (sent && isSameAs(draft, sent)) return { isSent: true }
      if (await isOvertaken('Lưu nội dung đang mở', () => checkSaveDraft())) return { isAsked: true }
      const id = sent ? undefined : known
      const written = await payload(id)
      return written.id ? VelmoraTask.updateTicketFeedbackForm(written) : VelmoraTask.createTicketFeedbackForm(written)
    },
    {
      onSaved(answer) {
        if ('isAsked' in answer) return
        if (!('isSent' in answer)) ToastShow('success', 'Đã lưu bản nháp')
        tellOthers()
      },
      onDone: answer => !('isAsked' in answer) && finish(),
      onFailed: caught =>
        showAlert(
          failureText(caught),
          [{ text: 'Ở lại' }, { text: 'Không lưu', isDestructive: true, onPress: finish }],
          'Chưa lưu được bản nháp',
        ),
    },
  )

  const sendRequest = useAction(
    async () => {
      Keyboard.dismiss()
      const id = await silentSave.current
      const sent = await findSent(id)
      if (sent && isSameAs(draft, sent)) return { isSent: true }
      if (await isOvertaken('Gửi nội dung đang mở', () => sendRequest())) return { isSent: false }
      const written = await payload(sent ? undefined : id)
      const listManagers = await getManager(draft.category!.id, me)
      const { departmentId = null, departmentName = null } = me?.mainPosition ?? {}
      const departmentCreating = { department_Id: departmentId, department_Name: departmentName }
      const result = await VelmoraTask.submitTFTicket({ ...written, departmentCreating }, listManagers)
      if (!result) return result
      if (result.error) {
        showAlert(nobodyInCharge, [{ text: 'Đóng' }], 'Thông báo', { isDismissible: true })
        return { isSent: false }
      }
      if (!result.data.submitTFTicket?.success) throw new ServiceFailure(systemFailure)
      return { isSent: true }
    },
    {
      onSaved: ({ isSent }) => isSent && tellOfRequest(),
      onLost() {
        hasLostAnswer.current = true
        tellOfRequest()
      },
      onDone: ({ isSent }) => isSent && replaceWith('SuccessSubmitInternal'),
    },
  )

  const clearTicket = useAction(
    async () => {
      const id = (await silentSave.current)!
      if (await sentAs(id)) return { isSent: true }
      if (await isOvertaken('Vẫn xoá', () => clearTicket())) return { isAsked: true }
      return rootOf(VelmoraTask.deleteTFTicket(id))
    },
    {
      failure: 'Xóa thất bại',
      onSaved: tellOthers,
      onDone: answer => {
        if ('isAsked' in answer) return
        silentSave.current = Promise.resolve(undefined)
        setDraft(noDraft)
        setKept(noDraft)
        setEditorKey(editorKey + 1)
      },
    },
  )
  const confirmClearTicket = () =>
    showAlert('Bạn có chắc chắn muốn xoá phiếu góp ý này', [
      { text: 'Huỷ' },
      { text: 'Xác nhận', isDestructive: true, onPress: () => clearTicket() },
    ])

  const isBusy = checkSaveDraft.isBusy || sendRequest.isBusy || clearTicket.isBusy
  const isChanged = isUnsaved(draft, kept)
  const saveDraft = useOnceDrawn(() => checkSaveDraft())
  useBeforeLeaving(isChanged, () => !isBusy && saveDraft())

  /** The system may end an application that is out of sight. Nobody is there to hear of a failure. */
  const updateTFticket = useEffectEvent(() => {
    if (!draft.category || !isChanged || isBusy) return
    const save = async (known?: string) => {
      if ((await findSent(known)) || (await versionElsewhere())) return known
      const written = await payload(known)
      const { id = known } = dataOf(await rootOf(VelmoraTask.updateTicketFeedbackForm(written)))
      change({ id })
      setKept({ ...draft, files: written.attachments })
      tellOthers()
      return id
    }
    silentSave.current = silentSave.current.then(known => save(known).catch(() => known))
  })
  useEffect(() => onVisibilityChange(isVisible => !isVisible && updateTFticket()), [])

  return { draft, change, editorKey, isBusy, send: sendRequest, isSending: sendRequest.isBusy, confirmClearTicket }
}
