import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf } from '@/core/load/result'
import { placesOf } from '@/services/files/attachment'
import type { Colleague, Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { DeploymentChannel, DeploymentProgram, DeploymentWorkItem } from '@/services/tasks/deployments/records'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import { viewerOf } from '../../shared/viewer'

/** The programme with what its page needs of the company; only the programme itself has to come. */
export async function loadProgramme(id: Id, colleague: Colleague | null) {
  const [answer, viewer, channels = []] = await Promise.all([
    VelmoraTask.getAllDeploymentDetail(id),
    viewerOf(colleague),
    dataIfAny(VelmoraTask.getAllDeploymentChannel()),
  ])
  const programme = dataOf(answer)
  const supporter = programme.supporter?.length ? programme.supporter : [programme.creator ?? []].flat()
  return {
    data: { programme: { ...programme, supporter }, viewer, channels: channelsOf(programme.channels, channels) },
  }
}
export type OpenProgramme = Awaited<ReturnType<typeof loadProgramme>>['data']

const worksIn = (items: DeploymentWorkItem[] | null): unknown[] =>
  (items ?? []).map(({ name, startDate, endDate, childs }) => [name, startDate, endDate, worksIn(childs)])

/** What people read before they say that they understood a programme. */
export const readIn = ({ status, name, description, startDate, endDate, attachments, items }: DeploymentProgram) => [
  ...[status, name, description, startDate, endDate],
  ...[placesOf(attachments), worksIn(items)],
]

/** Whoever issues it also decides where it applies. */
export const issuedIn = (programme: DeploymentProgram) => [
  ...readIn(programme),
  programme.departmentIds,
  programme.channels,
]

const channelsOf = (ids: Id[] | null | undefined, channels: DeploymentChannel[]) =>
  channels.filter(({ id, isShow }) => isShow === 'True' && ids?.some(own => isSameId(own, id)))

/** The stores of a programme, each with the zone to which it belongs; "-" where nobody knows that. */
export function appliedStores(ids: Id[], stores: TicketEntity[], zones: TicketEntity[]) {
  const own = new Set(ids.map(String))
  return stores
    .filter(({ department_Id }) => own.has(String(department_Id)))
    .map(({ department_Id, department_Name, department_Path }) => {
      const above = (department_Path ?? '').split(',').map(id => id.trim())
      const zone = zones.find(({ department_Id }) => above.includes(String(department_Id)))
      return { id: department_Id!, name: department_Name ?? '--', zoneName: zone?.department_Name ?? '-' }
    })
}

/** What the dialler gets: a number may be written with blanks, dots and words. */
export const dialled = (phone: string | null | undefined) => (phone ?? '').replace(/[^\d+]/g, '')
