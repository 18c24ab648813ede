import { StyleSheet, View } from 'react-native'
import { Motion, type MotionProps } from '@/kit/Motion'

const tints = ['#528BFF', '#FDB022', '#32D583', '#F97066', '#FFFFFF']

/** Evenly round the centre, each a little further or nearer than its neighbours. */
const scraps = Array.from({ length: 30 }, (_, index) => {
  const [angle, reach] = [index * 2.4, 110 + ((index * 37) % 70)]
  const at = (share: number, fall: number) => [
    { translateX: Math.cos(angle) * reach * share },
    { translateY: Math.sin(angle) * reach * share + fall },
    { rotate: `${Math.round((index * 47 + 200) * share + fall)}deg` },
  ]
  const frames: MotionProps['frames'] = {
    '0%': { opacity: 1, transform: at(0, 0) },
    '40%': { opacity: 1, transform: at(1, 0) },
    '100%': { opacity: 0, transform: at(1.1, 120) },
  }
  return { id: index, frames, tint: { backgroundColor: tints[index % tints.length] } }
})

/** Bursts once from the middle of its parent. */
export const Confetti = () => (
  <View aria-hidden style={styles.centre}>
    {scraps.map(({ id, frames, tint }) => (
      <Motion key={id} frames={frames} duration={2400} style={[styles.scrap, tint]} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  centre: { position: 'absolute', top: '50%', left: '50%', pointerEvents: 'none' },
  scrap: { position: 'absolute', width: 7, height: 12, borderRadius: 2, opacity: 0 },
})
