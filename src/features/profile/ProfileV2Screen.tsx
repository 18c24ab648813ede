/*
 * Puts together the profile page from three independent loads and the store. The rights choose the
 * profile groups, the company's offer together with the permissions decides on the signature row,
 * and the waiting changes get a group of their own. The page doesn't wait for all three: each part
 * appears when its own data is there, and one message with a single retry stands for whatever
 * failed. Signing out stays possible whatever the loads do.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { keyStore } from '@/core/storage'
import { Button } from '@/kit/buttons/Button'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Group, SettingRow } from '@/kit/lists/SettingRow'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { settingApp } from '@/kit/settingApp'
import { colors } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import { signOut } from '@/navigation/signOut'
import { VelmoraHr } from '@/services/hr'
import { requestedName } from '@/services/hr/profileItems'
import { checkRoleWithUserPermission, E_SIGN_ROLES } from '@/services/permissions'
import { useAppState } from '@/store'
import { askedText } from './change/changeRules'
import { inOwnCompany } from './ownCompany'
import { ProfileHeader } from './ProfileHeader'
import { checkViewProfile, profileGroups } from './profileGroups'
import { refreshColleague } from './refreshColleague'
import { useViewRights } from './useViewRights'
import { useWaitingChanges } from './useWaitingChanges'

/** The employee's own page: the way to each part of their profile, to their other companies, and out. */
export default function ProfileV2Screen() {
  const rights = useViewRights()
  const offered = useLoad(VelmoraHr.getOrgHamburger, [])
  const waiting = useWaitingChanges()
  // This comes from the store, so the face row depends on none of the loads.
  const isCheckInFace = useAppState(state => state.app.isCheckInFace)
  const userPermission = useAppState(state => state.app.userPermission)

  // The order matters for the message: when several fail, the rights' failure is shown before the
  // offer's, and that before the waiting changes'.
  const loads = [rights, offered, waiting]
  // The header draws the colleague from the store, which none of the three loads is seen to refill
  // here, so that is refreshed along with them. Pulling down and the retry button both run this,
  // and it reloads all three, not just the one that failed.
  const reload = () => Promise.all([refreshColleague(), ...loads.map(load => load.reload())])
  const failure = loads.find(load => load.failure)?.failure
  // Without the setting every group is offered: its section applies the rights item by item.
  const groups = rights.value ? checkViewProfile(rights.value) : rights.failure && profileGroups
  // Permissions that came with the rights win over the stored ones, which serve while the rights
  // load or after they fail. With `??` an empty list still counts as an answer and isn't replaced.
  const held = rights.value?.permissions ?? userPermission
  // Both are needed: the company's offer and a role among those held. While the offer is loading
  // this is undefined, so the row stays away instead of showing and vanishing.
  const maySign = offered.value?.isESignature && checkRoleWithUserPermission(held, E_SIGN_ROLES)

  // `groups` has three states: no list yet draws placeholders, an empty list draws the lock
  // message, and a filled one draws its rows. The `!!` before the waiting count matters as well: a
  // bare 0 would be rendered, and React Native doesn't allow that outside a Text.
  return (
    <Screen title="Thông tin cá nhân" scrolls onRefresh={reload}>
      <View style={styles.page}>
        <ProfileHeader rights={rights.value} />
        {failure && (
          <SectionMessage
            leftIcon="alert_triangle"
            info={failure.message}
            actions={[{ text: 'Thử lại', size: '32', onPress: reload }]}
          />
        )}
        {groups?.length === 0 ? (
          <SectionMessage leftIcon="lock" info="Công ty chưa mở thông tin hồ sơ nào cho bạn xem." isHideShadow />
        ) : (
          <Group title="Hồ sơ">
            {groups?.map(({ groupId, route, items, ...row }) => (
              <SettingRow key={groupId} {...row} onPress={() => inOwnCompany(() => openPlace({ route }))} />
            )) ?? <RowPlaceholders count={4} />}
          </Group>
        )}
        {!!waiting.value?.length && (
          <Group title="Yêu cầu thay đổi">
            {waiting.value.map(request => (
              <SettingRow
                key={request.id}
                icon="clock"
                color={settingApp.orange}
                title={requestedName(request) || 'Thông tin khác'}
                text={askedText(request)}
              >
                <View>
                  <StatusBadge text="Chờ duyệt" color="Orange" />
                </View>
              </SettingRow>
            ))}
          </Group>
        )}
        {(isCheckInFace || maySign) && (
          <Group title="Thiết lập">
            {isCheckInFace && (
              <SettingRow
                icon="face_id"
                color={settingApp.blueSky}
                title="Nhận diện khuôn mặt"
                text="Thiết lập khuôn mặt để truy cập chấm công"
                onPress={() => openPlace({ route: 'FaceIdInfo' })}
              />
            )}
            {maySign && (
              <SettingRow
                icon="pen_tool"
                color={settingApp.purple}
                title="Chữ ký Quorvane"
                text="Ký kết mọi giấy tờ nhanh chóng"
                onPress={() => openPlace({ route: 'CreateSignatureStack' })}
              />
            )}
          </Group>
        )}
        <SignOutButton />
      </View>
    </Screen>
  )
}

/**
 * It stands at module level because the button takes a component, not an element; one defined
 * during render would be a new type each time and be mounted anew. It is hidden from screen
 * readers, as the button's text already says what is going on.
 */
const Spinner = () => <ActivityIndicator aria-hidden size="small" color={colors.blue} style={styles.spinner} />

/**
 * Keeps its busy state to itself, so signing out doesn't draw the whole page again.
 */
function SignOutButton() {
  const [isBusy, setIsBusy] = useState(false)
  const logOut = async () => {
    // Set before the call, so the button is disabled while signing out runs and a second press
    // does nothing.
    setIsBusy(true)
    // `finally` frees the button after a failure as well; otherwise it would stay disabled for as
    // long as the page is open.
    await signOut({ alsoForget: [keyStore.booking] }).finally(() => setIsBusy(false))
  }
  return (
    <Button
      text="Đăng xuất"
      hierarchy="secondary-gray"
      disabled={isBusy}
      RightAccessory={isBusy ? Spinner : undefined}
      onPress={logOut}
    />
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingBottom: 4, gap: 24 },
  spinner: { marginLeft: 8 },
})
