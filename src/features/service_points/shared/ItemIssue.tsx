import { StyleSheet, View } from 'react-native'
import { formatLocalTime } from '@/core/time/formatTime'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { Dot, TicketCard } from '@/record/page/TicketCard'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import type { ServicePointIssue } from '@/services/tasks/servicePoints/issue'
import { CheckIssueIsLate, status, statusColor } from '@/services/tasks/servicePoints/issueRules'

/** A failed check in a list. A press opens it. */
export function ItemIssue({ item }: { item: ServicePointIssue }) {
  const isLate = CheckIssueIsLate(item.duration, item.lastTimeSuccess, item.status)
  const place = item.depInGroup?.map(({ department_Name }) => department_Name).join(', ') || item.departmentName
  return (
    <TicketCard
      code={item.issueCode}
      right={
        <View style={styles.status}>
          <Dot color={statusColor[item.status] || colors.gray60} />
          <Text preset="App/Caption/12 - Semi Bold" text={status[item.status] || '--'} />
        </View>
      }
      title={item.templateItemName || item.name}
      onPress={() => open('DetailIssue', { id: item.id, listed: item.status })}
    >
      <Facts>
        {item.typeApplyTo === ETypeApplyTo.Employee ? (
          <Fact label="Nhân viên vi phạm" text={violatorOf(item)} lines={1} />
        ) : (
          <Fact label="Cửa hàng" text={place} lines={1} />
        )}
        {item.isNotNeedApprovalIssue ? (
          <Fact label="Xử lý" text="Không cần xử lý" />
        ) : (
          <>
            <Fact isHalf label="Người xử lý" text={item.assignToName} lines={2} />
            <Fact
              isHalf
              label={isLate ? 'Thời hạn • Trễ hạn' : 'Thời hạn'}
              text={formatLocalTime(item.duration, 'DD/MM/YYYY HH:mm', true)}
              color={isLate ? colors.red : undefined}
            />
          </>
        )}
      </Facts>
    </TicketCard>
  )
}

const violatorOf = ({ violators, nameEmployeeViolate }: ServicePointIssue) =>
  violators?.map(({ fullName }) => fullName).join(', ') || nameEmployeeViolate

const styles = StyleSheet.create({ status: { ...commonStyle.rowCenter, gap: 6 } })
