import { StyleSheet, View } from 'react-native'
import { Skeleton } from '@/kit/states/Skeleton'
import { colors } from '@/kit/tokens'

const styles = StyleSheet.create({
  paper: { flexGrow: 1, gap: 16, padding: 16, backgroundColor: colors.background.primary },
})

/** Grey shapes where a document or a signature will be. */
export const waitingPaper = (
  <View aria-busy aria-label="Đang tải" style={styles.paper}>
    <Skeleton w={140} h={16} rounded={6} />
    <Skeleton h={160} rounded={12} />
    <Skeleton h={12} rounded={6} />
    <Skeleton w={220} h={12} rounded={6} />
  </View>
)
