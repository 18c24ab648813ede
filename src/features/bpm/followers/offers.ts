import { onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { SerializeParam } from '@/core/text/query'
import { VelmoraHr } from '@/services/hr'
import type { CompanyStructure, StructureNode } from '@/services/hr/structure'
import { ESearchEntityType } from '@/services/tavro/enums'
import type { FollowerEntity } from '@/services/tavro/form'
import { boundActions, store } from '@/store'
import { groupFollower, idOfFollower, personFollower } from './rules'

/** Somebody or some group that can be made a follower. */
export type Offer = { id: number; name: string; follower: FollowerEntity }

const offerOf = (follower: FollowerEntity): Offer => ({ id: idOfFollower(follower), name: follower.name, follower })

export async function getAllEmployee(page: number, query: string) {
  const { data, totalCount } = dataOf(await VelmoraHr.getListColleagueEmp(SerializeParam({ page, query })))
  return { data: { data: data.map(person => offerOf(personFollower(person))), totalCount } }
}

onPersonChange(() => boundActions.tavro.resetEntities())

/** The departments or the job titles of the user's company, asked for once. */
export async function getDataEntities(type: ESearchEntityType) {
  const key = type === ESearchEntityType.jobtitle ? 'jobtitle' : 'department'
  const { tavro, app } = store.getState()
  let nodes = tavro.entities[key] as StructureNode[]
  if (!nodes.length) {
    const companies: CompanyStructure[] = JSON.parse(dataOf(await VelmoraHr.getEntities(key === 'jobtitle' ? 12 : 10)))
    nodes = companies.find(({ id }) => isSameId(id, app.colleague?.subCompanyId))?.structure ?? []
    if (store.getState().app.colleague === app.colleague) boundActions.tavro.setEntities(nodes, key)
  }
  return { data: nodes.map(({ id, name }) => offerOf(groupFollower(type, Number(id), name ?? ''))) }
}
