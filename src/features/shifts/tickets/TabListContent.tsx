import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { formatTime } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { PagedList } from '@/kit/lists/PagedList'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { ShiftChangeTicket, TicketPerson } from '@/services/hr/shifts/shiftTicket'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { StatusChip } from './StatusChip'
import { sourceText, targetText } from './ticketTexts'

const emptyHints = [
  'Chọn "Tạo" để nhờ đồng nghiệp đổi ca.',
  'Phiếu đồng nghiệp nhờ bạn đổi ca sẽ hiện ở đây.',
  'Phiếu đã được hai nhân viên đồng ý sẽ hiện ở đây.',
]

export function TabListContent({ indexTab, onCount }: { indexTab: number; onCount: (count?: number) => void }) {
  const tickets = usePagedList(page => VelmoraHr.getShiftTickets(indexTab, page), [indexTab])
  useSignal(actions.handleReloadRPZKShiftRequest, tickets.update)
  const show = (shiftTicketId: number) => {
    const listId = [...new Set(tickets.rows.map(({ id }) => id))]
    open('rpzk_shiftRequestDetail', { shiftTicketId, listId, index: listId.indexOf(shiftTicketId), typeTab: indexTab })
  }
  return (
    <PagedList
      list={tickets}
      onCount={onCount}
      firstCount={5}
      emptyIcon="switch_horizontal"
      emptyText="Chưa có phiếu đổi ca"
      emptyHint={emptyHints[indexTab]}
      renderItem={ticket => <TicketCard ticket={ticket} onPress={() => show(ticket.id)} />}
    />
  )
}

const TicketCard = ({ ticket, onPress }: { ticket: ShiftChangeTicket; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.card}>
    <View style={commonStyle.flexRowCenterBetween}>
      <Text preset="App/Heading/H3" text={ticket.ticketId} />
      <StatusChip status={ticket.status} />
    </View>
    <Side caption="Ca nguồn" person={ticket.user} shift={sourceText(ticket)} />
    <Side caption="Ca đích" person={ticket.userIsChanged} shift={targetText(ticket)} />
    <Text
      preset="App/Caption/12 - Regular"
      color={colors.text.tertiary}
      text={[ticket.departmentName, formatTime(ticket.createdAt, 'DD/MM/YYYY HH:mm')].filter(Boolean).join(' · ')}
    />
  </Pressable>
)

const Side = ({ caption, person, shift }: { caption: string; person?: TicketPerson | null; shift: string }) => (
  <View>
    <Text color={colors.text.tertiary} numberOfLines={1}>
      {`${caption} · `}
      <Text preset="App/Body/14 - Semi Bold" text={person?.fullName} />
    </Text>
    <Text color={colors.text.secondary} text={shift} />
  </View>
)

const styles = StyleSheet.create({
  card: { ...commonStyle.card, gap: 8, padding: 16 },
})
