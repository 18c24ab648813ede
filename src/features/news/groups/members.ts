import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataIfAny, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { EmployeeCondition } from '@/services/hr/employeeSearch'
import { VelmoraIc } from '@/services/ic'
import type { MemberRecord } from '@/services/ic/group'
import type { Page } from '@/services/transport/operation'

export const TypeIC = { department: 1, jobTitle: 2, employee: 4 } as const

/** Somebody, or some part of the company, who is offered or chosen for a group. */
export type GroupMemberEntry = {
  /** One of `TypeIC`; anything else stands for the whole organisation. */
  typeIC: number
  id: Id
  fullName: string
  subName?: string
  zeniId?: number
  departmentId?: Id
  code?: string
  orgid?: Id
}

export const isEmployee = ({ typeIC }: GroupMemberEntry) => typeIC === TypeIC.employee

/** A person is the same whether found by name or through a department. */
export const keyOf = (entry: GroupMemberEntry) => `${entry.typeIC}-${entry.id}`

/** Each once, where they first stood. */
export const onceEach = (entries: GroupMemberEntry[]) => [...new Map(entries.map(one => [keyOf(one), one])).values()]

export const without = (entries: GroupMemberEntry[], gone: GroupMemberEntry) =>
  entries.filter(one => keyOf(one) !== keyOf(gone))

/** "Tôi" is only shown: the service stores the name for everybody. */
export const shownName = (entry: GroupMemberEntry, ownId?: number) =>
  isEmployee(entry) && isSameId(entry.zeniId, ownId) ? 'Tôi' : entry.fullName

export const checkList = (entries: GroupMemberEntry[]) =>
  entries.map(({ typeIC: type, fullName: name, id, departmentId, zeniId, orgid }): MemberRecord => {
    if (type === TypeIC.department) return { name, type, id }
    if (type === TypeIC.jobTitle) return { name, type, parentId: departmentId, id }
    return type === TypeIC.employee ? { name, type, id: zeniId } : { name: 'Tất cả nhân viên', type, id: orgid }
  })

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join('-')

/** Departments, job titles and people. A source that fails is left out; only all three together fail the search. */
export async function loadData(text: string) {
  const asked = [
    VelmoraHr.searchDepartments(text),
    VelmoraHr.searchJobtitle(text),
    VelmoraHr.searchColleague(text),
  ] as const
  const [departments, titles, people] = await Promise.all([
    dataIfAny(asked[0]),
    dataIfAny(asked[1]),
    dataIfAny(asked[2]),
  ])
  if (!departments && !titles && !people) dataOf(await asked[2])
  const data: GroupMemberEntry[] = [
    ...(departments?.data ?? []).map(one => ({
      ...one,
      typeIC: TypeIC.department,
      fullName: one.name,
      subName: one.name,
    })),
    ...(titles?.data ?? []).map(one => ({
      ...one,
      typeIC: TypeIC.jobTitle,
      fullName: one.name,
      subName: `Tất cả ${one.name}`,
    })),
    ...(people?.data ?? [])
      .filter(({ zeniId }, index, all) => !zeniId || all.findIndex(one => one.zeniId === zeniId) === index)
      .map(one => ({ ...one, typeIC: TypeIC.employee, subName: joined(one.departmentName, one.jobtitleName) })),
  ]
  return { data }
}

/** Twenty rows a page, and those of the first page come last. `isWhole`: no later page has failed. */
async function allPages<Row>(ask: (page: number) => Promise<ApiResult<Page<Row>>>) {
  const first = dataOf(await ask(1))
  const length = Math.max(0, Math.ceil((first.totalCount ?? 0) / 20) - 1)
  const later = await Promise.all(Array.from({ length }, (_, index) => dataIfAny(ask(index + 2))))
  return { rows: [...later, first].flatMap(page => page?.data ?? []), isWhole: later.every(Boolean) }
}

/**
 * The user ids of those in the group already, as far as they are among the people `found` by the same text. A short one
 * fits thousands of members: then each of these people is looked for.
 */
export async function membersNamed(groupId: Id, text: string, found: Promise<{ data: GroupMemberEntry[] }>) {
  const ask = (name: string, page = 1) => dataIfAny(VelmoraIc.GetListMember(groupId, page, name))
  const first = await ask(text)
  const pages = Math.ceil((first?.totalCount ?? 0) / 20)
  const others =
    pages > 5
      ? (await found).data.filter(isEmployee).map(({ fullName }) => ask(fullName))
      : Array.from({ length: Math.max(0, pages - 1) }, (_, index) => ask(text, index + 2))
  return [first, ...(await Promise.all(others))].flatMap(page => page?.data ?? []).map(({ numberId }) => numberId)
}

/** Everybody who meets the conditions. Nobody without an account can be a member. */
export async function handleCallAPI(conditions: EmployeeCondition[]) {
  const { rows, isWhole } = await allPages(page => VelmoraHr.getListJotitleEmploy(conditions, page))
  const able = rows.filter(({ zeniId }) => zeniId)
  const people = able.map(
    ({ id, zeniId, fullName, userId, mainPosition }): GroupMemberEntry => ({
      id,
      zeniId,
      fullName,
      subName: joined(userId, mainPosition?.jobtitleName),
      typeIC: TypeIC.employee,
    }),
  )
  return { people, isWhole }
}
