/*
 * Draws one person of a booking from nothing but their id: avatar, name, and a line with user id
 * and job title. The colleague is looked up by a hook, so the row can render before they are known
 * and fills in afterwards.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'

/** Until the name has come, and where nobody knows it. */
const unnamed = 'Nhân viên'

/** Somebody who takes part in a booking. A press opens their card. */
export function GuestRow({ zeniId }: { zeniId: number }) {
  // May be undefined, hence the optional chaining below. A press works regardless, as it needs
  // only the id.
  const person = useColleague(zeniId)
  const name = person?.fullName
  // Empty parts are dropped before the join, so a job title without a user id gets no stray dash.
  return (
    <Pressable onPress={() => showPerson(zeniId)} style={styles.row}>
      <Avatar size={36} name={name} picture={getAvatarDefault(zeniId)} fontSize={settingApp.txt_16} />
      <View style={styles.texts}>
        <Text color={name ? undefined : colors.text.tertiary} text={name ?? unnamed} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={[person?.userId, person?.mainPosition?.jobtitleName].filter(Boolean).join(' - ')}
        />
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48 },
  texts: { flex: 1 },
})
