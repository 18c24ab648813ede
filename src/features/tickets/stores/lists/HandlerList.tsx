/*
 * Builds the page on which handlers work through the tickets of one type. A setup is loaded for
 * the current user first: without the right, a 403 page replaces the whole list, and with it the
 * tabs are built from what was loaded. Tabs and search draw their cards through one function,
 * which settles where a card leads and what may be changed on it. A change made from a card comes
 * back as `changed` and goes to both.
 */
import { useMemo } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { CardPlaceholders } from '@/record/page/TicketCard'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { checkFill, handlerStatuses } from '../shared/listRules'
import { isFnish, withSettings } from '../shared/statuses'
import { candidatesOf, mayHandle } from '../shared/ticketRights'
import { useActor } from '../shared/useActor'
import { Item } from './cards'
import { ListScreen, searchHint } from './ListScreen'
import type { ListManner } from './manners'
import { handlerSetup } from './setups'
import { sources } from './sources'
import { TabTaskContent } from './TabTaskContent'
import { TicketTabs } from './TicketTabs'
import { handlerTabs } from './tabs'
import { useCardChanges } from './useCardChanges'

/** Where those who handle a type's tickets work through them. */
export function HandlerList({ manner }: { manner: ListManner }) {
  const { profile } = manner
  const me = useActor()
  // Loaded anew for another user id or through `reload`. `manner` is no dependency, so a caller
  // has to pass the same one throughout.
  const load = useLoad(() => handlerSetup(manner, me), [me.zeniId])
  const setup = load.value
  // Tied to `setup`, so the table keeps its identity between renders and gives the memoised cards
  // no reason to redraw.
  const table = useMemo(() => withSettings(profile.statuses, setup?.statuses), [setup])
  const { openOption, changed, sheets } = useCardChanges(manner, setup, table)

  const cardsIn = (place: 'tabs' | 'search') => (item: CampaignTicket) => {
    // A search does not wait for the load, so `setup` may still be undefined here. The card then
    // counts as not one's own and offers no change.
    const isMine = !!setup && mayHandle(profile, me, item, candidatesOf(item, setup.handlers))
    // Whoever is in charge of a zone follows all its tickets; the handler's page would turn them away.
    const { handlerDetail, requesterDetail } = profile.routes
    // One's own finished ticket, for example, opens the handler's page but gets no `openOption`,
    // so its status and handler are only shown.
    return (
      <Item
        {...{ item, table }}
        detail={manner.hasInCharge && !isMine ? requesterDetail : handlerDetail}
        openOption={isMine && !isFnish(item.ticket_Status) ? openOption : undefined}
        mayAssign={manner.assignsIn.includes(place) && !!setup?.handlers.length}
      />
    )
  }

  // Has to stay below the hooks, since React needs the same ones in each render. While loading,
  // `setup` is undefined and the list with its placeholders is shown instead.
  if (setup && !setup.hasRight)
    return (
      <Screen title={profile.handlerListTitle}>
        <StateView failure={{ message: '', status: 403 }} />
      </Screen>
    )
  return (
    <ListScreen
      title={profile.handlerListTitle}
      sheets={sheets}
      results={name => (
        <TabTaskContent
          source={sources.handler}
          conditions={{ name, task_Type: profile.type, campaign_Filter_Status: handlerStatuses.searched }}
          renderItem={cardsIn('search')}
          changed={changed}
          emptyHint={searchHint}
        />
      )}
    >
      <LoadView load={load} waiting={<CardPlaceholders />}>
        {known => (
          <TicketTabs
            type={profile.type}
            tabs={handlerTabs(profile, me, known)}
            statusesOf={fill => checkFill(fill, known.statuses, handlerStatuses.open)}
            source={manner.handlerPages}
            renderItem={cardsIn('tabs')}
            changed={changed}
            onRefresh={load.reload}
          />
        )}
      </LoadView>
    </ListScreen>
  )
}
