import { memo, useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { cornerSpace } from '@/kit/buttons/CornerButton'
import { Pressable } from '@/kit/buttons/Pressable'
import { Labelled } from '@/kit/icons/Labelled'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarButton } from '@/kit/page/TopBar'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { type ForumGroup, type GroupMember, MemberRole } from '@/services/ic/group'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { forumBody } from '../shared/forumBody'
import { alertFailure } from './alertFailure'
import { canChangeMembers, canManage } from './rights'

type ListEmployProps = { groupId: Id; group?: ForumGroup }

const isSame = (one: GroupMember, other: GroupMember) => isSameId(one.numberId ?? one.id, other.numberId ?? other.id)

export function ListEmploy({ groupId, group }: ListEmployProps) {
  const ownId = useAppState(state => state.app.colleague?.userId)
  const [query, setQuery] = useState('')
  const list = usePagedList(page => VelmoraIc.GetListMember(groupId, page, query), [groupId, query])
  useSignal(actions.discuss.loadMemberList, list.update)
  const [asked, setAsked] = useState<GroupMember>()
  const [sheet, setSheet] = useState<'options' | 'remove'>()
  const close = () => setSheet(undefined)
  const ask = useCallback((member: GroupMember) => {
    setAsked(member)
    setSheet('options')
  }, [])

  // Both change the group's record too: its count, and what the reader may do.
  const showAnew = () => {
    boundActions.discuss.loadDetailGroup(true)
    list.update()
  }
  const removeUser = useAction(
    async (member: GroupMember) => VelmoraIc.RemoveUser(member.groupId, member.id, await forumBody()),
    {
      success: 'Đã xóa thành viên khỏi nhóm',
      onFailed: caught =>
        alertFailure('Xóa thành viên thất bại. \n Lý do: Lỗi hệ thống. \n Đề xuất: Thử lại lần nữa ', caught),
      onRefusedOrLost: showAnew,
      onSaved: () => boundActions.discuss.loadDetailGroup(true),
      onDone: (_, member) => list.setRows(rows => rows.filter(row => !isSame(row, member))),
    },
  )
  const roleMember = useAction(
    async (member: GroupMember, role: number) =>
      VelmoraIc.RoleMember(member.groupId, member.id, role, await forumBody()),
    {
      onFailed: caught =>
        alertFailure('Chỉ định thất bại. \n Lý do: Lỗi hệ thống. \n Đề xuất: Thử lại lần nữa ', caught),
      onRefusedOrLost: showAnew,
      onSaved: (_, __, role) => {
        ToastShow(
          'success',
          role === MemberRole.admin ? 'Đã chỉ định làm quản trị viên' : 'Đã hủy tư cách quản trị viên',
        )
        boundActions.discuss.loadDetailGroup(true)
      },
      onDone: (_, member, role) =>
        list.setRows(rows => rows.map(row => (isSame(row, member) ? { ...row, role } : row))),
    },
  )

  return (
    <>
      <SearchBox value={query} onSearch={setQuery} placeholder="Tìm thành viên" />
      <PagedList
        list={list}
        firstCount={8}
        endSpace={cornerSpace}
        header={
          <View style={styles.header}>
            <Text color={colors.text.tertiary} text={list.rows.length ? `${list.total} thành viên` : ''} />
            {group && canManage(group) && (
              <Button
                text="Thêm thành viên"
                size="32"
                hierarchy="secondary-gray"
                onPress={() => open('AddEmployList', { data: group })}
              />
            )}
          </View>
        }
        renderItem={(member, index) => (
          <MemberRow
            member={member}
            isFirst={index === 0}
            isMe={!!ownId && member.userId === ownId}
            onOptions={canChangeMembers(group) ? ask : undefined}
          />
        )}
        emptyIcon="users"
        emptyText={query ? 'Không tìm thấy kết quả' : 'Chưa có thành viên'}
      />
      {asked && (
        <>
          <OptionSheet
            isOpen={sheet === 'options'}
            onClose={close}
            title={asked.fullName}
            cancelText="Hủy"
            options={[
              asked.role === MemberRole.admin
                ? {
                    title: 'Hủy tư cách quản trị viên',
                    icon: 'shield',
                    onPress: () => roleMember(asked, MemberRole.member),
                  }
                : {
                    title: 'Chỉ định làm quản trị viên',
                    icon: 'shield',
                    onPress: () => roleMember(asked, MemberRole.admin),
                  },
              // One's own way out is to leave the group.
              asked.userId !== ownId && {
                title: 'Xóa khỏi nhóm',
                icon: 'trash',
                color: colors.red,
                onPress: () => setSheet('remove'),
              },
            ]}
          />
          <ConfirmSheet
            isOpen={sheet === 'remove'}
            onClose={close}
            title="Xóa khỏi nhóm?"
            text={[asked.fullName, asked.userId].filter(Boolean).join(' - ')}
            confirmText="Xóa"
            isDestructive
            onConfirm={() => removeUser(asked)}
          />
        </>
      )}
    </>
  )
}

type MemberRowProps = {
  member: GroupMember
  isFirst: boolean
  isMe: boolean
  onOptions?: (member: GroupMember) => void
}

const MemberRow = memo(({ member, isFirst, isMe, onOptions }: MemberRowProps) => {
  const { numberId, fullName, userId, role } = member
  return (
    <View style={[styles.row, !isFirst && styles.line]}>
      <Pressable disabled={!numberId} onPress={() => showPerson(numberId!)} style={styles.person}>
        <Avatar picture={numberId ? getAvatarDefault(numberId) : undefined} name={fullName} fontSize={14} />
        <View style={styles.texts}>
          <View style={styles.name}>
            <Text
              preset="App/Body/16 - Semi Bold"
              numberOfLines={1}
              style={styles.shrinks}
              text={isMe ? 'Tôi' : fullName}
            />
            {role === MemberRole.admin && (
              <Labelled aria-label="Quản trị viên">
                <SvgCP.icon_Admin />
              </Labelled>
            )}
          </View>
          {!!userId && <Text color={colors.text.tertiary} text={userId} />}
        </View>
      </Pressable>
      {onOptions && (
        <BarButton
          icon="dots_horizontal"
          size={50}
          color={colors.labels.tertiary}
          aria-label={`Tuỳ chọn cho ${fullName}`}
          onPress={() => onOptions(member)}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  header: { ...commonStyle.rowCenter, justifyContent: 'space-between', marginHorizontal: 16, marginTop: -8 },
  row: { ...commonStyle.rowCenter, marginHorizontal: 16 },
  line: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  person: { ...commonStyle.rowCenter, flex: 1, gap: 12, minHeight: 80 },
  texts: { flex: 1 },
  name: { ...commonStyle.rowCenter, gap: 6 },
  shrinks: { flexShrink: 1 },
})
