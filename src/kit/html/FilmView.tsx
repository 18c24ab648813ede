import { StyleSheet, View } from 'react-native'
import { Icon } from '../Icon'
import { Picture } from '../media/Picture'
import { Pressable } from '../Pressable'
import { Text } from '../Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import type { Film } from './addresses'

type FilmViewProps = { film: Film; onPress: () => void }

/** A film of another site: it plays there. */
export const FilmView = ({ film: { site, still }, onPress }: FilmViewProps) => (
  <Pressable role="link" onPress={onPress} style={styles.card}>
    {still && <Picture from={[still]} style={styles.still} />}
    <View style={styles.caption}>
      <Icon name="play_circle" size={24} color={colors.labels.accent} />
      <Text
        preset="App/Body/14 - Semi Bold"
        color={colors.labels.accent}
        style={styles.name}
        text={`Xem trên ${site}`}
      />
    </View>
  </Pressable>
)

const styles = StyleSheet.create({
  card: { borderRadius: borderRadius.card, overflow: 'hidden', backgroundColor: colors.background.secondary },
  still: { width: '100%', aspectRatio: 16 / 9 },
  caption: { ...commonStyle.rowCenter, gap: 8, padding: 12 },
  name: { flexShrink: 1 },
})
