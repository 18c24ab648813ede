import { feature } from '@/navigation/routes'
import type { CheckListTemplate, GradedEmployee } from '@/services/tasks/servicePoints/template'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'

declare module '@/navigation/routes' {
  interface Routes {
    /** The choosers give back the store, template or employee. */
    CreatePointScreen: { item?: TicketEntity; template?: CheckListTemplate; employee?: GradedEmployee } | undefined
    ChoiceDepartScreen: { list: TicketEntity[]; itemCheck?: TicketEntity }
    SelectTemplate: { template?: CheckListTemplate; typeApplyTo: number; dataTemplate: CheckListTemplate[] }
    /** `routerName`: where the employee goes. */
    SelectPersonByTemplate: { template?: CheckListTemplate; routerName?: 'CreatePointScreen' | 'CreateIssue' }
    /** A failed check without a check-list. */
    CreateIssue: { employee?: GradedEmployee } | undefined
  }
}

/** Gradings and issues that somebody starts on the spot. */
export const checkListCreation = feature({
  routes: ['CreatePointScreen', 'ChoiceDepartScreen', 'SelectTemplate', 'SelectPersonByTemplate', 'CreateIssue'],
  screens: () => import('./screens'),
  rising: ['CreatePointScreen', 'CreateIssue'],
})
