import { isSameId } from '@/core/isSameId'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import { listIn } from './answers'

/** A `type` that isn't one of `ownTypes` is the id of a form field. */
type Rule = { type: string; value: (string | number)[] }
const ownTypes = ['store', 'zone', 'performer', 'assigner']

const accepts = (rule: Rule, value: string) => rule.value.some(one => isSameId(one, value))

function fits(group: Rule[], answers: KeyValue[], storeId: string) {
  const filled = group.filter(rule => rule.value.length)
  const onFields = filled.filter(rule => !ownTypes.includes(rule.type))
  if (onFields.length && answers.length)
    return answers.every(({ key, value }) => onFields.some(rule => rule.type === key && accepts(rule, value)))
  const onStores = filled.filter(rule => rule.type === 'store')
  return !onStores.length || onStores.some(rule => accepts(rule, storeId))
}

/** The first group that fits, or else the last. */
export const loop_data = (groups: Rule[][], answers: KeyValue[], storeId: string) =>
  groups.find(group => fits(group, answers, storeId)) ?? groups.at(-1)

export type Assignment = { error: false; assignTo_Id: number | null } | { error: true; message: string }

/** Who gets a new ticket by the rule groups of the type's setting. */
export function get_assigner(
  assignSettings: string | null | undefined,
  answers: KeyValue[],
  storeId: string,
): Assignment {
  const stored = listIn<(Partial<Rule> | null)[]>(assignSettings)
  if (!stored?.every(Array.isArray)) return { error: true, message: 'Lỗi hệ thống, vui lòng thử lại!' }
  if (!stored.length)
    return { error: true, message: 'Cần thiết lập người tiếp nhận và người xử lý phiếu trước khi tạo phiếu' }
  const groups = stored.map(group =>
    group.map(rule => ({ type: String(rule?.type), value: [rule?.value ?? []].flat() })),
  )
  const rule = loop_data(groups, answers, storeId)?.find(({ type }) => type === 'assigner')
  if (!rule) return { error: true, message: 'Lỗi hệ thống, vui lòng thử lại sau!' }
  return { error: false, assignTo_Id: Number(rule.value[0]) || null }
}
