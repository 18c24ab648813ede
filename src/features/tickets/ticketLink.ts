import type { ItemLink, Place, RouteName } from '@/navigation/routes'

type Screens = Record<'handled' | 'handledList' | 'own' | 'ownList', RouteName>

/** A ticket of maintenance, technical support or goods service: handlers and those who asked have screens of their own. */
export const ticketLink =
  ({ handled, handledList, own, ownList }: Screens) =>
  ({ path, ids: [id] }: ItemLink): Place => {
    const isHandler = path.includes('/doing')
    if (id) return { route: isHandler ? handled : own, params: { dataTicket: { id } } }
    return { route: isHandler ? handledList : ownList }
  }
