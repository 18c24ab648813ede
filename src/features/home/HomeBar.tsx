import { Animated, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icons } from '@/kit/icons/Icons'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { getNameHomePage } from '@/services/avatars'
import { useAppState } from '@/store'
import { AvatarWithCompany } from './AvatarWithCompany'
import { CountBadge, countLabel } from './CountBadge'
import { onQRScannerPress } from './onQRScannerPress'
import { checkType_BT, shortcuts } from './shortcuts'

type HomeBarProps = {
  /** How far the page under it has scrolled. At its top it greets, and the shortcuts stand below as tiles. */
  scroll?: Animated.Value
  isAtTop?: boolean
}

/** The header over the blue pages: the person, the shortcuts, the scanner. */
export function HomeBar({ scroll, isAtTop = false }: HomeBarProps) {
  const insets = useInsets()
  const colleague = useAppState(state => state.app.colleague)
  const mails = useAppState(state => state.app.countMailNotSeen)
  const { shortName, photo } = getNameHomePage(colleague ?? {})
  const between = (start: number, end: number, outputRange: number[]) =>
    scroll?.interpolate({ inputRange: [start, end], outputRange, extrapolate: 'clamp' })
  return (
    <View style={[styles.bar, { paddingTop: insets.top + 10 }]}>
      <Pressable aria-label="Hồ sơ của tôi" onPress={() => checkType_BT('Profile')}>
        <AvatarWithCompany shortName={shortName} photo={colleague?.photo || photo} />
      </Pressable>
      <View style={styles.middle}>
        {isAtTop ? (
          <Animated.View style={[styles.greeting, { opacity: between(10, 40, [1, 0]) }]}>
            <TextHello shortName={shortName} />
            <Pressable aria-label="Báo cáo" onPress={() => checkType_BT('Report')}>
              {Icons.bar_chart(24, colors.baseWhite)}
            </Pressable>
          </Animated.View>
        ) : (
          <Animated.View style={[styles.shortcuts, { opacity: between(40, 75, [0, 1]) }]}>
            {shortcuts.map(({ type, title, icon }) => (
              <Pressable
                key={type}
                aria-label={type === 'mail' && mails > 0 ? `${title}, ${countLabel(mails)}` : title}
                onPress={() => checkType_BT(type)}
              >
                {Icons[icon](24, colors.baseWhite)}
                {type === 'mail' && <CountBadge count={mails} style={styles.count} />}
              </Pressable>
            ))}
          </Animated.View>
        )}
      </View>
      <Pressable aria-label="Quét mã QR" onPress={onQRScannerPress}>
        {Svg_v2.icon_qr_code()}
      </Pressable>
    </View>
  )
}

const TextHello = ({ shortName }: { shortName: string }) => (
  <Text preset="App/Body/16 - Regular" color={colors.baseWhite} numberOfLines={1} style={styles.hello}>
    {useAppState(state => state.app.textHelloHome)}
    {shortName && ', '}
    <Text style={styles.name}>{shortName}</Text>
  </Text>
)

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, paddingHorizontal: 15, paddingBottom: 6 },
  middle: { flex: 1, pointerEvents: 'box-none' },
  shortcuts: { ...commonStyle.rowCenter, justifyContent: 'space-evenly', pointerEvents: 'box-none' },
  count: { position: 'absolute', left: 12, top: -10 },
  greeting: { ...commonStyle.rowCenter, gap: 12, paddingLeft: 12, paddingRight: 20, pointerEvents: 'box-none' },
  hello: { flex: 1 },
  name: { fontSize: 16, fontWeight: '600', color: colors.baseWhite },
})
