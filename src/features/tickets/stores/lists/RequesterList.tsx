/*
 * Builds the page on which requesters follow the tickets of one type and open new ones. The loaded
 * setup supplies the tabs, the units a search is limited to and the right to create. Tabs and
 * search both wait for it, and without any units a notice stands in for the tabs. The form is
 * handed a callback that raises a counter here, and that counter brings the open tickets to the
 * front.
 */
import { useEffect, useMemo, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { open } from '@/navigation/navigate'
import { CardPlaceholders } from '@/record/page/TicketCard'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { checkFill, requesterStatuses, type TicketFill } from '../shared/listRules'
import { withSettings } from '../shared/statuses'
import { useActor } from '../shared/useActor'
import { RequesterItem } from './cards'
import { ListScreen, searchHint } from './ListScreen'
import type { ListManner } from './manners'
import { requesterSetup } from './setups'
import { sources } from './sources'
import { emptyText, TabTaskContent } from './TabTaskContent'
import { TicketTabs } from './TicketTabs'
import { requesterTabs, within } from './tabs'

type Props = { manner: ListManner; is_create?: boolean; fill?: TicketFill }

/** The tickets of a type as those see them who ask: the store's, their own, and all. */
export function RequesterList({ manner, is_create, fill: first }: Props) {
  const { profile } = manner
  const me = useActor()
  // Depends on the user id alone; a pull in the tabs loads it again through `reload`.
  const load = useLoad(() => requesterSetup(manner, me), [me.zeniId])
  const setup = load.value
  // Keeps one table per setup, so that the memoised cards are not redrawn whenever this page
  // renders.
  const table = useMemo(() => withSettings(profile.statuses, setup?.statuses), [setup])
  // A count and not a flag: a second ticket in the same visit turns 1 into 2, which the tabs
  // notice just as they did the first.
  const [created, setCreated] = useState(0)
  // The form holds on to this function while the list may render again. Counting from the current
  // value keeps an older copy of it right.
  const onCreated = () => setCreated(count => count + 1)
  // Runs after the first render, when the setup is not loaded yet, so the rights go to the form as
  // null. The corner button passes the loaded `setup.params` instead. With `is_create` as the only
  // dependency, later renders don't open the form again.
  useEffect(() => {
    if (is_create) open(profile.routes.form, { dataUpdate: null, isAdmin: null, isAdminDepart: null, onCreated })
  }, [is_create])

  const renderItem = (item: CampaignTicket) => <RequesterItem {...{ item, profile, table }} />
  // `units` comes from the loaded setup, which is why a search sits inside its own `LoadView`. The
  // fields after the spread win over any of the same name in it.
  const found = (name: string, units?: string) => (
    <TabTaskContent
      source={sources.requester}
      conditions={{
        ...within(units),
        name,
        task_Type: profile.type,
        campaign_Filter_Status: requesterStatuses.searched,
      }}
      renderItem={renderItem}
      emptyHint={searchHint}
    />
  )
  return (
    <ListScreen
      title={profile.requesterListTitle}
      results={name => (
        <LoadView load={load} waiting={<CardPlaceholders />}>
          {known => found(name, known.defaultDepartmentFilter)}
        </LoadView>
      )}
    >
      <LoadView load={load} waiting={<CardPlaceholders />}>
        {known =>
          known.hasUnits ? (
            <TicketTabs
              type={profile.type}
              tabs={requesterTabs(profile, me, known)}
              fill={first}
              created={created}
              statusesOf={fill => checkFill(fill, known.statuses, requesterStatuses.open)}
              source={manner.requesterPages}
              renderItem={renderItem}
              onRefresh={load.reload}
              endSpace={known.mayCreate ? cornerSpace : 0}
            />
          ) : (
            <StateView icon="file" title={emptyText} text="Chưa có đơn vị nào được thiết lập cho loại phiếu này." />
          )
        }
      </LoadView>
      {setup?.mayCreate && (
        <CornerButton label="Tạo phiếu" onPress={() => open(profile.routes.form, { ...setup.params, onCreated })}>
          <SvgCP.iconCreateMainten />
        </CornerButton>
      )}
    </ListScreen>
  )
}
