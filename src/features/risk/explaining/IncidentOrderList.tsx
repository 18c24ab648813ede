/*
 * Draws the order list of one department in a risk ticket. `ordersOf` picks the rows from the
 * ticket and the department, and `DetailTable` draws them, with the risk type beside them. A
 * warning in italics stands above them only for a user who may handle the ticket while it isn't
 * complete: without an explanation in time, the department is charged by default.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import type { RMHandleableDepartment, RMTicket } from '@/services/tasks/risk/records'
import { isComplete } from '@/services/tasks/risk/rules'
import { DetailTable } from './DetailTable'
import { ordersOf } from './sections'

type IncidentOrderListProps = {
  ticket: RMTicket
  handleableDepartment: RMHandleableDepartment
  isAllowHandle?: boolean
}

/** The orders that a department explains one by one. */
export const IncidentOrderList = memo(function IncidentOrderList(props: IncidentOrderListProps) {
  // `memo` compares props by identity, so a ticket changed in place doesn't redraw the list by
  // itself; it has to come as a new object.
  const { ticket, handleableDepartment, isAllowHandle } = props
  return (
    <View style={styles.list}>
      {isAllowHandle && !isComplete(ticket) && (
        <Text color={colors.text.accent} style={styles.note}>
          <Text preset="App/Body/14 - Semi Bold" text="Lưu ý: " />
          Quá hạn đề xuất mà chưa giải trình bộ phận bạn sẽ mặc định chịu truy thu.
        </Text>
      )}
      <View style={styles.band}>
        <Text preset="App/Body/14 - Semi Bold" text="Danh sách đơn hàng" />
      </View>
      <DetailTable
        data={{ riskType: ticket.formData?.riskType, dataTable: ordersOf(ticket, handleableDepartment) }}
        {...{ handleableDepartment, isAllowHandle }}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  list: { gap: 8 },
  note: { fontStyle: 'italic' },
  band: {
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: 12,
    borderRadius: borderRadius.element,
    backgroundColor: settingApp.lightAccent,
  },
})
