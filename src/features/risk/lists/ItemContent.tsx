import { formatTime } from '@/core/time/formatTime'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact, Facts } from '@/kit/page/Fact'
import { settingApp } from '@/kit/settingApp'
import { open } from '@/navigation/navigate'
import { TicketCard } from '@/record/page/TicketCard'
import { statusHandling, statusHandlingColor, statusRMTicket, statusRMTicketColor } from '@/services/tasks/risk/codes'
import type { RMDeptRiskPair, RMTicket } from '@/services/tasks/risk/records'
import { checkDeadline, riskTypeLabel } from '@/services/tasks/risk/rules'
import { stateOf } from '../shared/stateOf'
import { lateMark } from '../shared/text'
import { ownPartsOf } from './ownPartsOf'

export type ItemContentProps = {
  ticket: RMTicket
  /** For what the user answers. With it a card shows how far the user's own departments are. */
  pairs?: RMDeptRiskPair[]
  /** The handling statuses that the list was asked for. */
  statuses?: string
}

/** A risk ticket in a list. */
export function ItemContent({ ticket, pairs, statuses }: ItemContentProps) {
  const { id, code, status = 0, formData, packageCreating, packageReceiving, handleableDepartments } = ticket
  const orders = formData?.dataTable ?? []
  const own = pairs && ownPartsOf(ticket, pairs, statuses)
  const urgent = own?.[0]
  const isLate = !!urgent && checkDeadline(urgent.status, urgent.deadline)
  const names = (own ?? handleableDepartments ?? []).map(({ departmentName }) => departmentName).join(', ')
  return (
    <TicketCard
      code={`#${code ?? ''}`}
      title={riskTypeLabel(formData?.riskType)}
      right={
        urgent ? (
          <StatusBadge text={statusHandling[urgent.status]} color={statusHandlingColor[urgent.status]} />
        ) : (
          <StatusBadge text={statusRMTicket[status]} color={statusRMTicketColor[status]} />
        )
      }
      onPress={() => open('RMTicketDetail', { ticketId: id, listed: stateOf(ticket) })}
    >
      <Facts>
        <Fact isHalf label="Bộ phận xử lý" lines={2} text={names} />
        {urgent ? (
          <Fact
            isHalf
            label="Thời hạn giải trình"
            text={`${formatTime(urgent.deadline, 'DD/MM/YYYY HH:mm')}${isLate ? ` ${lateMark}` : ''}`}
            color={isLate ? settingApp.redLigth : undefined}
          />
        ) : (
          <Fact isHalf label="Người phụ trách" lines={2} text={packageReceiving?.user_Name} />
        )}
        <Fact isHalf label="Đơn hàng" text={orders.length > 1 ? `${orders.length} đơn` : orders[0]?.orderCode} />
        <Fact isHalf label="Ngày tạo" text={formatTime(packageCreating?.startedAt, 'DD/MM/YYYY HH:mm')} />
      </Facts>
    </TicketCard>
  )
}
