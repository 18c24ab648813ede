/*
 * Builds the actions that the detail page offers on its request and connects them with the
 * service, the list beneath and the loaded detail. A step that could overwrite a colleague's work
 * first compares the stored request with the one shown, and goes on only if they agree. Once
 * saved, a step may lay new fields over the list's row or take the row out, depending on whether
 * the request still belongs there. Failures share one path, which prefers the service's own reason
 * to a general text.
 */
import { useState } from 'react'
import { failureText, failureTexts, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import type { Load } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { SentRating } from '@/record/page/RatingSheet'
import { useListedState } from '@/record/page/useListedState'
import { VelmoraTask } from '@/services/tasks'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFTicketStatus as Status } from '@/services/tasks/internalRequestRules'
import type { TFCategory } from '@/services/tasks/requestCategory'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { MoveKind } from '../handling/BTHandle'
import { checkDepartMng, type NamedDepartment } from '../handling/checkDepartMng'
import { type Assessment, completeRequest, systemFailure as failure, Outcome } from '../handling/steps'
import { holderOf, stateOf } from '../shared/requestRow'
import { feebBackOf } from './rules'
import { type Detail, readRequest } from './useRequest'

type Params = ScreenProps<'DetailTicketInternal'>['route']['params']

const nobodyInCharge =
  'Chủ đề này không có người phụ trách hoặc hệ thống không tìm thấy quản lý trực tiếp của bạn. Vui lòng liên hệ người quản trị Góp ý - Sáng kiến để biết thêm thông tin.'

/** A refusal in the service's own words: a colleague was quicker, mostly. */
const hasReason = (caught: unknown): caught is ServiceFailure =>
  caught instanceof ServiceFailure && !Object.values(failureTexts).includes(caught.message)

const reloadLists = () => boundActions.task.reloadTab(true)

/**
 * Only the second button carries a handler, so declining runs nothing.
 */
const ask = (question: string, onPress: () => void) =>
  showAlert(question, [{ text: 'Hủy' }, { text: 'Xác nhận', onPress }])

/** What can be done to a request from its detail. Each step tells the list, then loads the request again. */
export function useSteps(
  { value, reload }: Load<Detail>,
  // A notice opens the page without them, and the lists may lie beneath all the same.
  { data, deleteItem, changeStatus = reloadLists, paramsNav }: Params,
) {
  const { id } = data
  const request = value?.request
  const [newDepart, setNewDepart] = useState<NamedDepartment>()

  // Compared as text, because every load brings new objects that would differ even with equal
  // contents. Undefined until the request has loaded.
  const shown = request && JSON.stringify(stateOf(request))
  // A notice passes an id without a status, so there is no listed state to compare with.
  useListedState(data.status && JSON.stringify(stateOf(data)), shown, reloadLists)

  /** Nobody undoes what a colleague has done since the request was shown. */
  const stillAsShown = (part: (request: TFTicket) => unknown[] = stateOf) =>
    stillAs(request as TFTicket, rootOf(VelmoraTask.getTFTicket(id)), part)

  // `ours` is handed over only when the service gave no reason of its own, so it can't hide one
  // such as 'Phiếu đã được đánh giá.'
  const sayWhy = (caught: unknown, ours = failure) =>
    ToastShow('error', failureText(caught, hasReason(caught) ? undefined : ours))
  // Spread before a step's own keys: the later key wins, which is how a step replaces `onFailed`
  // and keeps the reloads.
  const usual = { onFailed: (caught: unknown) => sayWhy(caught), onRefusedOrLost: reload, onDone: reload }
  // Puts a refusal that has a reason into an alert, which stays until it is closed, and leaves
  // other failures to the toast. A given `text` takes the place of the service's words.
  const explaining = (text?: string) => (caught: unknown) =>
    hasReason(caught)
      ? showAlert(text ?? caught.message, [{ text: 'Đóng' }], undefined, { isDismissible: true })
      : sayWhy(caught)

  // Without a list that passed `deleteItem`, the reload alone has to bring the lists up to date.
  function leaveTab() {
    deleteItem?.({ id })
    reloadLists()
  }

  // Turns the outcome code of a step into its message and its effect on the list. Only a completed
  // request leaves the tab; a sent answer changes no row, and a code not named here does nothing.
  function refrestList(code: number) {
    if (code === Outcome.accepted) {
      changeStatus({ id, status: Status.accepted })
      ToastShow('success', 'Tiếp nhận phiếu thành công')
    } else if (code === Outcome.completed) {
      leaveTab()
      ToastShow('success', 'Hoàn tất phiếu thành công')
    } else if (code === Outcome.assigned) {
      changeStatus({ id, status: Status.handling })
      ToastShow('success', 'Tiếp nhận phiếu thành công')
    } else if (code === Outcome.answered) ToastShow('success', 'Gửi kết quả thành công')
  }

  const putCategory = useAction(
    (category: TFCategory) =>
      stillAsShown().then(() => rootOf(VelmoraTask.putTFTicketCategory(id, category.id, category.assignees ?? []))),
    {
      ...usual,
      success: 'Đã thay đổi chủ đề thành công',
      onFailed: explaining(nobodyInCharge),
      // Choosing the topic that the request already has keeps its row and refreshes the topic
      // there. Another topic hands the request to other people, so the row goes.
      onSaved: (_, ticketCategory) =>
        ticketCategory.id === request?.ticketCategoryId ? changeStatus({ id, ticketCategory }) : leaveTab(),
    },
  )
  const changeCategory = () =>
    open('TypeRequestInternal', {
      listTFCate: value?.categories ?? [],
      itemCheck: request?.ticketCategory,
      // Called by the picker with the chosen topic. Nothing is written until the question is
      // confirmed.
      value: category =>
        ask(
          `Bạn có chắc sẽ thay đổi chủ đề của phiếu này từ "${request?.ticketCategory?.name ?? ''}” thành “${category.name}”?\nLưu ý: Phiếu sẽ được thay đổi mã và chuyển đến người phụ trách chủ đề tương ứng.`,
          () => putCategory(category),
        ),
    })

  // `_kind` isn't sent to the service. It is a parameter so that `onSaved` receives it and can
  // choose between the two messages.
  const updateDepart = useAction(
    (to: NamedDepartment, _kind: number) =>
      stillAsShown().then(() => rootOf(VelmoraTask.changePICS(id, to.id, to.name))),
    {
      ...usual,
      onFailed: explaining(),
      onSaved(_, to, kind) {
        changeStatus({ id, departmentHandling: { department_Id: to.id, department_Name: to.name } })
        ToastShow(
          'success',
          kind === MoveKind.handling ? 'Chuyển xử lý phiếu thành công' : 'Chuyển tiếp nhận phiếu thành công',
        )
      },
    },
  )
  const checkMoveDepart = useAction(
    async (to: NamedDepartment, kind: number) => {
      // Set before the check, so that the bar knows the chosen department even when the check
      // turns it down.
      setNewDepart(to)
      // The assertions rely on a loaded request, so this step mustn't be offered earlier.
      const hasTakers = await checkDepartMng(to, request!.createdBy!, { needsAssignee: true })
      // Without takers nothing is written and `isMoved` is false. Otherwise it is whatever
      // `updateDepart` returns, which reports its own failures.
      return { isMoved: hasTakers && (await updateDepart(to, kind)) }
    },
    { failure },
  )

  const handleTicket = useAction(() => stillAsShown().then(() => rootOf(VelmoraTask.handleTFTicket(id))), {
    ...usual,
    success: 'Nhận xử lý phiếu thành công',
    onSaved: () => changeStatus({ id, status: Status.handling }),
  })

  const rejectTicket = useAction(
    (reason: string) => stillAsShown().then(() => rootOf(VelmoraTask.rejectTFTicket(id, reason))),
    {
      ...usual,
      success: 'Từ chối phiếu thành công',
      onSaved: leaveTab,
    },
  )

  // Compares the answer's text and the holder instead of the default state, because an assessment
  // is about the answer that was read. If that was rewritten meanwhile, the step stops, and it can
  // be repeated once the new text is shown.
  const complete = useAction(
    (assessment: Assessment | undefined) =>
      stillAsShown(one => [feebBackOf(one)?.content, holderOf(one)]).then(() => completeRequest(id, assessment)),
    { ...usual, onSaved: () => refrestList(Outcome.completed) },
  )
  const comFirmFinal = () => ask('Bạn có chắc muốn hoàn tất phiếu này?', () => complete(undefined))

  // Only one thing matters here, that the request is still waiting, so it is read again instead of
  // being compared. It has no `success` text, as that would also be announced when the request was
  // too late to cancel.
  const canceTicket = useAction(
    async () =>
      (await readRequest(id)).status === Status.waiting ? rootOf(VelmoraTask.cancelTFTicket(id)) : { isTooLate: true },
    {
      ...usual,
      // A request that is no longer waiting arrives here too, as an ordinary answer. It has to be
      // sorted out first, or its row would leave the list although nothing was cancelled.
      onSaved(answer) {
        if ('isTooLate' in answer) return ToastShow('error', 'Bạn không thể hủy phiếu. Góp ý đã bị hủy.')
        deleteItem?.({ id })
        boundActions.task.countTab({ paramsNav })
        ToastShow('success', 'Hủy phiếu thành công!')
      },
    },
  )

  const changeHandler = useAction(
    (zeniId: number) => stillAsShown().then(() => rootOf(VelmoraTask.changeHandlerTFTicket(id, zeniId))),
    {
      ...usual,
      success: 'Giao xử lý phiếu thành công',
    },
  )

  // Sent without a comparison: a second rating is refused by the service, and the reload then
  // shows the one that counts.
  const rate = useAction(
    ({ text, ...rating }: SentRating) => rootOf(VelmoraTask.reviewContent({ id, content: text, ...rating })),
    {
      ...usual,
      success: 'Đánh giá thành công.',
      onFailed: caught => sayWhy(caught, 'Lỗi hệ thống, vui lòng thử lại.'),
    },
  )

  // `updateDepart` needs no place in `isBusy`, since `checkMoveDepart` waits for it and stays busy
  // as long.
  return {
    /** The steps that no sheet waits for. */
    isBusy: [putCategory, checkMoveDepart, handleTicket, complete].some(step => step.isBusy),
    forBar: { newDepart, rejectTicket, handleTicket, checkMoveDepart, refrestList, reloadData: reload },
    changeCategory,
    complete,
    comFirmFinal,
    canceTicket,
    changeHandler,
    rate,
  }
}
