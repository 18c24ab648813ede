/*
 * Draws one request of a list as a card: its code, topic, status, words, creator, time and whoever
 * holds it. holdersOf picks labelled names by status and department, and RequestCard lays them
 * out, two side by side or a single one at full width.
 */
import { formatTime } from '@/core/time/formatTime'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { TicketCard } from '@/record/page/TicketCard'
import { TFTicketStatus as Status } from '@/services/tasks/internalRequestRules'
import { checkStatus } from '../shared/display'
import type { ListedRequest } from './requestSource'

/** Who has the request now, or had it last. */
function holdersOf(request: ListedRequest): [label: string, name?: string | null][] {
  // The status is asked first: a rejected or waiting request shows no department, even if it has
  // one.
  const { status, personInChargeIds, receiver, departmentHandling, handler, userReject } = request
  if (status === Status.rejected) return [['Người từ chối', userReject?.fullName]]
  if (status === Status.waiting) {
    // The empty array drops out in flatMap, so a person without a name leaves no stray comma:
    // three persons, one of them unnamed, read as two names with one comma.
    return [['Người phụ trách', personInChargeIds?.flatMap(one => one.user_Name || []).join(', ')]]
  }
  // From here on, ended requests included, the department decides: without one the receiver stands
  // alone.
  if (!departmentHandling) return [['Người tiếp nhận', receiver?.user_Name]]
  return [
    ['Bộ phận xử lý', departmentHandling.department_Name],
    ['Người xử lý', handler?.user_Name],
  ]
}

export function RequestCard({ request, onPress }: { request: ListedRequest; onPress: () => void }) {
  const { code, status, ticketCategory, words, userCreate, createdAt } = request
  const holders = holdersOf(request)
  return (
    <TicketCard code={code && `#${code}`} title={ticketCategory?.name} right={checkStatus(status)} onPress={onPress}>
      {!!words && <Text color={colors.text.secondary} numberOfLines={2} text={words} />}
      <Facts>
        <Fact isHalf lines={2} label="Người tạo" text={userCreate?.fullName} color={colors.text.accent} />
        <Fact isHalf lines={2} label="Ngày tạo" text={formatTime(createdAt, 'DD/MM/YYYY HH:mm')} />
        {holders.map(([label, name]) => (
          <Fact key={label} isHalf={holders.length > 1} lines={2} label={label} text={name} />
        ))}
      </Facts>
    </TicketCard>
  )
}
