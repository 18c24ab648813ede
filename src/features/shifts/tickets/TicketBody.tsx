import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Fact } from '@/kit/page/Fact'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import type { ShiftChangeTicket, TicketPerson } from '@/services/hr/shifts/shiftTicket'
import { StatusChip } from './StatusChip'
import { getStatusHistory, sourceText, targetText } from './ticketTexts'

const [ink, grey, band] = ['#021337', '#4E5A73', '#F7F8F9']

export const TicketBody = ({ ticket }: { ticket: ShiftChangeTicket }) => (
  <>
    <View style={styles.number}>
      <Text color={grey} text="Mã số phiếu" />
      <Text preset="App/Heading/H3" color={ink} text={ticket.ticketId} />
    </View>
    <View style={styles.facts}>
      <Fact label="Trạng thái">
        <StatusChip status={ticket.status} />
      </Fact>
      <Fact label="Cửa hàng" text={ticket.departmentName} />
      <Fact label="Người duyệt" text={ticket.approvers?.flatMap(({ fullName }) => fullName || []).join(', ')} />
      <Person caption="Nhân viên đổi" person={ticket.user} />
      <Fact label="Ca nguồn" text={sourceText(ticket)} />
      <Person caption="Nhân viên được đổi" person={ticket.userIsChanged} />
      <Fact label="Ca đích" text={targetText(ticket)} />
      <Fact label="Ghi chú" text={ticket.note} />
    </View>
    <View style={styles.history}>
      <Text role="heading" preset="App/Heading/H3" color={ink} text="Lịch sử cập nhật" />
      {getStatusHistory(ticket).map(({ title, reason, time }) => (
        <View key={title}>
          <Text preset="App/Body/16 - Regular" color={ink} text={title} />
          {!!reason && <Text color={grey} text={`Lý do: ${reason}`} />}
          <Text preset="App/Caption/12 - Regular" color={grey} text={formatDate(time, 'DD/MM/YYYY HH:mm:ss')} />
        </View>
      ))}
    </View>
  </>
)

const Person = ({ caption, person }: { caption: string; person?: TicketPerson | null }) => (
  <View style={styles.person}>
    <Avatar
      picture={person?.zeniId ? getAvatarDefault(person.zeniId) : undefined}
      name={person?.fullName}
      fontSize={14}
    />
    <View style={styles.name}>
      <Text preset="App/Caption/12 - Regular" color={grey} text={caption} />
      <Text
        preset="App/Body/14 - Semi Bold"
        color={ink}
        text={[person?.fullName, person?.jobtitleName].filter(Boolean).join(' - ') || '-'}
      />
    </View>
  </View>
)

const styles = StyleSheet.create({
  number: { ...commonStyle.flexRowCenterBetween, minHeight: 52, paddingHorizontal: 16, backgroundColor: band },
  facts: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  person: { ...commonStyle.rowCenter, gap: 12 },
  name: { flex: 1 },
  history: { flexGrow: 1, gap: 12, padding: 16, backgroundColor: band },
})
