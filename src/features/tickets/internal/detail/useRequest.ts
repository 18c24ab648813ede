import { useRef, useState } from 'react'
import { dataIfAny, dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { departmentStaffOperations } from '@/services/hr/departmentStaff'
import type { Colleague } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraTask } from '@/services/tasks'
import type { TFTicket } from '@/services/tasks/internalRequest'
import type { TFCategory } from '@/services/tasks/requestCategory'
import { rootOf } from '@/services/transport/graphqlResult'
import type { KnownRequest } from '../shared/requestRow'
import { actorOf, departmentOf, feebBackOf, handlerOf } from './rules'

export type Manager = { zeniId: number; fullName?: string }
type Department = { name?: string; managers?: Manager[] | null }

/** A request with those whom it names. A row of the list, shown until then, comes without them. */
export type Detail = {
  request: KnownRequest
  /** By user id. Whoever couldn't be read is missing. */
  people?: Map<unknown, Colleague>
  departments?: Map<unknown, Department>
  categories?: TFCategory[]
}

export const readRequest = async (id: string) => dataOf(await rootOf(VelmoraTask.getTFTicket(id)))!

const distinct = (ids: (number | null | undefined)[]) => [...new Set(ids.flatMap(id => id || []))]

const peopleIn = (request: TFTicket) =>
  distinct([
    request.createdBy,
    ...[request.receiver, request.handler, ...(request.personInChargeIds ?? [])].map(person => person?.user_Id),
    ...(request.activities ?? []).flatMap(step => [actorOf(step), handlerOf(step)?.id]),
    ...(request.followers ?? []),
    ...[feebBackOf(request), request.reviewContent, request.hiddenBox].map(block => block?.createdBy),
  ])

const departmentsIn = ({ departmentHandling, activities }: TFTicket) =>
  distinct([departmentHandling?.department_Id, ...(activities ?? []).map(step => departmentOf(step)?.id)])

/**
 * Two round trips: the request beside the categories, then its people, in one batch, beside its departments. Its
 * comments needn't wait for those: `commentToken` is there before the `value`.
 */
export function useRequest(id: string) {
  // What has come once isn't asked for again when the request is.
  const kept = useRef({
    categories: undefined as TFCategory[] | undefined,
    departments: new Map<unknown, Department>(),
  })
  const [commentToken, setCommentToken] = useState<string>()
  const load = useLoad<Detail>(async () => {
    const { departments } = kept.current
    const [request, categories] = await Promise.all([
      readRequest(id),
      kept.current.categories ?? dataIfAny(rootOf(VelmoraTask.getAllTFCategory(true))),
    ])
    kept.current.categories = categories
    setCommentToken(request.commentToken)
    const people = new Map<unknown, Colleague>()
    await Promise.all([
      ...peopleIn(request).map(async zeniId => {
        const person = await loadColleague(zeniId)
        if (person) people.set(zeniId, person)
      }),
      ...departmentsIn(request).map(async departmentId => {
        const department =
          departments.get(departmentId) ?? (await dataIfAny(departmentStaffOperations.getInfoDepart(departmentId)))
        if (department) departments.set(departmentId, department)
      }),
    ])
    const ticketCategory = categories?.find(category => category.id === request.ticketCategoryId) ?? null
    return { data: { request: { ...request, ticketCategory }, people, departments, categories } }
  }, [id])
  return { ...load, commentToken }
}
