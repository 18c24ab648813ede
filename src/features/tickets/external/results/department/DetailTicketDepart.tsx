import { SerializeParam } from '@/core/text/query'
import { formatDate } from '@/core/time/formatTime'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { externalOperations } from '@/services/tasks/external/operations'
import { type DepartmentHandling, EHandlingStatus } from '@/services/tasks/external/records'
import { Block, FoldingBlock } from '../../../common/Block'
import { InfoLine, InfoLines } from '../../../common/InfoLine'
import { TicketHead } from '../../../common/TicketCard'
import { check_depart_status } from '../../shared/codes'
import { useFirm } from '../../shared/firms'
import { check_miss_deadline } from '../../shared/handling'
import { Author } from '../Author'
import { Item_result } from '../Item_result'
import { ListReusltPatch } from '../ListReusltPatch'
import { ModalUpdate } from '../ModalUpdate'
import { ContentReport } from '../report/ContentReport'
import { expectIdsOf, newestFirst, timeOf } from '../rules'
import { DepartmentFrame, LinkButton, Muted, Responsible } from './DepartmentFrame'
import { type Department, useDepartment } from './useDepartment'

const unreadable = 'Không lấy được thông tín'

/** One department's part in a customer ticket: what it is to do, and what it has done. */
export default function DetailTicketDepart({ route }: ScreenProps<'DetailTicketDepart'>) {
  const firm = useFirm()
  const department = useDepartment(route.params, record =>
    externalOperations.checkHandleTicketNew(
      SerializeParam({ type: 3, expectIds: expectIdsOf(record, firm), departmentId: record.departmentId }),
    ),
  )
  const { ticket, is_handle } = department
  return (
    <DepartmentFrame department={department} Entry={ModalUpdate} takeText="Nhận xử lý">
      {record => (
        <>
          {firm.hasReportInDepartment && is_handle && ticket.value && (
            <FoldingBlock title="Nội dung phản ánh">
              <ContentReport data={ticket.value} />
            </FoldingBlock>
          )}
          <Task record={record} />
          <Results record={record} department={department} />
        </>
      )}
    </DepartmentFrame>
  )
}

const Task = ({ record }: { record: DepartmentHandling }) => (
  <Block>
    <TicketHead
      code="Bộ phận xử lý"
      title={record.departmentName || unreadable}
      right={<StatusBadge {...check_depart_status(record.status)} />}
    />
    <InfoLines>
      <InfoLine
        label="Thời hạn đề xuất"
        text={formatDate(record.deadline, 'DD/MM/YYYY HH:mm')}
        color={check_miss_deadline(record) ? settingApp.redLigth : undefined}
      />
      <InfoLine label="Nội dung mô tả" missing={record.note ? undefined : 'Không có nội dung mô tả'}>
        {!!record.note && (
          <>
            <Author zeniId={record.createdBy} text={`lúc ${timeOf(record.createdAt) || '--'}`} />
            <SafeHtml html={record.note} />
          </>
        )}
      </InfoLine>
      <InfoLine label="KH phản ánh lúc" text={timeOf(record.reflectedAt)} missing="Chưa có" />
      <Responsible label="Người chịu trách nhiệm" record={record} />
    </InfoLines>
  </Block>
)

function Results({ record, department }: { record: DepartmentHandling; department: Department }) {
  const { is_handle, open, shown } = department
  const [latest, ...earlier] = newestFirst(record.results)
  if (!latest) {
    return (
      <Block title="Kết quả xử lý">
        {is_handle ? (
          <Text color={colors.text.tertiary}>
            {'Hiện chưa có kết quả xử lý. Bạn có thể '}
            <Text role="button" color={colors.text.accent} onPress={() => open('entry')} text="nhận xử lý ngay" />
          </Text>
        ) : (
          <Muted text="Hiện chưa có kết quả xử lý." />
        )}
      </Block>
    )
  }
  return (
    <>
      <Item_result
        key={latest.index_key}
        item={latest}
        isAskedAgain={record.status === EHandlingStatus.askedAgain}
        missing={{ time: unreadable }}
      >
        {earlier.length > 0 && <LinkButton text="Xem các kết quả xử lý khác" onPress={() => open('earlier')} />}
      </Item_result>
      <ListReusltPatch {...shown('earlier')} listReult={record.results} />
    </>
  )
}
