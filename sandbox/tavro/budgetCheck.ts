/*
 * Decides whether the spending written on a form fits the budgets of the units that pay for it.
 * `checkBudget` finds the controls through the form's cost control settings, turns their values
 * into lines, and stops at the first kind of error. Lines that pass are summed per unit and
 * sub-account and set against a fixed total, less what earlier forms have deducted. It stores
 * nothing: the caller supplies those deductions, and the answer carries the new records once the
 * totals have been worked out.
 */
import type { BudgetCheckResult, BudgetRecord, BudgetRow } from '../../src/services/tavro/budget.ts'
import { EBMSCheckBudgetResponseCode as Code, EBMSCostControlField } from '../../src/services/tavro/enums.ts'
import type { BpmForm } from '../../src/services/tavro/form.ts'
import { departments } from '../company.ts'
import { inDays } from '../time.ts'
import { controlIn, isEmpty, optionIn, valuesOf } from './values.ts'

/**
 * Sub-account ids are counted from the order of the names, so new names belong at the end.
 */
const accounts: [id: number, name: string, subAccounts: string[]][] = [
  [641, 'Chi phí bán hàng', ['Thiết bị cửa hàng', 'Quảng cáo, sự kiện', 'Bao bì']],
  [642, 'Chi phí quản lý', ['Văn phòng phẩm', 'Công tác phí', 'Điện, nước, viễn thông']],
]

/**
 * Account 641 becomes row 6410 and its sub-accounts 6411 to 6413, which leaves room for nine
 * before the ids run into 6420. The account's own row has no `accountId`, and this is how
 * `checkBudget` tells a heading from something that can be charged.
 */
const budgetRows = accounts.flatMap(([id, name, subAccounts]): BudgetRow[] => [
  { subAccountId: id * 10, subAccountCode: String(id), subAccountName: name },
  ...subAccounts.map((subAccountName, index) => ({
    accountId: id * 10,
    accountCode: String(id),
    accountName: name,
    subAccountId: id * 10 + index + 1,
    subAccountCode: `${id}${index + 1}`,
    subAccountName,
  })),
])

/** The factory sells nothing, so it has no selling costs. */
export const budgetsOf = (departmentId: unknown) =>
  budgetRows.filter(
    row => departments.find(departmentId)?.companyId !== 12 || (row.accountId ?? row.subAccountId) !== 6410,
  )

/** Every unit has this much on each sub-account, and had spent so much before the first form. */
const [amountTotal, spentBefore] = [100_000_000, 40_000_000]
/**
 * With 40 million spent beforehand, a first request above 40 million brings the warning and one
 * above 60 million is denied. The warning's text names 80% itself, so change both together.
 */
const warningShare = 0.8
/**
 * `columns` in `checkBudget` is built in this order and read back by index.
 */
const fields = Object.values(EBMSCostControlField)

/**
 * `orderLines` stays undefined where the message concerns the whole form rather than certain
 * lines.
 */
const refusal = (responseCode: Code, message: string, errorFields: EBMSCostControlField[], orderLines?: number[]) => ({
  responseCode,
  messages: [{ message, errorFields, orderLines }],
})

/** `kept`: what other forms have deducted. A field outside the tables holds for every line. */
export function checkBudget(form: BpmForm, kept: BudgetRecord[]): BudgetCheckResult {
  const controlOf = (field: EBMSCostControlField) => controlIn(form, form.costControl?.[field]?.value)
  // The field with the most values sets the number of lines, with a minimum of one so that an
  // empty form is still examined.
  const count = Math.max(...fields.map(field => valuesOf(controlOf(field)).length), 1)
  // One list of values per field. With three table rows and the unit chosen outside the table,
  // that unit is repeated three times.
  const columns = fields.map(field => {
    const control = controlOf(field)
    return control?.tableId ? valuesOf(control) : Array.from({ length: count }, () => control?.data)
  })
  // A field is missing when it has fewer values than there are lines or when any of its values is
  // empty.
  const missing = fields.filter((_, index) => columns[index]!.length < count || columns[index]!.some(isEmpty))
  if (missing.length) return refusal(Code.error802, 'Chưa đủ thông tin để kiểm tra ngân sách.', missing)

  const lines = Array.from({ length: count }, (_, index) => {
    const at = (field: EBMSCostControlField) => columns[fields.indexOf(field)]![index] ?? ''
    const departmentId = Number(optionIn(at('usedDepartment')).value)
    // The search covers just this unit's budgets, so a sub-account the unit doesn't have gives
    // undefined and breaks the second rule below.
    const account = budgetsOf(departmentId).find(row => row.subAccountId === Number(optionIn(at('cost')).value))
    return { number: index + 1, departmentId, account, date: at('budgetCheckDate'), money: Number(at('usedMoney')) }
  })
  // The order decides which error is reported. `!(money > 0)` also catches NaN from text that
  // isn't a number, which `money <= 0` would let through. The second rule refuses account headings
  // as well as unknown accounts.
  const rules: [Code, string, EBMSCostControlField[], (line: (typeof lines)[number]) => boolean][] = [
    [Code.error803, 'Số tiền phải lớn hơn 0.', ['usedMoney'], ({ money }) => !(money > 0)],
    [
      Code.error600,
      'Đơn vị không có khoản ngân sách này.',
      ['usedDepartment', 'cost'],
      line => !line.account?.accountId,
    ],
    [Code.error902, 'Chưa có ngân sách cho ngày chi này.', ['budgetCheckDate'], ({ date }) => date > inDays(365)],
  ]
  // Returns at the first broken rule, with the numbers of all the lines that break it, counted
  // from 1.
  for (const [code, message, errorFields, isBroken] of rules) {
    const numbers = lines.filter(isBroken).map(({ number }) => number)
    if (numbers.length) return refusal(code, message, errorFields, numbers)
  }

  // The rules have made sure that each line has an account, hence the `!`. Grouping matters
  // because lines share a budget: 35 and 30 million fit separately but together exceed the 60
  // million left.
  const budgets = Map.groupBy(lines, ({ departmentId, account }) => `${departmentId} ${account!.subAccountId}`)
  const records = [...budgets.values()].map((same): BudgetRecord => {
    // The record takes the date of the group's first line.
    const { departmentId, account, date } = same[0]!
    const { subAccountId, subAccountName } = account!
    const amountRequest = same.reduce((total, { money }) => total + money, 0)
    // Starts from the earlier spending. If other forms have kept 10 million, 50 are used; a
    // request for 30 then leaves 20 and reaches exactly 80%, which doesn't warn yet.
    const amountUsed = kept
      .filter(record => record.departmentId === departmentId && record.subAccountId === subAccountId)
      .reduce((total, record) => total + record.amountRequest, spentBefore)
    const amountRemaining = amountTotal - amountUsed - amountRequest
    return {
      ...{ departmentId, subAccountId, subAccountName, expectedSpendDate: date },
      ...{ amountTotal, amountUsed, amountRequest, amountRemaining },
      isOverWarning: amountUsed + amountRequest > amountTotal * warningShare,
      isOverDeny: amountRemaining < 0,
    }
  })
  // Denial is looked for first, since a budget that is overdrawn has passed the warning share too.
  const over = records.find(({ isOverDeny }) => isOverDeny)
  if (over) return { ...refusal(Code.error1001, `Khoản "${over.subAccountName}" không còn đủ ngân sách.`, []), records }
  const near = records.find(({ isOverWarning }) => isOverWarning)
  if (near)
    return { ...refusal(Code.warning, `Khoản "${near.subAccountName}" sẽ dùng quá 80% ngân sách.`, []), records }
  return { responseCode: Code.success, messages: [], records }
}
