import { iotProfile } from '../shared/profiles/iot'
import { maintenanceProfile } from '../shared/profiles/maintenance'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import { scmProfile } from '../shared/profiles/scm'
import { type PageSource, sources } from './sources'

/** How the two lists of a type differ from those of the other types. */
export type ListManner = {
  profile: TicketTypeProfile
  handlerPages: PageSource
  requesterPages: PageSource
  /** The type's setting may keep handlers to their own tickets. */
  hasViewSetting?: boolean
  /** A job title may put somebody in charge of their store or their zone. */
  hasInCharge?: boolean
  /** A requester's role narrows the search and the tab of their own tickets to some departments. */
  hasRoleView?: boolean
  /** On which cards the handler can be changed. */
  assignsIn: ('tabs' | 'search')[]
  /** Handlers are offered by name and job title only. */
  isBrief?: boolean
}

export const maintenanceLists: ListManner = {
  profile: maintenanceProfile,
  handlerPages: sources.handlerCounted,
  requesterPages: sources.requesterCounted,
  hasViewSetting: true,
  assignsIn: ['tabs', 'search'],
}

/** Its handlers come from the rule groups. */
export const scmLists: ListManner = {
  profile: scmProfile,
  handlerPages: sources.handler,
  requesterPages: sources.requester,
  assignsIn: [],
}

export const iotLists: ListManner = {
  profile: iotProfile,
  handlerPages: sources.handler,
  requesterPages: sources.requester,
  hasInCharge: true,
  hasRoleView: true,
  assignsIn: ['tabs'],
  isBrief: true,
}
