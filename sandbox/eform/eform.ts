/*
 * Plays the approval form service on top of the stored forms: lists, details, budget and deadline
 * checks, decisions, deletion, notices and export. One set of rules decides which forms belong to
 * which list, and both the search and the dashboard counts go through it. Approving and refusing
 * share one path, which checks the caller, lets the records advance the form and then notifies the
 * people concerned. Requests that can't be met end in a Refusal with a message for the user.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import {
  type EformAction,
  EformActionType,
  type EformDecision,
  type EformListKind,
  eformOperations,
} from '../../src/services/eform/eform.ts'
import { filterChoiceOperations } from '../../src/services/eform/filterChoices.ts'
import { confirmersOf } from '../../src/services/tavro/process.ts'
import { isAmong, pageOf } from '../collection.ts'
import { departments, type Person, personBy } from '../company.ts'
import { notify, withdraw } from '../ic/notification.ts'
import { answer, Refusal, service } from '../service.ts'
import { forms as workflowForms } from '../tavro/form.ts'
import { now } from '../time.ts'
import { actionsOf, budgetOf, decide, eforms, flows, type StoredForm } from './records.ts'

const isCompletion = (action: EformAction) => action.type === EformActionType.completion
const waitsFor = (me: Person, action: EformAction) => action.isCurrentWaiting && action.handlerId === me.zeniId
/**
 * An automatic step is recorded with null as its decider, so it counts as nobody's decision.
 */
const decidedBy = (me: Person, { approved }: EformAction) =>
  [approved?.approvedByUser, approved?.rejectedByUser].includes(me.zeniId)

/**
 * Completion steps have lists of their own, apart from ordinary approvals. One form can stand in
 * several lists, for instance when somebody approved an early stage and must complete the last.
 */
const lists: Record<EformListKind, (form: StoredForm, me: Person) => boolean> = {
  created_by_me: (form, me) => form.createdBy === me.zeniId,
  waiting_approve: (form, me) => actionsOf(form).some(one => !isCompletion(one) && waitsFor(me, one)),
  rejected_or_approved: (form, me) => actionsOf(form).some(one => !isCompletion(one) && decidedBy(me, one)),
  waiting_complete: (form, me) => actionsOf(form).some(one => isCompletion(one) && waitsFor(me, one)),
  rejected_or_completed: (form, me) => actionsOf(form).some(one => isCompletion(one) && decidedBy(me, one)),
}
/**
 * The company is that of the form's creator and must be the one the reader has selected. An
 * unknown kind gives an empty list.
 */
export const formsIn = (kind: EformListKind, me: Person) =>
  eforms.all().filter(form => personBy(form.createdBy)?.subCompanyId === me.selectedCompany && lists[kind]?.(form, me))

/** "01/04/2031" as it sorts. */
const sortable = (date: string) => date.split('/').reverse().join('-')

type Filter = Partial<
  Record<'query' | 'fromDate' | 'toDate' | 'fromDepartmentId' | 'flows' | 'creators' | 'status', string>
>

// Dates are compared as text, year first, and both ends are included: "01/04/2031" becomes
// "2031-04-01". Codes are in capitals, so the query is raised too, and "pyc0001" finds PYC00010. A
// form keeps only the title of its flow, so the flow filter finds the id by title, and titles must
// stay unique.
answer(eformOperations.getDataList_Search)((request, me) => {
  const filter = request as typeof request & Filter
  const found = formsIn(request.kind as EformListKind, me).filter(form => {
    const day = form.createdAt.slice(0, 10)
    return (
      form.code.includes(filter.query?.toUpperCase() ?? '') &&
      (!filter.fromDate || day >= sortable(filter.fromDate)) &&
      (!filter.toDate || day <= sortable(filter.toDate)) &&
      isAmong(filter.fromDepartmentId, personBy(form.createdBy)?.mainPosition?.departmentId) &&
      isAmong(filter.flows, flows.find(({ title }) => title === form.formName)?.id) &&
      isAmong(filter.creators, form.createdBy) &&
      isAmong(filter.status, form.status)
    )
  })
  // Rows go out without their sections, stages and trackers; the detail operation gives those.
  return pageOf(
    found.map(({ formSections, approveds, trackers, ...row }) => row),
    { page: request.page },
  )
})

const existing = (id: unknown) => {
  const form = eforms.find(id)
  if (!form) throw new Refusal('Phiếu không tồn tại.')
  return form
}
const formIn = (body: object) => existing((body as { id?: string }).id)

answer(eformOperations.get_detail_eform)(({ formId }, me) => {
  const form = existing(formId)
  // Whether an action is the reader's own depends on who asks, so it is set on copies and the
  // stored form stays as it was.
  const approveds = form.approveds.map(({ actions }) => ({
    actions: actions!.map(one => ({ ...one, forMe: one.handlerId === me.zeniId })),
  }))
  return { data: { ...form, approveds } }
})
answer(eformOperations.checkCode)(({ query }) => ({ data: eforms.all().find(({ code }) => code === query) ?? null }))
answer(eformOperations.getListBudget)(({ $body }) => ({ data: budgetOf(formIn($body)) }))

answer(eformOperations.checkvalid_approve_eta)(({ $body }) => {
  // Only waiting actions count, and one without a deadline is never late.
  const isLate = actionsOf(formIn($body)).some(one => one.isCurrentWaiting && !!one.deadline && one.deadline < now())
  if (isLate) throw new Refusal('Phiếu đã quá thời hạn xét duyệt.')
  return { data: true }
})

function tell(me: Person, form: StoredForm, whom: (number | undefined)[], content: string) {
  // Each person is told once, and nobody is told of their own act.
  const to = [...new Set(whom)].flatMap(id => (id && id !== me.zeniId ? id : []))
  if (to.length) notify(me, to, content, `eform/forms/detail/${form.id}`, 4)
}

/**
 * All checks come before the first change, so a refused request leaves the form untouched. An
 * admin may act in place of the handler, and is then recorded as the one who decided.
 */
function settle(formId: string, me: Person, isApproved: boolean, { roundIndex, actionIndex, reason }: EformDecision) {
  const form = existing(formId)
  const action = form.approveds![roundIndex]?.actions?.[actionIndex]
  const mayAct = action?.handlerId === me.zeniId || me.roles.includes('admin')
  if (!action?.isCurrentWaiting || !mayAct) throw new Refusal('Phiếu không còn chờ bạn duyệt.')
  if (isCompletion(action)) throw new Refusal('Vui lòng thực hiện hoàn tất phiếu ở web')
  // Only approval needs the budget; refusing a form doesn't. A budget answer without rows, as for
  // a closed period or a form without costs, blocks approval just as an overspent row does.
  if (isApproved && action.isCheckBudgetCondition && budgetOf(form).data?.every(row => !row.isOverDeny) !== true) {
    throw new Refusal('Phiếu chưa qua kiểm tra ngân sách.')
  }
  // Taken before the decision, because decide changes the actions in place. Afterwards only
  // actions that have newly begun to wait lead to a notice: where two people share a stage, the
  // second isn't told again when the first approves.
  const waited = actionsOf(form).filter(one => one.isCurrentWaiting)
  decide(form, action, me.zeniId, isApproved, reason)
  const what = `phiếu ${form.formName} - ${form.code}`
  tell(me, form, [form.createdBy], `${isApproved ? 'đã duyệt' : 'đã từ chối'} ${what}`)
  const next = actionsOf(form).filter(one => one.isCurrentWaiting && !waited.includes(one))
  tell(
    me,
    form,
    next.map(one => one.handlerId),
    `đã chuyển đến bạn ${what}`,
  )
  return { data: true }
}
answer(eformOperations.approved)(({ formId, $body }, me) => settle(formId, me, true, $body))
answer(eformOperations.rejected)(({ formId, $body }, me) => settle(formId, me, false, $body))

answer(eformOperations.deleteEform)(({ formId }, me) => {
  const { createdBy, approveds } = existing(formId)
  // The first stage counts as open while any of its actions waits, so a form with two first
  // approvers can still be deleted after one has approved.
  const isAtStart = approveds[0]!.actions!.some(one => one.isCurrentWaiting)
  if (createdBy !== me.zeniId || !isAtStart) throw new Refusal('Bạn không thể xóa phiếu này.')
  eforms.remove(formId)
  // This is the end of the link that tell puts in its notices.
  withdraw(`/detail/${formId}`)
  return { data: true }
})

answer(eformOperations.getReportDashboard)((_, me) => ({
  data: {
    waitForApproval: formsIn('waiting_approve', me).length,
    approved: formsIn('rejected_or_approved', me).length,
    waitForComplete: formsIn('waiting_complete', me).length,
    completed: formsIn('rejected_or_completed', me).length,
  },
}))

// The id may belong to either kind of form, so both stores are searched. One that neither knows
// sends nothing and still succeeds.
answer(eformOperations.sendnotify_eform)(({ formId, formDescription }, me) => {
  const content = `đã bình luận trong ${formDescription}`
  const form = eforms.find(formId)
  if (form) tell(me, form, [form.createdBy, ...form.trackers.map(one => one.numberId)], content)
  // Workflow forms send this notice too: to whoever wrote them, and to those for whom they wait.
  const { createdBy = 0, currentActions = [] } = workflowForms.find(formId)?.form ?? {}
  const others = [...new Set([createdBy, ...currentActions!.flatMap(confirmersOf)])].filter(
    id => id && id !== me.zeniId,
  )
  if (others.length) notify(me, others, content, `bpm/forms/detail/${formId}`, 30)
  return { data: true }
})

service.get('/tmp/ketqua/:file', c => {
  const rows = eforms.all().map(({ code, formName }) => `${code},${formName}`)
  // The byte order mark lets spreadsheet programs read the Vietnamese letters as UTF-8. Every form
  // is listed, whatever file name is asked for.
  return c.text(`\uFEFFMã số phiếu,Tên phiếu\n${rows.join('\n')}`, 200, { 'Content-Type': 'text/csv' })
})
answer(eformOperations.getExportFile)(({ exportId }) => ({
  data: { resultFileUrl: `${serviceOrigin('tmp')}/ketqua/${encodeURIComponent(exportId)}.csv` },
}))

answer(filterChoiceOperations.getListProccess)(request =>
  pageOf(
    flows.map(({ id, title }) => ({ id, title })),
    request,
  ),
)
// The page is unwrapped here, so the reply is a plain array without paging details.
answer(filterChoiceOperations.searchListDepart)(request => ({
  data: pageOf(departments.all(), request).data.data.map(({ id, name }) => ({ id, name })),
}))
