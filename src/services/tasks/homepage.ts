import type { Id } from '../hr/employee.ts'
import { get, gives } from '../transport/operation.ts'

/** What an organisation puts on its home page: an entry has the fields of its kind. */
export type HomepageEntry = {
  id: string
  /** A quote, where "<br>" breaks the line, the label of a quick action, or the title of the lucky wheel. */
  name?: string
  /** 1: the payslip page, or the lucky wheel, is in use. */
  status?: number
  link?: string
  /** Which quick action. */
  key?: string
  /** Whoever has one of them gets the quick action. */
  permissions?: string[] | null
}

export const EHomepageKind = { quote: 5, payslip: 8, quickAction: 101, wheel: 102 } as const

/** A card of the module menu with its entries, in the order in which the organisation wants them. */
export type MenuCard = { keyObj: string; title: string; data: { keyApp: string; title?: string }[] | null }

export const homepageOperations = {
  get_homepage: get(
    'tasks',
    '/homepage/get_homepage',
    (orgId: Id, kind: number) => ({ orgId, kind }),
    gives<{ data: HomepageEntry[] }>,
  ),
  getMenuCards: get('tasks', '/homepage/getMenuCards', (orgId: Id) => ({ orgId }), gives<{ data: MenuCard[] }>),
}
