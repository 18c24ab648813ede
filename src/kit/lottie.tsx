import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { settingApp } from './settingApp'
import { Skeleton } from './states/Skeleton'

type AnimationProps = { style?: StyleProp<ViewStyle> }

const Spinner = ({ style }: AnimationProps) => (
  <ActivityIndicator size="large" color={settingApp.color} style={[styles.centred, style]} />
)

const Person = () => (
  <View style={styles.row}>
    <Skeleton w={40} h={40} rounded={20} />
    <View style={styles.lines}>
      <Skeleton w="60%" h={12} rounded={4} />
      <Skeleton w="40%" h={10} rounded={4} />
    </View>
  </View>
)

/** A card with a picture over two lines. */
const Card = ({ style }: AnimationProps) => (
  <View style={[styles.card, style]}>
    <Skeleton h={96} rounded={8} />
    <Skeleton w="80%" h={12} rounded={4} />
    <Skeleton w="50%" h={10} rounded={4} />
  </View>
)

/** A person over the lines of a text. */
const Item = ({ style }: AnimationProps) => (
  <View style={[styles.card, style]}>
    <Person />
    <Skeleton h={12} rounded={4} />
    <Skeleton w="90%" h={12} rounded={4} />
    <Skeleton w="40%" h={24} rounded={12} />
  </View>
)

const List = ({ style }: AnimationProps) => (
  <View style={[styles.card, style]}>
    <Person />
    <Person />
    <Person />
  </View>
)

/** What older screens show while they load: `<lottie.loadingTicket style={{ height: 220 }} />`. */
export const lottie = {
  loading: Spinner,
  listNewItemLoad: Card,
  listItemLoadFrame: Item,
  notifyLastSeen: List,
  loadingTicket: Item,
  loadingList: List,
  upload: Spinner,
}

const styles = StyleSheet.create({
  centred: { flexGrow: 1, justifyContent: 'center' },
  card: { padding: 16, gap: 12, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, gap: 8 },
})
