/*
 * Registers the six list screens with the navigation and adds the types of their params.
 */
import { feature } from '@/navigation/routes'
import type { TicketFill } from '../shared/listRules'

/** `fill`: the part of all tickets, by its sub-tab, to begin with. */
type TicketLists = { is_create?: boolean; fill?: TicketFill } | undefined

/**
 * Merges into the shared `Routes`, so `open` and `ScreenProps` can know these names.
 */
declare module '@/navigation/routes' {
  interface Routes {
    MaintenManager: undefined
    MaintenManagerSCM: undefined
    MaintenManagerIOT: undefined
    MaintenCreate: TicketLists
    MaintenCreateSCM: TicketLists
    MaintenCreateIOT: TicketLists
  }
}

export const ticketLists = feature({
  routes: [
    'MaintenManager',
    'MaintenManagerSCM',
    'MaintenManagerIOT',
    'MaintenCreate',
    'MaintenCreateSCM',
    'MaintenCreateIOT',
  ],
  // The dynamic import puts off loading the screens until this is called.
  screens: () => import('./screens'),
})
