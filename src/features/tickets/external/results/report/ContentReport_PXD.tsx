import { StyleSheet, View } from 'react-native'
import { colors } from '@/kit/tokens'
import { InfoLine, InfoLines } from '@/record/page/InfoLine'
import { namesOf, timeOf, unknown } from '../rules'
import type { ReportProps } from './ContentReport'
import { Email, Phone } from './Information'

/** A carrier's report: the customer with their contract, then the order. */
export function ContentReport_PXD({ data }: ReportProps) {
  if (!data) return null
  const { information: customer, reflectedAt, content, bill, store } = data.reflectorParcel ?? {}
  const { accent } = colors.text
  return (
    <InfoLines>
      <InfoLine label="Tên khách hàng" text={customer?.fullName} color={accent} missing={unknown} />
      <InfoLine
        isHalf={!!customer?.phoneNumber}
        label="Mã khách hàng"
        text={customer?.code}
        color={accent}
        missing="Không có mã khách hàng"
      />
      {!!customer?.phoneNumber && (
        <>
          <View style={styles.between} />
          <Phone number={customer.phoneNumber} />
        </>
      )}
      {!!customer?.email && <Email address={customer.email} />}
      <InfoLine label="Loại" text={data.contract?.trim() ? 'Có hợp đồng' : 'Không có hợp đồng'} />
      <View style={styles.rule} />
      <InfoLine label="Phản ánh lúc" text={timeOf(reflectedAt)} missing={unknown} />
      <InfoLine label="Nội dung yêu cầu hỗ trợ" text={content?.content} missing="Không có nội dung mô tả" />
      <InfoLine label="Mã đơn hàng" text={bill?.code} missing={unknown} />
      {!!store?.department_Name && <InfoLine label="Bưu cục" text={store.department_Name} />}
      <InfoLine label="Nhóm" text={namesOf(data.groupClient)} missing={unknown} />
    </InfoLines>
  )
}

const styles = StyleSheet.create({
  between: { width: 1, marginRight: 8, backgroundColor: colors.separator.opaque },
  rule: { width: '100%', height: 1, backgroundColor: colors.separator.opaque },
})
