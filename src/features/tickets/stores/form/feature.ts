import { feature } from '@/navigation/routes'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { FollowerParams, FormParams } from '../shared/records'

/** A unit, a priority or an option of a form field. */
export type ChoiceEntry = Partial<TicketEntity> & { value?: string | number; label?: string }
export type ChoiceParams = {
  title: string
  list: ChoiceEntry[]
  itemCheck?: ChoiceEntry
  /** The text of the guide, with tags. */
  description?: string
  onChoose?: (entry: ChoiceEntry) => void
}

declare module '@/navigation/routes' {
  interface Routes {
    CreateMaintenScreen: FormParams
    CreateMaintenScreenSCM: FormParams
    CreateMaintenScreenIOT: FormParams
    ListChoice: ChoiceParams
    ListChoiceSCM: ChoiceParams
    ListChoiceIOT: ChoiceParams
    AddUserFollow: FollowerParams
    AddUserFollowSCM: FollowerParams
    AddUserFollowIOT: FollowerParams
  }
}

export const ticketForm = feature({
  routes: [
    'CreateMaintenScreen',
    'CreateMaintenScreenSCM',
    'CreateMaintenScreenIOT',
    'ListChoice',
    'ListChoiceSCM',
    'ListChoiceIOT',
    'AddUserFollow',
    'AddUserFollowSCM',
    'AddUserFollowIOT',
  ],
  screens: () => import('./screens'),
})
