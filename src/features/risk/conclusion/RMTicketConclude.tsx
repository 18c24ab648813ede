import { StyleSheet, View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { Block } from '@/record/page/Block'
import type { RMNote } from '@/services/tasks/risk/records'
import { isMultiOrder, isPeculiarity } from '@/services/tasks/risk/rules'
import { SaidBy } from '../shared/SaidBy'
import { TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'
import { atTime } from '../shared/text'
import { YellowBand } from '../shared/YellowBand'
import { ConclusionSection } from './ConclusionSection'
import { groupConclusions, isAskedFor } from './conclusions'

/** Who is responsible for the incident, and what is reclaimed from them. */
export default function RMTicketConclude({ data: ticket, allowHandleDeparts, isInFront, onRefresh }: RiskTabProps) {
  const { conclusionContent, formData } = ticket
  const conclusion = ticket.conclusion ?? []
  const riskType = formData?.riskType
  const hasOrders = isMultiOrder(riskType) || isPeculiarity(riskType)
  const rows = hasOrders ? groupConclusions(conclusion) : conclusion
  const [first] = rows
  const isEmpty = !first && !conclusionContent
  return (
    <TabBody isInFront={isInFront} onRefresh={onRefresh} isEmpty={isEmpty}>
      {isAskedFor(conclusion, allowHandleDeparts) && (
        <View style={styles.beside}>
          <YellowBand>
            <View style={styles.note}>
              <SvgCP.iconWaringRm />
              <Text style={styles.words}>
                {'Bộ phận của bạn được yêu cầu '}
                <Text preset="App/Body/14 - Semi Bold" text="Bổ sung thông tin" />
                {
                  ' xác nhận trách nhiệm. Vui lòng kiểm tra danh sách đơn hàng và thực hiện bổ sung trên từng đơn hàng được yêu cầu.'
                }
              </Text>
            </View>
          </YellowBand>
        </View>
      )}
      {first && (
        <View style={styles.beside}>
          <SaidBy before="Kết luận bởi" zeniId={first.createdBy} after={atTime(first.updatedAt)} />
        </View>
      )}
      {rows.map(row => (
        <ConclusionSection key={row.conclusionId} ticket={ticket} row={row} allowHandleDeparts={allowHandleDeparts} />
      ))}
      {conclusionContent && <ConclusionText {...conclusionContent} />}
      {isEmpty && (
        <StateView
          icon="file"
          title="Chưa có kết luận"
          text="Kết luận sẽ hiện ở đây khi bộ phận quản lý rủi ro xử lý xong phiếu."
        />
      )}
    </TabBody>
  )
}

const ConclusionText = ({ createdBy, createdAt, description, attachments }: RMNote) => (
  <Block title="Nội dung kết luận">
    <SaidBy before="bởi" zeniId={createdBy} after={atTime(createdAt)} />
    <SafeHtml html={description} />
    <MediaStrip items={attachments} />
  </Block>
)

const styles = StyleSheet.create({
  beside: { marginHorizontal: 16, marginBottom: 12 },
  note: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
})
