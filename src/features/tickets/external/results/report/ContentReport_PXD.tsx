/*
 * Renders the report for a carrier with a fixed set of lines, so it needs no `ReportLines`.
 * Customer, content and order come from the parcel, while the contract and the client group come
 * from the ticket itself.
 */
import { StyleSheet, View } from 'react-native'
import { Fact, Facts } from '@/kit/page/Fact'
import { colors } from '@/kit/tokens'
import { namesOf, timeOf, unknown } from '../rules'
import type { ReportProps } from './ContentReport'
import { Email, Phone } from './Information'

/** A carrier's report: the customer with their contract, then the order. */
export function ContentReport_PXD({ data }: ReportProps) {
  if (!data) return null
  // Without a parcel these are all undefined and the facts show their `missing` words. The
  // customer's code is marked `isHalf` only if a phone number follows it, as `Phone` is the other
  // half of that row. A contract of blanks counts as none.
  const { information: customer, reflectedAt, content, bill, store } = data.reflectorParcel ?? {}
  const { accent } = colors.text
  return (
    <Facts>
      <Fact label="Tên khách hàng" text={customer?.fullName} color={accent} missing={unknown} />
      <Fact
        isHalf={!!customer?.phoneNumber}
        label="Mã khách hàng"
        text={customer?.code}
        color={accent}
        missing="Không có mã khách hàng"
      />
      {!!customer?.phoneNumber && <Phone number={customer.phoneNumber} />}
      {!!customer?.email && <Email address={customer.email} />}
      <Fact label="Loại" text={data.contract?.trim() ? 'Có hợp đồng' : 'Không có hợp đồng'} />
      <View style={styles.rule} />
      <Fact label="Phản ánh lúc" text={timeOf(reflectedAt)} missing={unknown} />
      <Fact label="Nội dung yêu cầu hỗ trợ" text={content?.content} missing="Không có nội dung mô tả" />
      <Fact label="Mã đơn hàng" text={bill?.code} missing={unknown} />
      {!!store?.department_Name && <Fact label="Bưu cục" text={store.department_Name} />}
      <Fact label="Nhóm" text={namesOf(data.groupClient)} missing={unknown} />
    </Facts>
  )
}

const styles = StyleSheet.create({
  rule: { width: '100%', height: 1, backgroundColor: colors.separator.opaque },
})
