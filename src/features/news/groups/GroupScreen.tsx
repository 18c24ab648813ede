import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { CornerButton } from '@/kit/buttons/CornerButton'
import { IconGroups } from '@/kit/icons/sets/IconGroups'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { settingApp } from '@/kit/settingApp'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { GroupListKind } from '@/services/ic/group'
import { checkRoleWithUserPermission, FORUM_ROLES } from '@/services/permissions'
import { store, useAppState } from '@/store'
import { useGroupChanges } from '@/store/useGroupChanges'
import { forumBody } from '../shared/forumBody'
import { PillTabs } from '../shared/PillTabs'
import { FeaturedGroups } from './FeaturedGroups'
import { GroupList } from './GroupList'
import { GroupSearch } from './GroupSearch'

const tabs: { key: GroupListKind; title: string }[] = [
  { key: 'list_groups', title: 'Của tôi' },
  { key: 'list_discoveries', title: 'Khám phá' },
  { key: 'list_manager', title: 'Quản lý' },
  { key: 'list_admin', title: 'Admin' },
]

/** The forum's second tab. */
export default function GroupScreen() {
  const [isSearching, setIsSearching] = useState(false)
  return isSearching ? (
    <GroupSearch onClose={() => setIsSearching(false)} />
  ) : (
    <GroupTabs onSearch={() => setIsSearching(true)} />
  )
}

function GroupTabs({ onSearch }: { onSearch: () => void }) {
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const [kind, setKind] = useState<GroupListKind>('list_groups')
  const featured = useLoad(async () => VelmoraIc.GetListFeatured(await forumBody()), [])
  const list = usePagedList(page => VelmoraIc.GetListGroup(kind, store.getState().app.colleague!, page), [kind], 10)
  useGroupChanges(featured.reload)
  // The cards come with the first page, and hold their place until then: no row jumps under a finger.
  const [isFirst, setIsFirst] = useState(true)
  if (isFirst && !list.isLoading && !featured.isLoading) setIsFirst(false)
  return (
    <Screen
      title="Diễn đàn"
      isWhite
      right={<BarButton icon="search" color={colors.labels.secondary} aria-label="Tìm nhóm" onPress={onSearch} />}
    >
      <GroupList
        list={list}
        keepsRows={kind === 'list_admin'}
        emptyText="Hiện tại chưa có nhóm nào"
        header={
          <>
            <FeaturedGroups groups={featured.value} isFirst={isFirst} />
            <PillTabs
              tabs={checkRoleWithUserPermission(roles, FORUM_ROLES) ? tabs : tabs.slice(0, 3)}
              value={kind}
              onChange={setKind}
              width={settingApp.width * 0.35}
            />
          </>
        }
      />
      <CornerButton label="Tạo nhóm mới" onPress={() => open('CreateGroups', { data: null })}>
        <View style={styles.add}>
          <IconGroups.AddGroups size={26} color={colors.baseWhite} />
        </View>
      </CornerButton>
    </Screen>
  )
}

const styles = StyleSheet.create({
  add: {
    ...commonStyle.center,
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: colors.text.accent,
    ...settingApp.shadow,
  },
})
