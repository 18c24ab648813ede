/*
 * Makes the sample approval forms and moves them through their stages. Each form is built from one
 * of the flow designs, then played forward by the same decide function that serves live requests,
 * so samples and later decisions follow the same rules. An approval calls moveOn, which opens the
 * next actions and may call decide again for automatic ones; a refusal ends the form. Stage
 * actions are changed in place, and budgets are worked out from the flow's costs whenever they are
 * asked for.
 */
import {
  type Eform,
  type EformAction,
  EformActionType,
  type EformBudget,
  type EformStage,
  EformStatus,
} from '../../src/services/eform/eform.ts'
import { collection } from '../collection.ts'
import { seedThreads } from '../comment.ts'
import { people, personBy } from '../company.ts'
import { daysAgo, inDays, now } from '../time.ts'
import { type Cost, completionSection, costSection, generalSection, tripSection } from './sections.ts'

/**
 * These numbers are indexes into the people list, so its first entries must keep their order.
 */
const { approval, completion, automatic, administration } = EformActionType

/** Places among the company's people. */
const [binh, ha, dung, khang] = [1, 2, 3, 4]

/**
 * A step without a type is an ordinary approval. The automatic step has no handler, because moveOn
 * decides it at once.
 */
type Step = [name: string, handler?: number, type?: number]
type Flow = { title: string; purpose: string; stages: Step[][]; costs?: Cost[] }

const manager: Step = ['Quản lý trực tiếp duyệt', binh]
const head: Step = ['Trưởng phòng Nhân sự duyệt', ha]
const accountant: Step = ['Kế toán hoàn tất', khang, completion]
const filing: Step = ['Nhân sự lưu hồ sơ', ha, completion]

const designs: Flow[] = [
  {
    title: 'Đề nghị thanh toán',
    purpose: 'Thanh toán chi phí in ấn &amp; trang trí cho đợt khuyến mãi.',
    stages: [[head], [accountant]],
    costs: [
      { text: 'Giấy in, mực in', account: 'Chi phí văn phòng phẩm', amount: 1_850_000 },
      { text: 'Băng rôn &amp; áp phích', account: 'Chi phí quảng cáo', amount: 4_200_000 },
      { text: 'Bìa hồ sơ', account: 'Chi phí văn phòng phẩm', amount: 350_000 },
    ],
  },
  {
    title: 'Đăng ký công tác',
    purpose: 'Hỗ trợ kiểm kê và đào tạo nhân viên mới tại miền Tây.',
    stages: [[head, ['Hành chính duyệt đi lại', ha]], [filing]],
  },
  {
    title: 'Đề nghị mua sắm thiết bị',
    purpose: 'Thay hai máy quét mã vạch đã hỏng ở quầy thu ngân.',
    stages: [[manager], [head, ['Phòng CNTT thẩm định', dung]], [accountant]],
    costs: [{ text: 'Máy quét mã vạch (2 cái)', account: 'Chi phí công cụ dụng cụ', amount: 5_600_000 }],
  },
  {
    title: 'Tạm ứng chi phí',
    purpose: 'Tạm ứng tổ chức ngày hội khách hàng thân thiết.',
    stages: [[manager], [head], [accountant]],
    costs: [{ text: 'Quà tặng khách hàng', account: 'Chi phí quảng cáo', amount: 3_000_000 }],
  },
  {
    title: 'Đề nghị cấp tài khoản',
    purpose: 'Cấp tài khoản phần mềm bán hàng cho nhân viên mới.',
    stages: [[['Quản trị xác nhận', dung, administration]], [head], [['Hệ thống gửi thông tin', undefined, automatic]]],
  },
  {
    title: 'Bàn giao tài sản',
    purpose: 'Bàn giao máy tính bảng và chìa khoá két khi đổi ca trưởng.',
    stages: [[manager], [filing]],
  },
]
/**
 * Ids come from the place in the list. The trip section is tied to "flow-2", so a design put in
 * before it would move that section to another flow.
 */
export const flows = designs.map((design, i) => ({ id: `flow-${i + 1}`, ...design }))

export type StoredForm = Eform & { createdAt: string; approveds: EformStage[]; trackers: { numberId: number }[] }

/**
 * In stage order, so the first waiting action found belongs to the earliest open stage.
 */
export const actionsOf = (form: StoredForm) => form.approveds!.flatMap(stage => stage.actions!)

/** The first stage that isn't done begins to wait; after the last one the form is done. */
function moveOn(form: StoredForm, at: string) {
  // Done actions are left out, so a stage stays open until its last action is approved. Two
  // approvers of one stage wait together without a deadline; when one approves, this runs again
  // and the other gets three days.
  const open = form.approveds.map(({ actions }) => actions!.filter(one => !one.isDone)).find(actions => actions.length)
  form.status = open ? EformStatus.waiting : EformStatus.done
  form.currentActionData = open && { type: open[0]!.type }
  for (const action of open ?? []) {
    // Deciding an automatic action leads back here for the following stage. This ends because each
    // such step is then done.
    if (action.type === automatic) decide(form, action, null, true, '', at)
    else
      Object.assign(
        action,
        { isCurrentWaiting: true, status: EformStatus.waiting },
        open!.length === 1 && { deadline: inDays(3, '17:00') },
      )
  }
}

/**
 * Records one decision on an action and carries the form on. The time can be given, so that
 * samples get decisions in the past. A null decider, as for automatic steps, leaves the form's
 * last editor unchanged.
 */
export function decide(
  form: StoredForm,
  action: EformAction,
  by: number | null,
  isApproved: boolean,
  reason = '',
  at = now(),
) {
  // A refusal stops everybody in the stage: all waiting actions return to draft, and the refused
  // one then gets its own status below.
  if (!isApproved)
    for (const one of actionsOf(form).filter(one => one.isCurrentWaiting))
      Object.assign(one, { isCurrentWaiting: false, status: EformStatus.draft })
  const status = isApproved ? EformStatus.done : EformStatus.rejected
  const approved = { [isApproved ? 'approvedByUser' : 'rejectedByUser']: by, reason, decidedAt: at }
  Object.assign(action, { isCurrentWaiting: false, isDone: isApproved, status, approved })
  Object.assign(form, { updatedBy: by ?? form.updatedBy, updatedAt: at })
  // A refused form never reaches moveOn, so no later stage opens.
  if (isApproved) moveOn(form, at)
  else Object.assign(form, { status, currentActionData: undefined })
}

/**
 * Forms, by number, that show what can stand in an approval's way: costs near the budget (4) and over it (7), no costs
 * at all (15), a budget period that is closed (13), a deadline that has passed (16).
 */
const costFactors: Record<string, number> = { 'eform-4': 7, 'eform-7': 8, 'eform-15': 0 }
/**
 * The overdue form needs an action that still waits once its sample steps have been played,
 * because its deadline is overwritten there.
 */
const [closedPeriod, overdue] = ['eform-13', 'eform-16']

/**
 * The factor comes before the filter, so a factor of 0 removes the costs altogether. "eform-4"
 * asks for 3,000,000 × 7 = 21,000,000, over the warning mark but within the allowance; "eform-7"
 * reaches 4,200,000 × 8 = 33,600,000 for advertising and goes over it.
 */
const costsOf = ({ id, formName }: Pick<Eform, 'id' | 'formName'>) =>
  (flows.find(({ title }) => title === formName)?.costs ?? [])
    .map(cost => ({ ...cost, amount: cost.amount * (costFactors[id] ?? 1) }))
    .filter(({ amount }) => amount)

/**
 * The same index gives the same flow, creator and progress each time. A higher index means an
 * older form: i = 0 was created yesterday, i = 53 was created 54 days ago.
 */
function sampleForm(i: number): StoredForm {
  const id = `eform-${i + 1}`
  const flow = flows[i % flows.length]!
  const everybody = people.all()
  const creator = everybody[[0, 8, 0, 9, 0, 1, 12, 2, 0, 3, 0][i % 11]!]!
  const form: StoredForm = {
    id,
    code: `PYC${String(i + 1).padStart(5, '0')}`,
    formName: flow.title,
    status: EformStatus.draft,
    createdBy: creator.zeniId,
    createdAt: daysAgo(i + 1, '14:05'),
    approveds: flow.stages.map((steps, stage) => ({
      actions: steps.map(([name, handler, type = approval], place) => ({
        approveActionId: `${id}-${stage}-${place}`,
        name,
        type,
        status: EformStatus.draft,
        isCurrentWaiting: false,
        isDone: false,
        forMe: false,
        isCheckBudgetCondition: !!flow.costs && handler === ha,
        handlerId: handler && everybody[handler]!.zeniId,
        approved: { approvedByUser: null, rejectedByUser: null, reason: '' },
      })),
    })),
    trackers: i % 2 ? [] : [binh, 14].map(place => ({ numberId: everybody[place]!.zeniId })),
    costCenter: { isActive: !!flow.costs },
  }
  // This one stays a draft: no stage has begun, so it waits for nobody.
  if (i === 11) return withSections(form)
  moveOn(form, form.createdAt)
  // The newest wait, for Hà where she has a say; older ones have come further, and some were refused.
  const steps =
    i < 18 ? Number(i % 6 >= 2 && i % 6 <= 4 && i !== 8 && i !== 10) : 1 + (Math.floor(i / 6) % 3) + Number(i > 40)
  // Each round settles one waiting action. In flows 3 to 5 a single approval brings the form to Hà
  // in the second stage. A form that finishes early has nothing waiting, and the rounds left over
  // do nothing.
  for (let step = 0; step < steps; step++) {
    const action = actionsOf(form).find(one => one.isCurrentWaiting)
    // Only the last round can refuse, since nothing waits after a refusal. With i = 22 there is
    // one round and 22 % 7 is 1, so "eform-23" is refused at its first step.
    const isRefused = i > 18 && i % 7 === 1 && step === steps - 1
    const reason = isRefused ? 'Thiếu chứng từ gốc.' : step ? '' : 'Đồng ý theo đề xuất.'
    if (action) decide(form, action, action.handlerId!, !isRefused, reason, daysAgo(i, `1${step + 1}:40`))
  }
  // This must follow the rounds, because moveOn sets a fresh deadline when it opens an action.
  if (id === overdue) actionsOf(form).find(one => one.isCurrentWaiting)!.deadline = daysAgo(2, '17:00')
  return withSections(form)
}

/**
 * Runs once the steps have been played, because the completion section depends on the form's final
 * status.
 */
function withSections(form: StoredForm): StoredForm {
  const creator = personBy(form.createdBy)!
  const flow = flows.find(({ title }) => title === form.formName)!
  const formSections = [
    generalSection(creator, flow.purpose),
    ...(flow.costs ? [costSection(creator, costsOf(form))] : flow.id === 'flow-2' ? [tripSection()] : []),
    ...(actionsOf(form).some(one => one.type === completion)
      ? [completionSection(form.status === EformStatus.done)]
      : []),
  ]
  return { ...form, formSections }
}

export const eforms = collection<StoredForm>(() => Array.from({ length: 54 }, (_, i) => sampleForm(i)))

seedThreads(() => ({
  'eform-1': [
    { by: 'An', text: 'Em đã bổ sung báo giá, chị @Hà xem giúp em ạ.' },
    { by: 'Hà', text: '↳Chị nhận được rồi, chiều nay chị duyệt.' },
  ],
  'eform-3': [{ by: 'Dũng', text: 'Nên chọn loại đọc được cả mã QR.' }],
}))

/** What each unit may spend on a cost item. */
const allowance = 25_000_000

/** One row for each cost item. Over four fifths of the budget there is a warning. */
export function budgetOf(form: StoredForm): EformBudget {
  // Costs with the same account are added into one row: "eform-1" has three costs but two rows,
  // 2,200,000 for stationery and 4,200,000 for advertising. The answers for no costs and for a
  // closed period carry no rows, which settle treats as not passed. Both limits are strict, so
  // exactly 20,000,000 gives no warning yet, and a row over the allowance is marked with both
  // flags.
  const costs = costsOf(form)
  if (!costs.length) return { responseCode: 802 }
  if (form.id === closedPeriod) return { responseCode: 601, messages: ['Kỳ ngân sách của ngày chi đã khoá.'] }
  const data = [...new Set(costs.map(cost => cost.account))].map(accountant => {
    const amountRequest = costs.reduce((sum, cost) => sum + (cost.account === accountant ? cost.amount : 0), 0)
    return {
      departmentId: personBy(form.createdBy)!.mainPosition!.departmentId!,
      accountant,
      amountTotal: allowance,
      amountRequest,
      expectedSpendDate: inDays(10),
      isOverDeny: amountRequest > allowance,
      isOverWarning: amountRequest > allowance * 0.8,
    }
  })
  return { responseCode: 200, data }
}
