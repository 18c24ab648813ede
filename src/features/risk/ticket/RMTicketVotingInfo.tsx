import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { Comments } from '@/record/comments/Comments'
import { FoldingBlock, InnerBlock } from '@/record/page/Block'
import { ERMRiskType, groupIncident, singleRiskType } from '@/services/tasks/risk/codes'
import type { RMFollower, RMTicket } from '@/services/tasks/risk/records'
import {
  checkGroupIncident,
  checkMisAppropriate,
  departmentsToExplain,
  utcMilliseconds,
} from '@/services/tasks/risk/rules'
import { useAppState } from '@/store'
import { ButtonExplanation } from '../shared/ButtonExplanation'
import { RiskFact } from '../shared/RiskFact'
import { SaidBy } from '../shared/SaidBy'
import { TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'
import { useRiskThread } from '../shared/useRiskThread'

import { Follower } from './Follower'
import { MultiOrder, SingleOrder } from './orders'

type RMTicketVotingInfoProps = RiskTabProps & { onFollowers: (followers: RMFollower[]) => void }

/** What the ticket is about, who deals with it, and its own comments. */
export function RMTicketVotingInfo({
  data: ticket,
  allowHandleDeparts,
  isInFront,
  onRefresh,
  onFollowers,
}: RMTicketVotingInfoProps) {
  const { formData, packageCreating, packageReceiving, packageFirstReceiving, followers } = ticket
  const riskType = formData?.riskType ?? 0
  const me = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const checkStatus = !!me && checkMisAppropriate(ticket, me, roles)
  const thread = useRiskThread({ ticket, isInFront })
  const toExplain =
    checkGroupIncident(riskType) === groupIncident.oneIncident ? departmentsToExplain(ticket, allowHandleDeparts) : []
  const Orders = singleRiskType.includes(riskType) ? SingleOrder : MultiOrder
  return (
    <TabBody
      isInFront={isInFront}
      onRefresh={onRefresh}
      thread={thread}
      // With only one department, its own tab is the way.
      footer={toExplain.length > 1 && <ButtonExplanation departments={toExplain} riskType={riskType} />}
    >
      <FoldingBlock foldTime={300} title="Thông tin phiếu">
        <Orders riskType={riskType} orders={formData?.dataTable ?? []} />
        <FurtherInformation ticket={ticket} />
      </FoldingBlock>
      <FoldingBlock foldTime={300} title="Người tạo phiếu">
        <RiskFact label="Họ và tên">
          {packageCreating && <SaidBy zeniId={packageCreating.user_Id} name={packageCreating.user_Name} />}
        </RiskFact>
        <RiskFact label="Vị trí" text={packageCreating?.jobtitle_Name} />
        <RiskFact label="Đơn vị" text={packageCreating?.department_Name} />
        <RiskFact label="Tạo phiếu lúc" text={formatTime(packageCreating?.startedAt, 'DD/MM/YYYY HH:mm:ss', true)} />
      </FoldingBlock>
      {packageReceiving && (
        <FoldingBlock foldTime={300} title="Người phụ trách">
          <RiskFact label="Họ và tên">
            <SaidBy zeniId={packageReceiving.user_Id} name={packageReceiving.user_Name} />
          </RiskFact>
          <RiskFact label="Nhóm" text={packageReceiving.teamName} />
          {packageFirstReceiving && <RiskFact label="Tiếp nhận ban đầu" text={packageFirstReceiving.teamName} />}
        </FoldingBlock>
      )}
      {(checkStatus || !!followers?.length) && <Follower ticket={ticket} onChanged={onFollowers} />}
      <Comments thread={thread} />
    </TabBody>
  )
}

function FurtherInformation({ ticket: { formData, damageRate, noteContent } }: { ticket: RMTicket }) {
  const { riskType, content, attachments } = formData ?? {}
  const notes = [...(noteContent ?? [])].sort((a, b) => utcMilliseconds(b.createdAt) - utcMilliseconds(a.createdAt))
  return (
    <>
      {(!!content || !!attachments?.length) && (
        <InnerBlock title="Thông tin bổ sung">
          <SafeHtml html={content} />
          <MediaStrip items={attachments} />
        </InnerBlock>
      )}
      {riskType === ERMRiskType.CRACKY && damageRate?.rate != null && (
        <InnerBlock title="Phần trăm hư hỏng">
          <Text text={`${damageRate.rate} %`} />
        </InnerBlock>
      )}
      {notes.length > 0 && (
        <InnerBlock title="Quản lý rủi ro cập nhật">
          {notes.map(({ createdBy, createdAt, description, attachments }, place) => (
            <View key={place} style={styles.note}>
              <SaidBy zeniId={createdBy} after={`cập nhật lúc ${formatTime(createdAt, 'DD/MM/YYYY HH:mm:ss', true)}`} />
              <SafeHtml html={description} />
              <MediaStrip items={attachments} />
            </View>
          ))}
        </InnerBlock>
      )}
    </>
  )
}

const styles = StyleSheet.create({ note: { gap: 4 } })
