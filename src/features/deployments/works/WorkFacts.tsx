import { StyleSheet, View } from 'react-native'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { InformationRow } from '@/kit/page/InformationRow'
import { Text } from '@/kit/text/Text'
import { Block } from '@/record/page/Block'
import { type DeploymentTask, DeployTimeState } from '@/services/tasks/deployments/records'
import { checkTimeStart, formatCompletionTime } from '../shared/periods'
import { badgeOfRule } from '../shared/StageList'
import type { ShownWork } from './loadWork'
import { Performer } from './Performer'

/** Beside the period: over for everybody, or not yet begun for whoever has to wait. */
function timeNote({ checkTime, isAllow }: ShownWork, start: string) {
  if (checkTime === DeployTimeState.ended) return ' Hết hạn'
  return !isAllow && checkTimeStart(start) ? ' Chưa đến hạn' : ''
}

type WorkFactsProps = { record: DeploymentTask; rule: ShownWork; isReviewer: boolean }

export function WorkFacts({ record, rule, isReviewer }: WorkFactsProps) {
  const badge = badgeOfRule(rule, rule.status, record.assignType)
  return (
    <Block>
      <Text preset="App/Heading/H2" role="heading" text={record.name} />
      <View>
        <InformationRow label="Người thực hiện">
          <Performer record={record} rule={rule} isReviewer={isReviewer} />
        </InformationRow>
        <InformationRow label="Thời gian thực hiện">
          <Text style={styles.value}>
            {formatCompletionTime(record.startDate, record.endDate)}
            <Text preset="App/Body/14 - Semi Bold" text={timeNote(rule, record.startDate)} />
          </Text>
        </InformationRow>
        {badge && (
          <InformationRow label="Trạng thái">
            <StatusBadge text={badge.text} color={badge.background} textColor={badge.color} />
          </InformationRow>
        )}
        <InformationRow label="Chương trình" text={rule.dataName} />
      </View>
    </Block>
  )
}

const styles = StyleSheet.create({ value: { flexShrink: 1, fontWeight: '500' } })
