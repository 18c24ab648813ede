import { StyleSheet, View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact } from '@/kit/page/Fact'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { Block } from '@/record/page/Block'
import { EConfirmation } from '@/services/tasks/risk/codes'
import { getInternalTypeSelection } from '@/services/tasks/risk/rules'
import { ResponsiblePeople } from './ConclusionLines'
import { titleOf } from './conclusions'
import { RequestBand } from './RequestBand'

/** What a department has said of its responsibility, or what it is still asked. */
export default function RMDetailResponsibility({ route: { params } }: ScreenProps<'RMDetailResponsibility'>) {
  const { conclusion: row, typeConfirmation } = params
  const { orderCode, child = [], conclusionInternalType, request, responsibilityInformation: added } = row
  const orders = child.length > 1 ? `${child.length} đơn hàng` : orderCode && `Đơn hàng ${orderCode}`
  return (
    <Screen title="Chi tiết trách nhiệm" scrolls>
      <Block title={titleOf(row)}>
        {!!orders && <Text color={colors.text.secondary} text={orders} />}
        {!!conclusionInternalType && (
          <Fact label="Loại trách nhiệm" text={getInternalTypeSelection(conclusionInternalType)} />
        )}
        {ResponsiblePeople(row)}
      </Block>
      <Block title="Thông tin bổ sung">
        {added ? (
          <>
            {added.content ? (
              <SafeHtml html={added.content} />
            ) : (
              <Text color={colors.text.tertiary} text="Không có nội dung" />
            )}
            <MediaStrip items={added.attachments} />
          </>
        ) : (
          <Text
            color={colors.text.tertiary}
            text={
              typeConfirmation === EConfirmation.responConfirmDealine
                ? 'Bộ phận của bạn chưa bổ sung thông tin và đã quá thời hạn.'
                : 'Bộ phận chưa bổ sung thông tin.'
            }
          />
        )}
      </Block>
      {request && (
        <View style={styles.request}>
          <RequestBand request={request} />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ request: { marginHorizontal: 16 } })
