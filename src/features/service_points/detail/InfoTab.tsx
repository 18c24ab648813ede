/*
 * Draws the facts of a check-list as two cards in a scroll view that can be pulled to refresh:
 * name, badges and points on top, labelled values below. It keeps no state of its own and derives
 * what it shows from the props; only the scorer's name may need a lookup. `completedDate` decides
 * what counts as scored: it switches the badge and brings in the points and the time of scoring.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { rounded } from '@/core/text/rounded'
import { formatTime } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Refresh } from '@/kit/lists/Refresh'
import { Card } from '@/kit/page/Cards'
import { EndSpace } from '@/kit/page/EndSpace'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useColleague } from '@/services/hr/useColleague'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { isCriterion, isFailed, isScored } from '@/services/tasks/servicePoints/criterionRules'
import { AssignTypeName } from '@/services/tasks/servicePoints/labels'
import { maximumOf } from '@/services/tasks/servicePoints/points'
import { periodOf, scorerOf } from '../shared/checkListRow'

type InfoTabProps = {
  checkList: CheckList
  /**
   * Goes by the end date alone, so a check-list that was scored in time can later carry both
   * badges, scored and expired.
   */
  isExpired: boolean
  /**
   * DetailPoint also sets it while a new choice of scorer is being sent, not just during a load.
   */
  isRefreshing: boolean
  onRefresh: () => void
  /** For those who may choose somebody else. */
  onChangeScorer?: () => void
}

/** What is graded, by whom and until when; and once it is scored, what it brought. */
export function InfoTab({ checkList, isExpired, isRefreshing, onRefresh, onChangeScorer }: InfoTabProps) {
  const { name, typeApplyTo, assignerType, departmentName, completedDate } = checkList
  const { name: scorerName, zeniId } = scorerOf(checkList, 'filtered')
  // A hook has to run on every render, so the condition sits in its argument: with a name at hand
  // it gets undefined instead of an id. If neither source gives a name, the page shows '--'.
  const scorer = useColleague(scorerName ? undefined : zeniId)
  // The items mix section headings with criteria, and headings don't count: one heading followed
  // by four criteria gives 4.
  const criteria = checkList.items?.filter(isCriterion) ?? []
  // The maximum beside the points is `totalPoint`, even when that is 0, because `??` passes over
  // null and undefined only; without it the maximum is worked out from the items. The number of
  // failed criteria waits until at least one is scored, so an untouched check-list doesn't claim
  // to have no failures.
  return (
    <ScrollView
      refreshControl={<Refresh refreshing={isRefreshing} onRefresh={onRefresh} />}
      contentContainerStyle={styles.page}
    >
      <Card>
        <View style={styles.head}>
          <Text preset="App/Heading/H3" text={name || '--'} />
          <View style={styles.badges}>
            <StatusBadge text={completedDate ? 'Đã chấm' : 'Chưa chấm'} color={completedDate ? 'Green' : 'Grey'} />
            {isExpired && <StatusBadge text="Đã hết hạn" color="Orange" />}
          </View>
          {!!completedDate && (
            <View style={styles.score}>
              <Text preset="App/Heading/H1" color={colors.blue} text={String(rounded(checkList.point))} />
              <Text
                color={colors.text.tertiary}
                style={styles.most}
                text={`/ ${rounded(checkList.totalPoint ?? maximumOf(checkList.items ?? []))} điểm`}
              />
            </View>
          )}
        </View>
      </Card>
      <Card>
        <Fact isBeside label="Hình thức" text={AssignTypeName[assignerType ?? 0] ?? '--'} />
        {typeApplyTo === ETypeApplyTo.Employee && (
          <Fact
            isBeside
            label="Nhân viên được chấm điểm"
            text={[checkList.personName, checkList.personJobtitleName].filter(Boolean).join(' - ')}
          />
        )}
        <Fact isBeside label="Cửa hàng" text={departmentName} />
        <Fact isBeside label="Thời gian" text={periodOf(checkList)} />
        <Fact isBeside label="Người chấm" text={scorerName || scorer?.fullName || '--'} />
        {onChangeScorer && (
          <Button text="Đổi người chấm" size="40" hierarchy="secondary-color" onPress={onChangeScorer} />
        )}
        {!!completedDate && (
          <Fact isBeside label="Chấm lúc" text={formatTime(completedDate, 'DD/MM/YYYY HH:mm', true)} />
        )}
        <Fact isBeside label="Số tiêu chí" text={criteria.length} />
        {criteria.some(isScored) && (
          <Fact isBeside label="Số tiêu chí không đạt" text={criteria.filter(isFailed).length} />
        )}
      </Card>
      <EndSpace />
    </ScrollView>
  )
}

/**
 * In `score`, `alignItems` stands after the spread so that it wins over the shared style: the
 * large figure and the small maximum rest on one baseline.
 */
const styles = StyleSheet.create({
  page: { paddingVertical: 12 },
  head: { gap: 8, paddingVertical: 8 },
  badges: { flexDirection: 'row', gap: 8 },
  score: { ...commonStyle.rowCenter, alignItems: 'baseline', gap: 6 },
  most: commonStyle.evenDigits,
})
