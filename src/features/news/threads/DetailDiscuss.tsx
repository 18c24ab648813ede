/*
 * Shows one thread under a bar with its notification switch and, for those who may change it, an
 * options button. `useThreadDetail` loads the thread and brings the actions; the screen itself
 * keeps only which sheet is open. Deleting takes two steps: the option opens the confirmation, and
 * only confirming there calls the action.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { checkRoleWithUserPermission, FORUM_ROLES } from '@/services/permissions'
import { useAppState } from '@/store'
import { ThreadHead } from './ThreadHead'
import { ThreadPage } from './ThreadPage'
import { useThreadDetail } from './useThreadDetail'

export default function DetailDiscuss({ route: { params } }: ScreenProps<'DetailDiscuss'>) {
  // `found` is the load and `thread` its result. They are checked apart, since a load can end well
  // without a thread.
  const { found, thread, isNotified, ...act } = useThreadDetail(params)
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const isAdmin = useAppState(({ app }) => checkRoleWithUserPermission(app.authVelmora?.userInfo?.role, FORUM_ROLES))
  // Forum roles, admins of this forum or group, and the author get the options. The sign of one is
  // enough.
  const hasOptions = isAdmin || thread?.isAdminForum || thread?.isAdminGroup || isSameId(thread?.createdBy, zeniId)
  // One value for both sheets, so they are never open together.
  const [sheet, setSheet] = useState<'options' | 'delete'>()
  const close = () => setSheet(undefined)

  // Nothing until the thread is there, as both buttons act on it.
  const tools = thread && (
    <>
      <Tool
        label={isNotified ? 'Tắt thông báo' : 'Bật thông báo'}
        onPress={() => act.onChangeNotificationStatus(!isNotified)}
      >
        {isNotified ? SvgCP.icon_notification_status() : SvgCP.icon_notification_status_disable()}
      </Tool>
      {hasOptions && (
        <Tool label="Tuỳ chọn chủ đề" onPress={() => setSheet('options')}>
          {SvgCP.icon_more_horizon()}
        </Tool>
      )}
    </>
  )
  // Coming from a list, the params hold the name and the head can stand at once. A link may bring
  // only the id, and then just the placeholders show.
  const waiting = (
    <View style={styles.waiting}>
      {!!params.dataItem.name && <ThreadHead thread={params.dataItem} />}
      <RowPlaceholders />
    </View>
  )
  // The bar has a title only when loading is over and no thread came; otherwise the thread's own
  // heading serves.
  return (
    <Screen title={thread || found.isLoading ? undefined : 'Chủ đề'} isWhite right={tools}>
      <LoadView load={found} waiting={waiting}>
        {() =>
          thread ? (
            <ThreadPage thread={thread} onRefresh={found.reload} />
          ) : (
            <StateView icon="message_text_square" title="Không tìm thấy chủ đề" />
          )
        }
      </LoadView>
      <OptionSheet
        isOpen={sheet === 'options'}
        onClose={close}
        options={[
          {
            title: 'Chỉnh sửa chủ đề',
            icon: 'edit',
            // The options are built even while there is no thread, hence the check. `onEdited` is
            // handed to the form, which calls it after an edit has been saved.
            onPress: () => thread && open('CreateThread', { data: thread, isUpdate: true, onSaved: act.onEdited }),
          },
          { title: 'Xóa chủ đề', icon: 'trash', color: colors.text.negative, onPress: () => setSheet('delete') },
        ]}
      />
      <ConfirmSheet
        isOpen={sheet === 'delete'}
        onClose={close}
        title="Xóa chủ đề này?"
        text="Bình luận, bình chọn và câu trả lời trong chủ đề cũng sẽ bị xóa."
        confirmText="Xóa"
        isDestructive
        onConfirm={() => act.deleteDetailDiscuss()}
      />
    </Screen>
  )
}

/**
 * The icon comes in as `children` within `rest`. It has no text, so the label is what a screen
 * reader announces.
 */
const Tool = ({ label, ...rest }: { label: string; onPress: () => void; children: ReactNode }) => (
  <Pressable aria-label={label} {...rest} style={styles.tool} />
)

const styles = StyleSheet.create({
  tool: { ...commonStyle.center, width: 48, height: 48 },
  waiting: { flex: 1, overflow: 'hidden' },
})
