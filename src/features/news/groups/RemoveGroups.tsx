import { StyleSheet } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { boundActions } from '@/store'
import { forumBody } from '../shared/forumBody'
import { GroupHead } from './GroupParts'
import { canManage } from './rights'

/** Shows what would be lost, as it is now, before a group is deleted. */
export default function RemoveGroups({ route }: ScreenProps<'RemoveGroups'>) {
  const { id, onRemoved } = route.params
  const load = useLoad(async () => VelmoraIc.GetDetailGroups(id, await forumBody()), [id])
  // It may be gone already: then the list beneath drops it, too.
  const showAnew = () => {
    load.reload()
    boundActions.discuss.loadGroupList(true)
  }
  const remove = useAction(VelmoraIc.DeleteGroup, {
    success: 'Đã xóa nhóm thành công',
    onRefusedOrLost: showAnew,
    onSaved: () => boundActions.discuss.loadRemoveGroup(true),
    onDone: () => {
      finish()
      onRemoved?.()
    },
  })
  return (
    <Screen
      title="Xóa nhóm"
      backIcon="x_close"
      isWhite
      scrolls
      footer={
        canManage(load.value) && (
          <Button text="Xóa nhóm vĩnh viễn" destructive isLoading={remove.isBusy} onPress={() => remove(id)} />
        )
      }
    >
      <LoadView load={load}>
        {group =>
          canManage(group) ? (
            <>
              <GroupHead group={group} />
              <Text preset="App/Body/16 - Semi Bold" style={styles.text} text="Bạn có chắc chắn muốn xóa nhóm này?" />
              <Text
                color={colors.text.secondary}
                style={styles.text}
                text="Mọi chủ đề, bình chọn và bình luận trong nhóm sẽ bị xóa với tất cả thành viên và không thể khôi phục."
              />
            </>
          ) : (
            <StateView icon="lock" title="Chỉ quản trị viên mới có thể xóa nhóm" />
          )
        }
      </LoadView>
    </Screen>
  )
}

const styles = StyleSheet.create({ text: { marginHorizontal: 24, marginTop: 8, textAlign: 'center' } })
