/*
 * Covers the screen with the result of an exam: score, a remark, certificates gained and an
 * optional offer. Whether the outcome is passed decides the wording, the certificates and the
 * confetti. Scores come from the subject's turn where there is a subject, and otherwise from the
 * single attempt. Both ways of closing call onClose, and the parent takes the overlay away.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { openLink } from '@/core/device/links'
import { rounded } from '@/core/text/rounded'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Motion, type MotionProps } from '@/kit/Motion'
import { LightBar } from '@/kit/page/LightBar'
import { settingApp } from '@/kit/settingApp'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import type { ExamOutcome } from '@/services/ic/learning/exam'
import { addressOf } from './content/sources'
import type { Course } from './course'

/** With fewer learners a comparison says nothing. */
const FEWEST_TO_COMPARE = 10

/**
 * Starts a full screen height below its place, so the panel slides in from the bottom edge.
 */
const rise: MotionProps['frames'] = {
  '0%': { transform: [{ translateY: dimensions.height }] },
  '100%': { transform: [{ translateY: 0 }] },
}

const tints = ['#F04438', '#FDB022', '#12B76A', '#2E90FA', '#EE46BC']
/**
 * Two ways to fall: two turns one way, or one and a half the other. A scrap starts 20 above the
 * top, so a path of the height plus 40 ends 20 below the bottom, out of sight.
 */
const falls = [720, -540].map((turn): MotionProps['frames'] => ({
  '0%': { transform: [{ translateY: 0 }, { rotate: '0deg' }] },
  '100%': { transform: [{ translateY: dimensions.height + 40 }, { rotate: `${turn}deg` }] },
}))
/**
 * Spread by arithmetic instead of chance, so the scraps are the same each time. Scrap 3 takes 2500
 * + 2199 = 4699 ms and starts at 111 % 100 = 11% from the left. As 37 and 100 share no factor, no
 * two of the 50 start at the same place.
 */
const scraps = Array.from({ length: 50 }, (_, id) => ({
  id,
  duration: 2500 + ((id * 733) % 2500),
  style: { left: `${(id * 37) % 100}%` as const, backgroundColor: tints[id % tints.length] },
}))

/**
 * Drawn over the content, so its style turns pointer events off; without that it would catch the
 * presses meant for the buttons beneath. It is also hidden from screen readers.
 */
const FallingConfetti = () => (
  <View aria-hidden style={styles.sky}>
    {scraps.map(({ id, duration, style }) => (
      <Motion key={id} frames={falls[id % 2]!} duration={duration} style={[styles.scrap, style]} />
    ))}
  </View>
)

type ExamResultProps = { course: Course; outcome: ExamOutcome; onClose: () => void }

export default function ExamResult({ course: { learning_turn: turn, subject }, outcome, onClose }: ExamResultProps) {
  const { bottom } = useInsets()
  // Any other status gets the wording for a failed exam.
  const isPassed = outcome.status === 'passed'
  // The attempt that came with the outcome goes before the first one listed in the turn, which may
  // be missing too.
  const attempt = outcome.learningTurnExam ?? turn.learningTurnExams?.[0]
  // Until the last exam of a subject is done, its turn has no average.
  const average = (subject && turn.averagePoint) || attempt?.averagePoint || 0
  // The mark to reach: the subject's passing score, or the attempt's own rate for an exam without
  // a subject. If it is missing or 0, a failed exam shows no remark.
  const needed = subject ? turn.passingScore : attempt?.scoreRate
  // An unknown number of learners counts as 0. With a percent of 45, a subject with 9 learners
  // shows no comparison and one with 10 does.
  const isCompared = outcome.percent > 0 && (subject?.totalLearningTurn ?? 0) >= FEWEST_TO_COMPARE
  // Becomes false when there is nothing to say, and the line is then left out below.
  const remark = isPassed
    ? isCompared && `Điểm của bạn cao hơn ${outcome.percent}% so với các học viên học môn này`
    : !!needed && `BẠN CẦN ${needed} ĐIỂM ĐỂ ĐẠT MÔN NÀY`
  const offer = subject?.setting?.extensionInfo
  // Without an address the offer keeps its title but gets no button.
  const link = addressOf(offer?.link)
  // The scrolled content adds the bottom inset to its padding: an inset of 34 gives 74, which
  // keeps the close button clear of the screen's edge.
  return (
    <Overlay label="Kết quả bài thi" onClose={onClose}>
      <LightBar />
      <Motion frames={rise} duration={300} style={styles.panel}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 40 + bottom }]}>
          <View>
            <Text style={styles.secondary} text={isPassed ? 'CHÚC MỪNG BẠN' : 'THẬT ĐÁNG TIẾC'} />
            <Text role="heading" style={styles.primary} text={isPassed ? 'HOÀN THÀNH BÀI THI' : 'BẠN CHƯA ĐẠT'} />
            <Text style={styles.secondary} text="ĐIỂM TRUNG BÌNH ĐẠT ĐƯỢC" />
            <Text style={styles.primary} text={`${rounded(average)} điểm`} />
            {remark && <Text style={styles.secondary} text={remark} />}
          </View>
          {isPassed &&
            outcome.certificates?.map(({ id, name }) => (
              <View key={id} style={styles.certificate}>
                <Icon name="award" size={28} color={colors.yellow60} />
                <Text color={colors.baseWhite} style={styles.name} text={`Bạn nhận được: ${name}`} />
              </View>
            ))}
          {!!offer && (
            <View style={styles.offer}>
              <Text color={colors.baseWhite} style={styles.offerTitle} text={offer.title} />
              {link && (
                <Pressable role="link" onPress={() => openLink(link)} style={styles.offerButton}>
                  <Text color={colors.baseWhite} style={styles.offerName} text={offer.name} />
                </Pressable>
              )}
            </View>
          )}
          <Pressable aria-label="Đóng" onPress={onClose} style={styles.close}>
            <Icon name="x_close" size={24} color={colors.baseWhite} />
          </Pressable>
        </ScrollView>
        {isPassed && <FallingConfetti />}
      </Motion>
    </Overlay>
  )
}

/**
 * Spread first into the two text styles, so either can still override it.
 */
const line = { textAlign: 'center', marginVertical: 5 } as const
const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: '#021337' },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 24,
    paddingTop: 200,
    paddingHorizontal: 24,
  },
  primary: { ...line, fontSize: 26, lineHeight: 36, fontWeight: '700', color: colors.baseWhite },
  secondary: { ...line, fontSize: 14, color: colors.blue20 },
  certificate: { ...commonStyle.rowCenter, gap: 12, padding: 12, borderRadius: 12, backgroundColor: '#14285A' },
  name: { flexShrink: 1 },
  offer: { alignItems: 'center', gap: 12 },
  offerTitle: { textAlign: 'center', fontSize: 15 },
  offerButton: { maxWidth: 120, padding: 10, borderRadius: 4, backgroundColor: settingApp.blueSky },
  offerName: { textAlign: 'center', fontSize: 14, fontWeight: '500' },
  close: { ...commonStyle.center, width: 48, height: 48, borderRadius: 24, backgroundColor: '#FFFFFF26' },
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  scrap: { position: 'absolute', top: -20, width: 8, height: 14 },
})
