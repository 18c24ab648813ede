import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Avatar } from '@/kit/people/Avatar'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import type { Id } from '@/services/hr/employee'

type BylineProps = {
  zeniId?: Id | null
  name?: string | null
  /** Under the name: what they did and when, or their job title. */
  text?: string
}

/** Who wrote or did something. A press opens their card. It asks for nothing itself. */
export function Byline({ zeniId, name, text }: BylineProps) {
  const Box = zeniId ? Pressable : View
  return (
    <Box {...(!!zeniId && { onPress: () => showPerson(zeniId) })} style={styles.byline}>
      <Avatar size={36} name={name ?? undefined} picture={getAvatar(zeniId, 'small')} />
      <View style={styles.texts}>
        <Text preset="App/Body/14 - Semi Bold" color={zeniId ? colors.text.accent : undefined} text={name || '--'} />
        {!!text && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={text} />}
      </View>
    </Box>
  )
}

const styles = StyleSheet.create({
  byline: { ...commonStyle.rowCenter, gap: 10 },
  texts: { flex: 1 },
})
