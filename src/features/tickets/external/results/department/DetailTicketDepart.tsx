import type { ComponentProps } from 'react'
import { lazily } from '@/core/load/lazily'
import { SerializeParam } from '@/core/text/query'
import { formatDate } from '@/core/time/formatTime'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Fact } from '@/kit/page/Fact'
import { ContentExpander } from '@/kit/text/ContentExpander'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Block, FoldingBlock, InnerBlock } from '@/record/page/Block'
import { TicketHead } from '@/record/page/TicketCard'
import { externalOperations } from '@/services/tasks/external/operations'
import { type DepartmentHandling, EHandlingStatus } from '@/services/tasks/external/records'
import { GeneralInfo, useGeneralLines } from '../../lines/GeneralInfo'
import { check_depart_status } from '../../shared/codes'
import { useFirm } from '../../shared/firms'
import { check_miss_deadline } from '../../shared/handling'
import { Author } from '../Author'
import { Item_result } from '../Item_result'
import { ListReusltPatch } from '../ListReusltPatch'
import { Muted } from '../Muted'
import { ContentReport } from '../report/ContentReport'
import { expectIdsOf, newestFirst, timeOf } from '../rules'
import { DepartmentFrame, LinkButton, Responsible, WithIcon } from './DepartmentFrame'
import type { DepartmentParams } from './params'
import { type Department, useDepartment } from './useDepartment'

const Entry = lazily(async () => ({ default: (await import('../ModalUpdate')).ModalUpdate }))

const unreadable = 'Không lấy được thông tín'

/** One department's part in a customer ticket: what it is to do, and what it has done. */
export default function DetailTicketDepart({ route }: { route: { params: DepartmentParams } }) {
  const firm = useFirm()
  const linesOf = useGeneralLines('department')
  const department = useDepartment(route.params, record =>
    externalOperations.checkHandleTicketNew(
      SerializeParam({ type: 3, expectIds: expectIdsOf(record, firm), departmentId: record.departmentId }),
    ),
  )
  const { ticket, is_handle } = department
  return (
    <DepartmentFrame
      page="department"
      department={department}
      Entry={Entry}
      take={{ text: 'Nhận xử lý', icon: 'check' }}
    >
      {record => {
        const name = record.departmentName || unreadable
        const badge = <StatusBadge {...check_depart_status(record.status)} />
        return firm.hasReportInDepartment ? (
          <>
            {is_handle && ticket.value && (
              <>
                <GeneralInfo lines={linesOf(ticket.value)} />
                <FoldingBlock title="Nội dung phản ánh">
                  <ContentReport data={ticket.value} />
                </FoldingBlock>
              </>
            )}
            <FoldingBlock title={name}>
              <Fact label="Trạng thái">{badge}</Fact>
              <Task record={record} department={department} />
              <Results record={record} department={department} Frame={InnerBlock} />
            </FoldingBlock>
          </>
        ) : (
          <>
            <Block>
              <TicketHead code="Bộ phận xử lý" title={name} right={badge} />
              <Task record={record} department={department} />
            </Block>
            <Results record={record} department={department} Frame={Block} />
          </>
        )
      }}
    </DepartmentFrame>
  )
}

type PartProps = { record: DepartmentHandling; department: Department }

function Task({ record, department }: PartProps) {
  const isLit = record.status === EHandlingStatus.notHandled
  return (
    <>
      <WithIcon icon="calendar" isLit={isLit}>
        <Fact
          label="Thời hạn đề xuất"
          text={formatDate(record.deadline, 'DD/MM/YYYY HH:mm')}
          color={check_miss_deadline(record) ? colors.text.negative : undefined}
        />
      </WithIcon>
      <WithIcon icon="file" isLit={isLit}>
        <Fact label="Nội dung mô tả" missing="Không có nội dung mô tả">
          {!!record.note && (
            <>
              <Author zeniId={record.createdBy} text={`lúc ${timeOf(record.createdAt) || '--'}`} />
              <ContentExpander value={record.note} options={{ limit: 192 }} isAtOnce />
            </>
          )}
        </Fact>
      </WithIcon>
      <WithIcon icon="calendar" isLit={isLit}>
        <Fact label="KH phản ánh lúc" text={timeOf(record.reflectedAt)} missing="Chưa có" />
      </WithIcon>
      <WithIcon icon="user" isLit={isLit}>
        <Responsible label="Người chịu trách nhiệm" department={department} />
      </WithIcon>
    </>
  )
}

type ResultsProps = PartProps & Required<Pick<ComponentProps<typeof Item_result>, 'Frame'>>

function Results({ record, department, Frame }: ResultsProps) {
  const { is_handle, open, shown } = department
  const [latest, ...earlier] = newestFirst(record.results)
  if (!latest) {
    return (
      <Frame title="Kết quả xử lý">
        {is_handle ? (
          <Text color={colors.text.tertiary}>
            {'Hiện chưa có kết quả xử lý. Bạn có thể '}
            <Text role="button" color={colors.text.accent} onPress={() => open('entry')} text="nhận xử lý ngay" />
          </Text>
        ) : (
          <Muted text="Hiện chưa có kết quả xử lý." />
        )}
      </Frame>
    )
  }
  return (
    <>
      <Item_result
        item={latest}
        Frame={Frame}
        isAskedAgain={record.status === EHandlingStatus.askedAgain}
        missing={{ time: unreadable }}
      >
        {earlier.length > 0 && (
          <LinkButton text="Xem các kết quả xử lý khác" hasChevron onPress={() => open('earlier')} />
        )}
      </Item_result>
      <ListReusltPatch {...shown('earlier')} listReult={record.results} />
    </>
  )
}
