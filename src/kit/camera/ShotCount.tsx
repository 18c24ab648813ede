import { StyleSheet, View } from 'react-native'
import { Motion } from '../Motion'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

const popping = {
  '0%': { opacity: 0, transform: [{ scale: 0.6 }] },
  '40%': { opacity: 1, transform: [{ scale: 1.2 }] },
  '95%': { opacity: 1, transform: [{ scale: 1.7 }] },
  '100%': { opacity: 1, transform: [{ scale: 1 }] },
}

/** How many pictures were taken, on a stack of up to three cards. */
export const ShotCount = ({ count }: { count: number }) =>
  count > 0 && (
    <View aria-label={`Đã chụp ${count}`} style={styles.card}>
      {count > 1 && <View style={[styles.card, styles.under, { transform: 'rotate(10deg)' }]} />}
      {count > 2 && <View style={[styles.card, styles.under, { transform: 'rotate(20deg)' }]} />}
      <Motion key={count} frames={popping} duration={550}>
        <Text color={colors.baseWhite} style={styles.count} text={String(count)} />
      </Motion>
    </View>
  )

const styles = StyleSheet.create({
  card: {
    ...commonStyle.center,
    width: 50,
    height: 80,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: colors.baseWhite,
    backgroundColor: '#000000',
  },
  under: { position: 'absolute', top: -2, left: -2 },
  count: { fontSize: 30 },
})
