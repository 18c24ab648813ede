/*
 * Shows the facts at the head of a work: its name, who performs it, its period, its status and its
 * programme. WorkFacts takes the loaded record and rule, hands both on to Performer, and lets
 * timeNote and badgeOfRule decide what is said about period and status.
 */
import { View } from 'react-native'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { Block } from '@/record/page/Block'
import { type DeploymentTask, DeployTimeState } from '@/services/tasks/deployments/records'
import { checkTimeStart, formatCompletionTime } from '../shared/periods'
import { badgeOfRule } from '../shared/StageList'
import type { ShownWork } from './loadWork'
import { Performer } from './Performer'

/** Beside the period: over for everybody, or not yet begun for whoever has to wait. */
function timeNote({ checkTime, isAllow }: ShownWork, start: string) {
  // The end is tested first, so this note shows even for those with isAllow. Both notes begin with
  // a space because they follow the period inside the same Text.
  if (checkTime === DeployTimeState.ended) return ' Hết hạn'
  return !isAllow && checkTimeStart(start) ? ' Chưa đến hạn' : ''
}

type WorkFactsProps = { record: DeploymentTask; rule: ShownWork; isReviewer: boolean }

export function WorkFacts({ record, rule, isReviewer }: WorkFactsProps) {
  // Without a badge the whole status row is left out.
  const badge = badgeOfRule(rule, rule.status, record.assignType)
  return (
    <Block>
      <Text preset="App/Heading/H2" role="heading" text={record.name} />
      <View>
        <Fact isBeside label="Người thực hiện">
          <Performer record={record} rule={rule} isReviewer={isReviewer} />
        </Fact>
        <Fact isBeside label="Thời gian thực hiện">
          <Text preset="App/Body/16 - Regular">
            {formatCompletionTime(record.startDate, record.endDate)}
            <Text preset="App/Body/16 - Semi Bold" text={timeNote(rule, record.startDate)} />
          </Text>
        </Fact>
        {badge && (
          <Fact isBeside label="Trạng thái">
            <StatusBadge text={badge.text} color={badge.background} textColor={badge.color} />
          </Fact>
        )}
        <Fact isBeside label="Chương trình" text={rule.dataName} />
      </View>
    </Block>
  )
}
