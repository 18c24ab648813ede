import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { failureTexts } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { sayNotLoaded } from '@/kit/messages/shownToast'
import { Footer } from '@/kit/page/Footer'
import { Screen } from '@/kit/page/Screen'
import { TabPages } from '@/kit/page/TabPages'
import { BarButton } from '@/kit/page/TopBar'
import { settingApp } from '@/kit/settingApp'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ForumGroup } from '@/services/ic/group'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { forumBody } from '../shared/forumBody'
import { PillTabs } from '../shared/PillTabs'
import { GroupInfo } from './GroupInfo'
import { withMembership } from './GroupList'
import { GroupOptions } from './GroupOptions'
import { ListEmploy } from './ListEmploy'
import { ListTopic } from './ListTopic'
import { hasOptions } from './rights'
import { useMembership } from './useMembership'

const tabs = [
  { key: 'TopicTab', title: 'Chủ đề' },
  { key: 'InfoTab', title: 'Thông tin' },
  { key: 'EmployTab', title: 'Thành viên' },
] as const

export default function DetailGroups({ route }: ScreenProps<'DetailGroups'>) {
  const {
    data: { id },
    status,
  } = route.params
  const insets = useInsets()
  const load = useLoad(async () => VelmoraIc.GetDetailGroups(id, await forumBody()), [id])
  const { value, failure, reload } = load
  /** The record that was there when the reader joined: it reads as joined until a newer one comes. */
  const [joined, setJoined] = useState<ForumGroup>()
  const group = value && value === joined ? withMembership(value, true) : value
  const [sheet, setSheet] = useState<'options' | 'participate'>()
  const close = () => setSheet(undefined)

  useSignal(actions.discuss.loadDetailGroup, reload)
  useSignal(actions.discuss.loadMemberList, reload)
  useSignal(actions.discuss.loadTopicList, reload)
  useEffect(() => {
    if (status === 'create') ToastShow('success', 'Đã tạo nhóm thành công')
  }, [status])
  useEffect(() => {
    if (!failure) return
    sayNotLoaded(failure.message)
    // Mostly the group has been deleted, and the list beneath doesn't know.
    if (failure.message !== failureTexts.offline) boundActions.discuss.loadGroupList(true)
  }, [failure])

  const joinGroup = useMembership({
    onRefusedOrLost: reload,
    onDone: (_, join) => (join ? setJoined(value) : finish()),
  })

  return (
    <Screen
      title={group?.name ?? (failure && 'Nhóm')}
      isWhite
      right={
        hasOptions(group) && (
          <BarButton icon="dots_vertical" aria-label="Tuỳ chọn nhóm" onPress={() => setSheet('options')} />
        )
      }
    >
      {failure && !group ? (
        <StateView failure={failure} onRetry={reload} />
      ) : (
        <TabPages tabs={tabs} renderBar={bar => <PillTabs {...bar} height={35} />}>
          {tab =>
            tab === 'TopicTab' ? (
              <ListTopic groupId={id} group={group} />
            ) : tab === 'InfoTab' ? (
              <LoadView load={{ ...load, value: group }}>{shown => <GroupInfo group={shown} />}</LoadView>
            ) : (
              <ListEmploy groupId={id} group={group} />
            )
          }
        </TabPages>
      )}
      {group && !group.isJoined && (
        <Footer style={[styles.bottom, { paddingBottom: Math.max(20, insets.bottom) }]}>
          {joinGroup.isBusy ? (
            <ActivityIndicator aria-label="Đang tham gia" size="small" color={colors.blue} style={styles.join} />
          ) : (
            <Pressable onPress={() => setSheet('participate')} style={styles.join}>
              <Icon name="plus_circle" size={22} color={colors.text.accent} />
              <Text preset="App/Body/16 - Semi Bold" color={colors.text.accent} text="Tham gia nhóm" />
            </Pressable>
          )}
        </Footer>
      )}
      <GroupOptions
        group={group}
        isOpen={sheet === 'options'}
        onClose={close}
        onLeave={() => joinGroup(id, false)}
        onRemoved={finish}
      />
      <ConfirmSheet
        isOpen={sheet === 'participate'}
        onClose={close}
        title="Tham gia nhóm này?"
        text={`Bạn sẽ trở thành thành viên của ${group?.name ? `“${group.name}”` : 'nhóm'} và được báo khi có chủ đề mới.`}
        confirmText="Tham gia"
        onConfirm={() => joinGroup(id, true)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', pointerEvents: 'box-none' },
  join: {
    ...commonStyle.flexRowCenter,
    gap: 8,
    minWidth: '50%',
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: colors.baseWhite,
    ...settingApp.shadow,
  },
})
