/*
 * Draws both faces of the business card in one place and turns between them about the vertical
 * axis. A press flips `isTurned`, which decides at once which face takes touches and is exposed to
 * screen readers, while two animated values carry the visible turn and the blinking of the
 * button's icon. The front gets the card together with the owner, the ref and the set-up callback;
 * the back needs only the card's look.
 */
import { type Ref, useState } from 'react'
import { ActivityIndicator, Animated, type HostInstance, Platform, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { Colleague } from '@/services/hr/employee'
import { CardBack, CardFront, inkOf } from './CardFaces'
import type { CardState } from './initData'

/**
 * The web has no native animation driver, so there the animations run in JavaScript.
 */
const useNativeDriver = Platform.OS !== 'web'

type CardViewProps = { card: CardState; owner: Colleague; frontRef: Ref<HostInstance>; onSetUp: () => void }

/** The card, which a button turns over. */
export function CardView({ card, ...front }: CardViewProps) {
  const [isTurned, setIsTurned] = useState(false)
  // The lazy initialiser keeps one animated value for the component's life. A new one on each
  // render would cut the link to the running turn.
  const [turn] = useState(() => new Animated.Value(0))
  const [iconOpacity] = useState(() => new Animated.Value(1))
  const turnOver = () => {
    const fade = (toValue: number) => Animated.timing(iconOpacity, { toValue, duration: 500, useNativeDriver })
    setIsTurned(!isTurned)
    // `isTurned` is still this render's value here, so a shown front turns towards 1 and a shown
    // back towards 0. The turn takes 1000 ms, as long as the two fades of 500 ms together.
    Animated.timing(turn, { toValue: isTurned ? 0 : 1, duration: 1000, useNativeDriver }).start()
    Animated.sequence([fade(0), fade(1)]).start()
  }
  // The front goes from 0 to 180 degrees and the back from 180 to 360, so they stay half a turn
  // apart and `backfaceVisibility` hides the one facing away. It still covers the same area, hence
  // `pointerEvents: 'none'`.
  const turning = (from: number, isHidden: boolean) => ({
    pointerEvents: isHidden ? ('none' as const) : ('auto' as const),
    transform: [
      { perspective: 1600 },
      { rotateY: turn.interpolate({ inputRange: [0, 1], outputRange: [`${from}deg`, `${from + 180}deg`] }) },
    ],
  })
  return (
    <View style={styles.area}>
      <Animated.View aria-hidden={!isTurned} style={[styles.face, StyleSheet.absoluteFill, turning(180, !isTurned)]}>
        <CardBack config={card.config} />
      </Animated.View>
      <Animated.View aria-hidden={isTurned} style={[styles.face, turning(0, isTurned)]}>
        <CardFront card={card} {...front} />
      </Animated.View>
      <Pressable aria-label="Lật danh thiếp" onPress={turnOver} style={styles.turn}>
        <Animated.View style={{ opacity: iconOpacity }}>
          <Icon name="refresh_ccw_02" size={20} color={inkOf(card.config)} />
        </Animated.View>
      </Pressable>
    </View>
  )
}

/**
 * There is no face inside to give the frame a height, so the placeholder style sets one.
 */
export const CardPlaceholder = () => (
  <View style={[styles.area, styles.face, styles.placeholder]}>
    <ActivityIndicator size="large" color={colors.blue} aria-label="Đang tải" />
  </View>
)

const styles = StyleSheet.create({
  area: { width: dimensions.width_32, alignSelf: 'center' },
  face: { borderRadius: 22, overflow: 'hidden', backfaceVisibility: 'hidden' },
  turn: { ...commonStyle.center, position: 'absolute', top: 16, right: 16, width: 48, height: 48 },
  placeholder: { ...commonStyle.center, height: 490, backgroundColor: colors.background.secondary },
})
