import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { FadingImage } from '../media/FadingImage'
import { Text } from '../text/Text'
import { borderRadius, colors, commonStyle } from '../tokens'
import type { Film } from './addresses'

type FilmViewProps = { film: Film; onPress: () => void }

/** A film of another site: it plays there. */
export const FilmView = ({ film: { site, still }, onPress }: FilmViewProps) => (
  <Pressable role="link" onPress={onPress} style={styles.card}>
    {still && (
      <View style={styles.screen}>
        <FadingImage source={{ uri: still }} style={StyleSheet.absoluteFill} />
        <Icon name="play_circle" size={48} color={colors.baseWhite} />
      </View>
    )}
    <View style={styles.caption}>
      {!still && <Icon name="play_circle" size={24} color={colors.labels.accent} />}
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
  screen: { ...commonStyle.center, width: '100%', aspectRatio: 16 / 9, backgroundColor: colors.gray80 },
  caption: { ...commonStyle.rowCenter, gap: 8, padding: 12 },
  name: { flexShrink: 1 },
})
