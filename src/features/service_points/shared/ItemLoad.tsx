import { memo, use } from 'react'
import { StyleSheet, View } from 'react-native'
import { lottie } from '@/kit/lottie'
import { IsTabInFront } from '@/kit/page/TabPages'
import { commonStyle } from '@/kit/tokens'

/** Stands where a check-list or an issue will be. */
export const ItemLoad = memo(() => (
  <View style={styles.card}>
    <lottie.loadingTicket />
  </View>
))

/** The `waiting` of a list; nothing in a tab that nobody sees yet. */
export const ItemLoads = () =>
  use(IsTabInFront) && (
    <View role="progressbar" aria-label="Đang tải" style={styles.list}>
      {[0, 1, 2, 3].map(place => (
        <ItemLoad key={place} />
      ))}
    </View>
  )

const styles = StyleSheet.create({
  list: { paddingTop: 12 },
  card: commonStyle.card,
})
