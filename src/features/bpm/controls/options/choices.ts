import { searchASCII } from '@/core/text/foldText'
import type { BudgetRow } from '@/services/tavro/budget'
import { LIMIT_ITEM } from '@/services/tavro/constants'
import type { BudgetOption, ControlOption } from '@/services/tavro/control'

export const isSameOption = (one: ControlOption, other: ControlOption) => one.value === other.value
export const holds = (list: ControlOption[], option: ControlOption) => list.some(one => isSameOption(one, option))

const mostChosenShown = 6

/** What a check list shows in the form: `above` under "Đã chọn", then `below`. A long list has a sheet for the rest. */
export function inlineList(
  options: ControlOption[],
  chosen: ControlOption[],
  several: boolean,
  way: 'apart' | 'inPlace',
) {
  const isLong = options.length > LIMIT_ITEM
  const others = options.filter(option => !holds(chosen, option))
  const room = isLong ? Math.max(0, LIMIT_ITEM - chosen.length) : undefined
  if (several && way === 'apart') return { above: chosen, below: others.slice(0, room), isLong }
  if (several && isLong) return { above: chosen.slice(0, mostChosenShown), below: others.slice(0, room), isLong }
  const below = options.slice(0, room)
  // Also a choice that the source no longer offers has to be seen, and to be dropped.
  return { above: chosen.filter(option => !holds(below, option)), below, isLong }
}

export const budgetOptions = (rows: BudgetRow[]): BudgetOption[] =>
  rows
    .map(row => ({
      parentAccountCode: (row.accountId && row.accountCode) || '',
      parentAccountId: row.accountId || '',
      parentAccountName: (row.accountId && row.accountName) || '',
      accountCode: row.subAccountCode ?? '',
      text: row.subAccountName ?? '',
      value: row.subAccountId ?? '',
    }))
    .sort((one, other) => (one.value > other.value ? 1 : -1))

/** The sub-accounts that match, each with its account. */
export function searchBudgets(options: BudgetOption[], query: string) {
  if (!query) return options
  const found = options.filter(option => option.parentAccountId && searchASCII(option.text, query))
  return options.filter(option =>
    option.parentAccountId ? found.includes(option) : found.some(one => one.parentAccountId === option.value),
  )
}
