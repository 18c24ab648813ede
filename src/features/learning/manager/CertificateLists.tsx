import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { PagedList } from '@/kit/lists/PagedList'
import { Card } from '@/kit/page/Cards'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Id } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import type { CertificateReportRow } from '@/services/ic/learning/report'
import { onFormatDateHour } from '../common/rules'
import { useFailureText } from '../common/useFailureText'
import { CardPlaceholders } from './CardPlaceholders'

export function CertificateLists({ zeniId }: { zeniId: Id }) {
  const load = useLoad(() => VelmoraIc.getCertificateReport(zeniId), [zeniId])
  return (
    <PagedList
      list={useFailureText(load, 'Có lỗi xảy ra')}
      firstCount={10}
      waiting={<CardPlaceholders height={120} />}
      emptyIcon="award"
      emptyText="Không có nhân viên thuộc quản lý trực tiếp"
      renderItem={row => <CertificateCard {...row} />}
    />
  )
}

function CertificateCard({ name, status, fromDate, passSubjects }: CertificateReportRow) {
  const required = passSubjects?.length ?? 0
  return (
    <Card>
      <View style={styles.top}>
        <Text preset="App/Body/14 - Semi Bold" style={styles.name} text={name} />
        <StatusBadge text={status ? 'Đã đạt' : 'Chưa đạt'} color={status ? colors.green70 : '#4E5A73'} />
      </View>
      <View style={styles.facts}>
        <Facts>
          <Fact isHalf label="Ngày cấp" text={onFormatDateHour(fromDate)} />
          <Fact isHalf label="Số môn đạt / Yêu cầu" text={`${status ? required : 0}/${required}`} />
        </Facts>
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  top: {
    ...commonStyle.rowCenter,
    gap: 8,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.separator.opaque,
  },
  name: { flex: 1 },
  facts: { paddingVertical: 10 },
})
