/*
 * Draws the card at the top of the profile from the signed-in colleague and the company list in
 * the store. The rights come from the parent and decide only whether the picture can be pressed to
 * change it; until they are there, it is a plain picture.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { enumViewSetting } from '@/services/hr/profileItems'
import { getName } from '@/services/hr/profileRights'
import { useAppState } from '@/store'
import { CompanySwitch } from './CompanySwitch'
import { openFieldChange } from './openFieldChange'
import { inOwnCompany } from './ownCompany'
import type { ViewRights } from './useViewRights'

/**
 * Missing or empty parts leave no stray dash: 'A12' with undefined gives 'A12', and two missing
 * parts give an empty string.
 */
const pair = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' - ')

/** Who this is and where they work. */
export function ProfileHeader({ rights }: { rights?: ViewRights }) {
  const colleague = useAppState(state => state.app.colleague)
  const companies = useAppState(state => state.app.companies)
  // This return has to stay below both store hooks, since React needs the same hooks in the same
  // order on each render.
  if (!colleague) return null
  const { id, zeniId, fullName, userId, mainPosition, subCompanyId } = colleague
  // With `||` an empty photo string falls back to `getAvatar` too, which `??` would not do.
  const photo = colleague.photo || getAvatar(zeniId)
  const avatar = <Avatar picture={photo} name={fullName} size={64} />
  // The change starts from the picture on show, which may be the fallback and not a photo of the
  // colleague's own.
  const change = { groupId: 0, typeSetting: enumViewSetting.Avatar, defaultValue: photo, employeeId: id }
  // The way to other companies appears from two companies on, as with one there is nothing to
  // switch to.
  return (
    <View style={styles.card}>
      {rights?.mayChange(enumViewSetting.Avatar) ? (
        <Pressable aria-label="Đổi ảnh đại diện" onPress={() => inOwnCompany(() => openFieldChange(change, rights))}>
          {avatar}
          <View style={styles.camera}>
            <Icon name="camera" size={14} color={colors.baseWhite} />
          </View>
        </Pressable>
      ) : (
        avatar
      )}
      <Text preset="App/Heading/H2" style={[styles.line, styles.name]} text={fullName} />
      <Text color={colors.text.secondary} style={styles.line} text={pair(userId, mainPosition?.jobtitleName)} />
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        style={styles.line}
        text={pair(mainPosition?.departmentName, getName(companies, subCompanyId))}
      />
      {companies.length > 1 && <CompanySwitch />}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 2,
    padding: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
  camera: {
    ...commonStyle.center,
    position: 'absolute',
    right: -6,
    bottom: -4,
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.baseWhite,
    backgroundColor: colors.blue,
  },
  name: { marginTop: 8 },
  line: { textAlign: 'center' },
})
