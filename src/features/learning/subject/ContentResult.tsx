import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Fact, Facts } from '@/kit/page/Fact'
import { Avatar } from '@/kit/people/Avatar'
import { InfoUser } from '@/kit/people/InfoUser'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, dimensions } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import { useColleague } from '@/services/hr/useColleague'
import { EClassStudentLearningTurn, ELearningResult } from '@/services/ic/learning/codes'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { Banner } from '../common/Banners'
import { onFormatDateHour } from '../common/rules'

const { suspended, finish } = EClassStudentLearningTurn

/** How a turn has ended; nothing while it is under way. `children` stand under the score. */
export function ContentResult({ learningTurn: turn, children }: { learningTurn: LearningTurn; children?: ReactNode }) {
  const isSuspended = turn.status === suspended
  if (!isSuspended && turn.status !== finish && !turn.learningResult) return null
  const isPassed = turn.learningResult === ELearningResult.success && !isSuspended
  const [ink, fill] = isPassed ? [colors.green80, colors.green10] : [colors.red80, colors.red10]
  return (
    <>
      {isSuspended && <Suspension turn={turn} />}
      <Card title={isPassed ? undefined : 'Kết quả học tập'}>
        {isPassed && (
          <Banner height={dimensions.scale(330) / 3} containerStyle={styles.banner}>
            <Text color={colors.baseWhite} text="Chúc mừng bạn" />
            <Text color={colors.baseWhite} style={styles.large} text="Hoàn thành môn học" />
          </Banner>
        )}
        <View style={styles.halves}>
          <View style={styles.half}>
            <Text color={colors.labels.tertiary} text="Kết quả" />
            <View style={[styles.badge, { backgroundColor: fill }]}>
              <Icon name={isPassed ? 'thumbs_up' : 'thumbs_down'} size={16} color={ink} />
              <Text preset="App/Body/14 - Semi Bold" color={ink} text={isPassed ? 'Đạt' : 'Không đạt'} />
            </View>
          </View>
          <View style={styles.half}>
            <Text color={colors.labels.tertiary} text="Điểm" />
            <Text style={styles.large} text={`${isSuspended ? 0 : rounded(turn.averagePoint)}/100`} />
          </View>
        </View>
        {!!children && <View style={styles.more}>{children}</View>}
      </Card>
    </>
  )
}

function Suspension({ turn }: { turn: LearningTurn }) {
  const person = useColleague(turn.updatedBy)
  return (
    <Card>
      <View style={styles.suspended}>
        <Icon name="slash_circle" size={48} color="#CA4E4A" />
        <Text preset="App/Heading/H3" color={colors.red80} text="Lượt học đã bị đình chỉ" />
      </View>
      <Facts>
        <Fact label="Lý do đình chỉ" text={turn.reasonSuspension} />
        <Fact label="Ngày đình chỉ" text={onFormatDateHour(turn.updatedAt)} />
        <Fact label="Người đình chỉ">
          {turn.updatedBy ? (
            <View style={styles.person}>
              <Avatar size={28} name={person?.fullName} picture={getAvatarDefault(turn.updatedBy)} />
              <InfoUser zeniId={turn.updatedBy} textStyleProps={{ color: colors.blue }} />
            </View>
          ) : null}
        </Fact>
      </Facts>
    </Card>
  )
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 0, marginVertical: 8 },
  large: { fontSize: 20, lineHeight: 30, fontWeight: '600' },
  halves: { flexDirection: 'row', paddingVertical: 8 },
  half: { flex: 1, alignItems: 'center', gap: 4 },
  badge: { ...commonStyle.rowCenter, gap: 6, paddingHorizontal: 12, paddingVertical: 4, borderRadius: 15 },
  more: { paddingVertical: 8 },
  suspended: {
    ...commonStyle.center,
    gap: 12,
    width: '100%',
    aspectRatio: 16 / 9,
    marginVertical: 8,
    borderRadius: borderRadius.element,
    backgroundColor: '#fec0be1a',
  },
  person: { ...commonStyle.rowCenter, gap: 8 },
})
