import { memo, type ReactNode, useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import type { PagedRows } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { cornerSpace } from '@/kit/buttons/CornerButton'
import { Pressable } from '@/kit/buttons/Pressable'
import { PagedList } from '@/kit/lists/PagedList'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { Id } from '@/services/hr/employee'
import type { ForumGroup } from '@/services/ic/group'
import { useGroupChanges } from '@/store/useGroupChanges'
import { GroupPicture } from '../shared/groupVocabulary'
import { GroupOptions } from './GroupOptions'
import { Counts, Privacy } from './GroupParts'
import { hasOptions } from './rights'
import { useMembership } from './useMembership'

/** A group after the reader has joined or left it. */
export const withMembership = (group: ForumGroup, isJoined: boolean): ForumGroup => ({
  ...group,
  ...(isJoined ? { canLeftGroup: true } : { isAdminGroup: false }),
  isJoined,
  countMember: Math.max(0, (group.countMember ?? 0) + (isJoined ? 1 : -1)),
})

type GroupListProps = {
  list: PagedRows<ForumGroup>
  /** A group that is joined or left stays in the list. */
  keepsRows: boolean
  header: ReactNode
  emptyText?: string
  leftText?: string
}

export function GroupList({ list, keepsRows, leftText, ...look }: GroupListProps) {
  const [asked, setAsked] = useState<ForumGroup>()
  const [isAsking, setIsAsking] = useState(false)
  const [joining, setJoining] = useState<Id>()
  useGroupChanges(list.update)
  const shown = useRef({ list, keepsRows })
  shown.current = { list, keepsRows }
  const joinGroup = useMembership({
    leftText,
    onRefusedOrLost: list.update,
    onDone: (id, join) => {
      const before = shown.current.list.rows.find(group => isSameId(group.id, id))
      // Another tab has been chosen meanwhile, which comes anew like every list.
      if (!before || !!before.isJoined === join) return
      list.setRows(groups =>
        groups.flatMap(group =>
          group !== before ? group : shown.current.keepsRows ? withMembership(group, join) : [],
        ),
      )
    },
  })
  const latest = useRef(joinGroup)
  latest.current = joinGroup
  const onJoin = useCallback((id: Id) => {
    if (latest.current.isBusy) return
    setJoining(id)
    latest.current(id, true).then(() => setJoining(undefined))
  }, [])
  const onOptions = useCallback((group: ForumGroup) => {
    setAsked(group)
    setIsAsking(true)
  }, [])
  return (
    <>
      <PagedList
        {...look}
        list={list}
        firstCount={8}
        emptyIcon="users"
        endSpace={cornerSpace}
        renderItem={group => (
          <GroupRow group={group} isJoining={group.id === joining} onJoin={onJoin} onOptions={onOptions} />
        )}
      />
      <GroupOptions
        group={asked}
        isOpen={isAsking}
        onClose={() => setIsAsking(false)}
        onLeave={({ id }) => joinGroup(id, false)}
      />
    </>
  )
}

type GroupRowProps = {
  group: ForumGroup
  isJoining: boolean
  onJoin: (id: Id) => void
  onOptions: (group: ForumGroup) => void
}

const GroupRow = memo(({ group, isJoining, onJoin, onOptions }: GroupRowProps) => (
  <View style={styles.row}>
    <Pressable onPress={() => open('DetailGroups', { data: group })} style={styles.group}>
      <GroupPicture group={group} size={44} />
      <View style={styles.texts}>
        <Privacy group={group} />
        <Text preset="App/Body/14 - Semi Bold" numberOfLines={2} text={group.name} />
        <Counts group={group} />
      </View>
    </Pressable>
    {!group.isJoined && (
      <Button
        text="Tham gia"
        aria-label={`Tham gia ${group.name}`}
        size="32"
        hierarchy="secondary-gray"
        isLoading={isJoining}
        onPress={() => onJoin(group.id)}
      />
    )}
    {group.isJoined && hasOptions(group) && (
      <BarButton
        icon="dots_horizontal"
        size={44}
        color={colors.labels.tertiary}
        aria-label={`Tuỳ chọn cho ${group.name}`}
        onPress={() => onOptions(group)}
      />
    )}
  </View>
))

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 8,
    marginHorizontal: 15,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  group: { ...commonStyle.rowCenter, flex: 1, gap: 12, paddingVertical: 12 },
  texts: { flex: 1 },
})
