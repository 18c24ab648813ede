import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Chevron } from '@/kit/lists/SettingRow'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, topShadow } from '@/kit/tokens'
import { openPlace } from '@/navigation/openPlace'
import { getAvatar, getNameHomePage } from '@/services/avatars'
import { useAppState } from '@/store'

/** Who is signed in. */
export function ProfileCard() {
  const { zeniId, fullName, userId, photo, mainPosition } = useAppState(state => state.app.colleague) ?? {}
  return (
    <Pressable onPress={() => openPlace({ route: 'ProfileV2' })} style={styles.card}>
      <Avatar
        picture={photo || getAvatar(zeniId)}
        name={getNameHomePage({ fullName }).shortName}
        size={59}
        fontSize={38}
      />
      <View style={styles.texts}>
        <Text preset="App/Heading/H2" text={fullName || '--'} />
        <Text color={colors.text.secondary} text={`${userId || '--'} - ${mainPosition?.jobtitleName || '--'}`} />
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={mainPosition?.departmentName || '--'}
        />
      </View>
      <Chevron />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: {
    ...commonStyle.rowCenter,
    gap: 12,
    padding: 16,
    paddingRight: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
    ...topShadow.sm,
  },
  texts: { flex: 1 },
})
