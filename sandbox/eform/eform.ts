import { serviceOrigin } from '../../src/core/hosts.ts'
import { type Eform, type EformListKind, eformOperations } from '../../src/services/eform/eform.ts'
import { filterChoiceOperations } from '../../src/services/eform/filterChoices.ts'
import { collection, isAmong, pageOf } from '../collection.ts'
import { departments, type Person, people } from '../company.ts'
import { answer, Refusal, service } from '../service.ts'
import { daysAgo, inDays, now } from '../time.ts'

const flows = [
  'Đề nghị thanh toán',
  'Đề nghị mua sắm thiết bị',
  'Đăng ký công tác',
  'Tạm ứng chi phí',
  'Đề nghị cấp tài khoản',
  'Bàn giao tài sản',
].map((title, i) => ({ id: `flow-${i + 1}`, title }))

const [approval, completion] = [1, 2]
const [waiting, done, rejected] = [2, 3, 4]

/** The heads of HR and IT approve, the accountant completes. */
const decides = (me: Person, type: number) => {
  const place = people.all().findIndex(({ zeniId }) => zeniId === me.zeniId)
  return type === approval ? place === 2 || place === 3 : place === 4
}

const action = (id: string, type: number): Eform['approveds'][0]['actions'][0] => ({
  approveActionId: id,
  name: type === approval ? 'Xét duyệt' : 'Hoàn tất hồ sơ',
  type,
  status: 1,
  isCurrentWaiting: type === approval,
  isDone: false,
  forMe: false,
  approved: { approvedByUser: null, rejectedByUser: null, reason: '' },
})

const decide = (form: Eform, decider: Person, isApproved: boolean, reason = '', at = now()) => {
  const actions = form.approveds.flatMap(stage => stage.actions)
  const current = actions.findIndex(({ isCurrentWaiting }) => isCurrentWaiting)
  if (current < 0) return false
  const user = isApproved ? { approvedByUser: decider.zeniId } : { rejectedByUser: decider.zeniId }
  Object.assign(actions[current]!, { isCurrentWaiting: false, isDone: isApproved, approved: { ...user, reason } })
  const next = isApproved ? actions[current + 1] : undefined
  if (next) next.isCurrentWaiting = true
  const status = next ? waiting : isApproved ? done : rejected
  const currentActionData = next && { type: next.type }
  Object.assign(form, { status, currentActionData, updatedBy: decider.zeniId, updatedAt: at })
  return true
}

export const eforms = collection<Eform>(() =>
  Array.from({ length: 32 }, (_, i) => {
    const id = `eform-${i + 1}`
    const form: Eform = {
      id,
      code: `PYC${String(i + 1).padStart(5, '0')}`,
      formName: flows[i % flows.length]!.title,
      status: waiting,
      createdBy: people.all()[(i * 3) % 15]!.zeniId,
      createdAt: daysAgo(i + 1, '14:05'),
      approveds: [{ actions: [action(`${id}-1`, approval)] }, { actions: [action(`${id}-2`, completion)] }],
      trackers: [{ numberId: people.all()[1]!.zeniId }],
      costCenter: { isActive: i % 6 === 1 },
      currentActionData: { type: approval },
    }
    // A third of the forms waits; the others have gone one or two steps, or were refused.
    const [, , head, , accountant] = people.all()
    const at = daysAgo(i, '16:40')
    if (i % 3) decide(form, head!, i % 5 !== 0, i % 5 ? '' : 'Thiếu chứng từ gốc.', at)
    if (i % 3 === 2) decide(form, accountant!, true, '', at)
    return form
  }),
)

const lists: Record<EformListKind, (form: Eform, me: Person) => boolean> = {
  created_by_me: (form, me) => form.createdBy === me.zeniId,
  waiting_approve: (form, me) => decides(me, approval) && form.currentActionData?.type === approval,
  rejected_or_approved: (form, me) => decides(me, approval) && form.currentActionData?.type !== approval,
  waiting_complete: (form, me) => decides(me, completion) && form.currentActionData?.type === completion,
  rejected_or_completed: (form, me) => decides(me, completion) && !form.currentActionData,
}
const formsIn = (kind: EformListKind, me: Person) => eforms.all().filter(form => lists[kind]?.(form, me))

/** "01/04/2031" as it sorts. */
const sortable = (date: string) => date.split('/').reverse().join('-')

type Filter = Partial<Record<'fromDate' | 'toDate' | 'fromDepartmentId' | 'flows' | 'creators' | 'status', string>>

answer(eformOperations.getDataList_Search)((request, me) => {
  const filter = request as typeof request & Filter
  const found = formsIn(request.kind as EformListKind, me).filter(form => {
    const creator = people.all().find(({ zeniId }) => zeniId === form.createdBy)
    const day = form.createdAt.slice(0, 10)
    return (
      (!filter.fromDate || day >= sortable(filter.fromDate)) &&
      (!filter.toDate || day <= sortable(filter.toDate)) &&
      isAmong(filter.fromDepartmentId, creator?.mainPosition?.departmentId) &&
      isAmong(filter.flows, flows.find(({ title }) => title === form.formName)?.id) &&
      isAmong(filter.creators, form.createdBy) &&
      isAmong(filter.status, form.status)
    )
  })
  return pageOf(found, request)
})

const forMe = (form: Eform, me: Person): Eform => ({
  ...form,
  approveds: form.approveds.map(({ actions }) => ({
    actions: actions.map(one => ({ ...one, forMe: decides(me, one.type) })),
  })),
})
const existing = (id: unknown) => {
  const form = eforms.find(id)
  if (!form) throw new Refusal('Phiếu không tồn tại.')
  return form
}

answer(eformOperations.get_detail_eform)(({ formId }, me) => ({ data: forMe(existing(formId), me) }))
answer(eformOperations.checkCode)(({ query }) => ({ data: eforms.all().find(({ code }) => code === query) ?? null }))
answer(eformOperations.checkvalid_approve_eta)(() => ({ data: true }))

const settle = (formId: string, me: Person, isApproved: boolean, reason?: string) => {
  const form = existing(formId)
  const type = form.currentActionData?.type
  if (!type || !decides(me, type)) throw new Refusal('Phiếu không còn chờ bạn duyệt.')
  return { data: decide(form, me, isApproved, reason) }
}
answer(eformOperations.approved)(({ formId, $body }, me) => settle(formId, me, true, $body.reason))
answer(eformOperations.rejected)(({ formId, $body }, me) => settle(formId, me, false, $body.reason))

answer(eformOperations.deleteEform)(({ formId }, me) => {
  const { createdBy, currentActionData } = existing(formId)
  if (createdBy !== me.zeniId || currentActionData?.type !== approval) throw new Refusal('Bạn không thể xóa phiếu này.')
  eforms.remove(formId)
  return { data: true }
})

answer(eformOperations.getListBudget)((_, me) => ({
  data: {
    responseCode: 200,
    data: [
      {
        departmentId: me.mainPosition?.departmentId ?? 110,
        accountant: 'Chi phí văn phòng phẩm',
        amountTotal: 25_000_000,
        amountRequest: 4_500_000,
        expectedSpendDate: inDays(10),
        isOverDeny: false,
        isOverWarning: false,
      },
    ],
  },
}))

answer(eformOperations.getReportDashboard)((_, me) => ({
  data: {
    waitForApproval: formsIn('waiting_approve', me).length,
    approved: formsIn('rejected_or_approved', me).length,
    waitForComplete: formsIn('waiting_complete', me).length,
    completed: formsIn('rejected_or_completed', me).length,
  },
}))
answer(eformOperations.sendnotify_eform)(() => ({ data: true }))

service.get('/tmp/ketqua/:file', c => {
  const rows = eforms.all().map(({ code, formName }) => `${code},${formName}`)
  return c.text(`\uFEFFMã số phiếu,Tên phiếu\n${rows.join('\n')}`, 200, { 'Content-Type': 'text/csv' })
})
answer(eformOperations.getExportFile)(({ exportId }) => ({
  data: { resultFileUrl: `${serviceOrigin('tmp')}/ketqua/${encodeURIComponent(exportId)}.csv` },
}))

answer(filterChoiceOperations.getListProccess)(request => pageOf(flows, request))
answer(filterChoiceOperations.searchListDepart)(request => ({
  data: pageOf(departments.all(), request).data.data.map(({ id, name }) => ({ id, name })),
}))
