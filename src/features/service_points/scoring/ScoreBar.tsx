import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Button } from '@/kit/buttons/Button'
import { Footer } from '@/kit/page/Footer'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { type ScoringSession, useProgress } from './session'

/** How far the scoring is, what it brings so far, and its end. */
export function ScoreBar({ session, onFinish }: { session: ScoringSession; onFinish: () => void }) {
  const { point, totalPoint, progress, targetDone, editTarget, disabled } = useProgress(session)
  const insets = useInsets()
  return (
    <Footer style={[styles.bar, { paddingBottom: Math.max(12, insets.bottom) }]}>
      <View style={styles.done}>
        <Text preset="App/Caption/12 - Regular" color={colors.baseWhite} text={`Đã chấm ${targetDone} tiêu chí`} />
        <View style={styles.track}>
          <View style={[styles.progress, { width: `${progress * 100}%` }]} />
        </View>
      </View>
      <View style={styles.points}>
        <Text preset="App/Caption/12 - Regular" color={colors.baseWhite} text="Tổng điểm đạt" />
        <Text
          preset="App/Body/16 - Semi Bold"
          color={colors.baseWhite}
          text={`${rounded(point)}/${rounded(totalPoint)}`}
        />
      </View>
      <Button text={editTarget ? 'Cập nhật' : 'Hoàn tất'} size="40" disabled={disabled} onPress={onFinish} />
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: { ...commonStyle.rowCenter, gap: 12, paddingTop: 12, paddingHorizontal: 16, backgroundColor: colors.gray90 },
  done: { flex: 1, gap: 8 },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: colors.gray70 },
  progress: { height: 4, borderRadius: 2, backgroundColor: colors.green60 },
  points: { alignItems: 'center' },
})
