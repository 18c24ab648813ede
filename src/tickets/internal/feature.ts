/*
 * Describes how employee feedback appears in the app: three menu entries open the same route with
 * different lists, while others lead to the form for a new request.
 */
import { feature } from '../../navigation/routes'
import { type RequestList, requestLists } from './requestLists'

/**
 * The whole list travels as route parameters, so its tabs reach the screen along with its title.
 */
const showing = (list: RequestList) => ({
  group: 'tfticket',
  key: list.key,
  title: list.name,
  route: 'InternalTicket',
  params: list,
})

/** What employees want to tell the company. */
export const internalTickets = feature({
  menu: [
    { ...showing(requestLists.own), icon: 'SvgIcon.icon_ticket_internal_me_blue' },
    { ...showing(requestLists.followed), icon: 'Icons.eye' },
    { ...showing(requestLists.company), icon: 'Icons.building_02' },
    {
      group: 'tfticket',
      key: 'tf_internal',
      title: 'Gửi góp ý',
      icon: 'Icons.message_text_square',
      route: 'CreateTicketInternal',
    },
  ],
  quickCreate: [
    { key: 'tf_internal', title: 'Gửi góp ý', icon: 'SvgCP.iconQuickInternalTicket', route: 'CreateTicketInternal' },
  ],
  links: {
    // Only the first id counts; with empty `ids` the link falls back to the list screen, without
    // parameters.
    9: ({ ids: [id] }) =>
      id ? { route: 'DetailTicketInternal', params: { data: { id } } } : { route: 'InternalTicket' },
  },
})
