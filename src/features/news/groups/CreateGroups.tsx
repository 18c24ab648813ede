import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataIfAny, dataOf } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { TextFields } from '@/kit/fields/TextFields'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { colors } from '@/kit/tokens'
import { finish, replaceWith } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ForumGroup, GroupFields } from '@/services/ic/group'
import { boundActions, store, useAppState } from '@/store'
import { forumBody } from '../shared/forumBody'
import { useAskToLeave } from '../shared/useAskToLeave'
import { alertFailure } from './alertFailure'
import { AvatarRow, CodeRow, MembersRow } from './FormRows'
import { fieldsOf, groupTypes, handleSetAvatar, isComplete, privacies, threadPermissions } from './groupForm'
import { checkList, type GroupMemberEntry } from './members'

export default function CreateGroups({ route }: ScreenProps<'CreateGroups' | 'CreateGroupSocial'>) {
  const [edited, setEdited] = useState(route.params?.data)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const [changes, setChanges] = useState<Partial<GroupFields>>({})
  const before = fieldsOf(edited)
  const fields = { ...before, ...changes }
  const [listMember, setListMember] = useState<GroupMemberEntry[]>([])
  const set = (part: Partial<GroupFields>) => setChanges(old => ({ ...old, ...part }))
  const isChanged = listMember.length > 0 || JSON.stringify(fields) !== JSON.stringify(before)
  const askToLeave = useAskToLeave(isChanged)

  const createGroup = useAction(
    async () => {
      const userInfo = store.getState().app.colleague!
      return { data: dataOf(await VelmoraIc.CreateGroup({ ...fields, members: checkList(listMember), userInfo })) }
    },
    {
      onFailed: caught =>
        alertFailure('Tạo nhóm thất bại. Lý do: lỗi hệ thống. \n Ðề xuất: Hãy thử Lưu lại lần nữa.', caught),
      onSaved: () => boundActions.discuss.loadGroupList(true),
      onLost: () => boundActions.discuss.loadGroupList(true),
      onDone: ({ data }) => replaceWith('DetailGroups', { data, status: 'create' }),
    },
  )
  const editGroup = useAction(
    async (shown: ForumGroup) => {
      const part = (group: ForumGroup) => Object.keys(changes).map(name => fieldsOf(group)[name as keyof GroupFields])
      const now = await stillAs(shown, VelmoraIc.GetDetailGroups(shown.id, await forumBody()), part)
      const { canLeftGroup } = now
      return VelmoraIc.EditGroups(shown.id, { ...fieldsOf(now), ...changes, canLeftGroup, updatedAt: Date.now() })
    },
    {
      // What was typed stays, over what holds by now.
      onRefused: async ({ id }) =>
        setEdited((await dataIfAny(VelmoraIc.GetDetailGroups(id, await forumBody()))) ?? edited),
      onFailed: caught =>
        alertFailure('Lưu chỉnh sửa thất bại. Lý do: lỗi hệ thống. \n Ðề xuất: Hãy thử Lưu lại lần nữa.', caught),
      onSaved: () => boundActions.discuss.loadDetailGroup(true),
      onLost: () => boundActions.discuss.loadDetailGroup(true),
      onDone: finish,
    },
  )

  return (
    <Screen
      title={edited ? 'Chỉnh sửa thông tin' : 'Tạo nhóm mới'}
      left={<BarButton icon="x_circle" color={colors.labels.tertiary} aria-label="Đóng" onPress={askToLeave} />}
      scrolls
      footer={
        <Button
          text="Lưu"
          disabled={!isComplete(fields) || !isChanged}
          isLoading={createGroup.isBusy || editGroup.isBusy}
          onPress={() => (edited ? editGroup(edited) : createGroup())}
        />
      }
    >
      <View style={styles.card}>
        <TextFields
          placeholder="Tên nhóm"
          position="first"
          isRequired
          maxLength={200}
          value={fields.name}
          onChangeText={name => set({ name })}
        />
        <TextFields
          placeholder="Mô tả"
          position="last"
          maxLength={200}
          value={fields.description}
          onChangeText={description => set({ description })}
        />
      </View>
      <View style={styles.card}>
        <CodeRow
          label="Loại"
          prompt="Chọn loại"
          position="first"
          items={groupTypes(roles)}
          value={fields.contentType}
          onChange={contentType => set({ contentType, ...handleSetAvatar(contentType) })}
        />
        <CodeRow
          label="Quyền riêng tư"
          prompt="Chọn quyền"
          position="middle"
          items={privacies}
          value={fields.type}
          onChange={type => set({ type })}
        />
        <CodeRow
          label="Quyền tạo chủ đề"
          prompt="Chọn quyền"
          position="middle"
          items={threadPermissions}
          value={fields.createThreadType}
          onChange={createThreadType => set({ createThreadType })}
        />
        <AvatarRow value={fields.avatar} onChange={avatar => set({ avatar })} />
      </View>
      {!edited && (
        <View style={styles.card}>
          <MembersRow members={listMember} onChange={setListMember} />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ card: { marginHorizontal: 16, marginBottom: 12 } })
