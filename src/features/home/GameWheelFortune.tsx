import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isTablet } from '@/core/device/screen/screenSize'
import { originOf } from '@/core/hosts'
import { settings } from '@/core/settings'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icons } from '@/kit/icons/Icons'
import { WebPage } from '@/kit/page/WebPage'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { goBack } from '@/navigation/navigate'
import { openPage } from '@/navigation/openPlace'
import { addToken } from '@/navigation/withToken'
import { BluePage } from './BluePage'

const game = `${originOf(settings.apiHost)}/wheel`

/** The game fills the screen and knows its player by the access token. */
export default function GameWheelFortune() {
  const { top } = useInsets()
  const [address, setAddress] = useState<string>()
  useEffect(() => {
    addToken(game).then(setAddress)
  }, [])
  return (
    <BluePage title="Vòng quay may mắn">
      <View style={{ flex: 1, marginTop: top }}>
        {address && <WebPage address={address} isPrivate onBack={goBack} />}
      </View>
      <Pressable aria-label="Quay lại" onPress={goBack} style={[styles.button, styles.left]}>
        {Icons.chevron_left(24, colors.baseWhite)}
      </Pressable>
      <Pressable onPress={() => openPage(`${game}/rules`)} style={[styles.button, styles.right]}>
        {Icons.info_circle(20, colors.baseWhite)}
        <Text color={colors.baseWhite} text="Thể lệ" />
      </Pressable>
    </BluePage>
  )
}

const styles = StyleSheet.create({
  button: {
    ...commonStyle.rowCenter,
    position: 'absolute',
    top: isTablet ? 35 : 55,
    height: 40,
    gap: 6,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: colors.rgba.labels,
  },
  left: { left: 30 },
  right: { right: 30 },
})
