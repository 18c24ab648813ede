import { useEffect } from 'react'
import { View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { checkRoleWithUserPermission, FORUM_ROLES } from '@/services/permissions'
import { store, useAppState } from '@/store'
import { useGroupChanges } from '@/store/useGroupChanges'
import { BlueTabs } from '../BlueTabs'
import { useVisit } from './memory'
import { fixedTabs } from './useNewsFeed'

type ListTabProps = { chosen: Id; changeTab: (id: Id) => void }

/** Chooses what the feed shows. Only those who look after the forum can; everybody reads the pinned posts. */
export function ListTab(props: ListTabProps) {
  const userPermission = useAppState(state => state.app.userPermission)
  const { shown } = useVisit().memory
  // Until the rights are known, they are what they were the last time.
  const isAllowed = userPermission ? checkRoleWithUserPermission(userPermission, FORUM_ROLES) : !!shown.groups
  return isAllowed && <Tabs {...props} />
}

function Tabs({ chosen, changeTab }: ListTabProps) {
  const { memory, number } = useVisit()
  const { shown, keep } = memory
  const groups = usePagedList(
    async page => {
      const data = dataOf(await VelmoraIc.GetListGroup('list_groups', store.getState().app.colleague!, page))
      if (page === 1) keep({ groups: data.data })
      return { data }
    },
    [],
    10,
  )
  useGroupChanges(groups.update)
  useEffect(() => {
    if (number) groups.update()
  }, [number])
  // A group that was left or deleted has no posts here any more. It may also have moved to a page yet to come.
  useEffect(() => {
    if (!groups.pages || [...fixedTabs, ...groups.rows].some(({ id }) => isSameId(id, chosen))) return
    if (groups.hasMore) groups.loadMore()
    else changeTab('main')
  }, [groups.rows])
  const known = groups.rows.length ? groups.rows : shown.groups
  return (
    known && (
      // Runs on to the edges of the screen.
      <View style={{ marginHorizontal: -15, marginBottom: 12 }}>
        <BlueTabs<Id>
          tabs={[...fixedTabs, ...known].map(({ id, name }) => ({ key: id, title: name }))}
          value={chosen}
          onChange={id => id !== chosen && changeTab(id)}
          onEnd={() => !groups.failure && groups.loadMore()}
          isLoadingMore={groups.isLoadingMore}
        />
      </View>
    )
  )
}
