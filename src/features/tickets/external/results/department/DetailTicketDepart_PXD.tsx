import { lazily } from '@/core/load/lazily'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { Block } from '@/record/page/Block'
import { externalOperations } from '@/services/tasks/external/operations'
import { check_depart_status } from '../../shared/codes'
import { Item_result } from '../Item_result'
import { Description, ListReusltPatch_PXD } from '../ListReusltPatch'
import { Muted } from '../Muted'
import { newestFirst } from '../rules'
import { DepartmentFrame, LinkButton, Responsible, WithIcon } from './DepartmentFrame'
import { useDepartment } from './useDepartment'

const Entry = lazily(async () => ({ default: (await import('../ModalUpdate')).ModalUpdate_PXD }))

const missing = { author: 'Không lấy được dữ liệu', requester: 'Không lấy được thông tin' }

/** A carrier's department: what customer service has written, and all of its results. */
export default function DetailTicketDepart_PXD({ route }: ScreenProps<'DetailTicketDepart_PXD'>) {
  const department = useDepartment(route.params, ({ id }) => externalOperations.get_handles_PXD(id))
  const { ticket, is_handle, thread, open, shown } = department
  const descriptions = ticket.value?.comment ?? []
  const canAdd = is_handle && !thread.hasBar
  return (
    <DepartmentFrame page="departmentPXD" department={department} Entry={Entry} take={{ text: 'Thêm kết quả xử lý' }}>
      {record => (
        <>
          <Block>
            <Text preset="App/Heading/H3" text={record.operator_String || 'Không lấy được thông tin'} />
            <StatusBadge {...check_depart_status(record.status)} />
            <WithIcon icon="user">
              <Responsible label="Người chịu trách nhiệm cho sai phạm" department={department} />
            </WithIcon>
          </Block>
          <Block title="CS mô tả">
            {descriptions[0] ? (
              <Description item={descriptions[0]} />
            ) : ticket.isLoading && !ticket.value ? (
              <Skeleton w={220} h={14} rounded={6} />
            ) : (
              <Muted text="Không có nội dung mô tả" />
            )}
            {descriptions.length > 1 && (
              <LinkButton text="Xem các mô tả khác" hasChevron onPress={() => open('earlier')} />
            )}
          </Block>
          <ListReusltPatch_PXD {...shown('earlier')} listReult={descriptions} />
          {(canAdd || !record.results?.length) && (
            <Block>
              {!record.results?.length && <Muted text="Hiện chưa có kết quả xử lý." />}
              {canAdd && <LinkButton text="+ Thêm kết quả xử lý" onPress={() => open('entry')} />}
            </Block>
          )}
          {newestFirst(record.results).map(item => (
            <Item_result key={item.index_key} item={item} missing={missing} />
          ))}
        </>
      )}
    </DepartmentFrame>
  )
}
