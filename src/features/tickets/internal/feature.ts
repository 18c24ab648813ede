/*
 * Registers internal requests with the app's navigation: the parts for lists, detail and creation,
 * the menu and quick-create entries, and one numbered link. The three list entries come from the
 * request lists, and each computes its parameters when pressed, not when this module loads. A link
 * with an id opens that request, and one without falls back to the first list.
 */
import { openPlace } from '@/navigation/openPlace'
import { feature } from '@/navigation/routes'
import { store } from '@/store'
import { requestCreation } from './create/feature'
import { requestDetail } from './detail/feature'
import { requestLists } from './lists/feature'
import { getDataInternalTicket, getParamInternalTicket, type RequestList } from './requestLists'

const route = 'InternalTicket' as const
/**
 * Taken by position, so the order of the returned lists decides which icon each gets.
 */
const [own, followed, company] = getDataInternalTicket(null)

// The filters name whoever is signed in at that moment.
const placeOf = (key: string) => ({
  route,
  params: getParamInternalTicket(store.getState().app.colleague, key) ?? undefined,
})

const showing = ({ key, name }: RequestList) => ({
  group: 'tfticket',
  key,
  title: name,
  route,
  open: () => openPlace(placeOf(key)),
})

/** What employees want to tell the company. */
export const internalTickets = feature({
  parts: [requestLists, requestDetail, requestCreation],
  menu: [
    { ...showing(own), icon: 'SvgIcon.icon_ticket_internal_me_blue' },
    { ...showing(followed), icon: 'Icons.eye' },
    { ...showing(company), icon: 'Icons.building_02' },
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
    9: ({ ids: [id] }) => (id ? { route: 'DetailTicketInternal', params: { data: { id } } } : placeOf(own.key)),
  },
})
