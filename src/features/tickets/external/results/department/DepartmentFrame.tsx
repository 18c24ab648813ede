import { type ComponentType, Fragment, type ReactNode } from 'react'
import { Button } from '@/kit/buttons/Button'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { type DepartmentHandling, EHandlingStatus } from '@/services/tasks/external/records'
import { DetailFrame } from '../../../common/DetailFrame'
import { InfoLine } from '../../../common/InfoLine'
import type { EntryProps } from '../ModalUpdate'
import { Departments, DetailTicket } from './DetailTicket'
import type { Department } from './useDepartment'

type DepartmentFrameProps = {
  department: Department
  Entry: ComponentType<EntryProps>
  /** On the button for the first result. */
  takeText: string
  children: (record: DepartmentHandling) => ReactNode
}

/** What lies round a department's blocks: the options with their sheets, the comments, the way to a new result. */
export function DepartmentFrame({ department, Entry, takeText, children }: DepartmentFrameProps) {
  const { load, ticket, thread, is_handle, hasOptions, open, shown } = department
  const steps: Record<number, string | undefined> = {
    [EHandlingStatus.notHandled]: takeText,
    [EHandlingStatus.askedAgain]: 'Cập nhật kết quả mới',
  }
  const step = is_handle && load.value && steps[load.value.status]
  const title = `Ticket #${load.value?.ticketCode ?? ''}`
  return (
    <DetailFrame
      title={title}
      load={load}
      thread={thread}
      isBusy={department.isReloading}
      options={[
        hasOptions && { title: 'Xem thông tin ticket', icon: 'ticket', onPress: () => open('ticket') },
        hasOptions && { title: 'Các bộ phận xử lý', icon: 'users', onPress: () => open('departments') },
      ]}
      actions={!!step && <Button text={step} onPress={() => open('entry')} />}
    >
      {record => (
        // What was typed for one department must not be sent for the next.
        <Fragment key={record.id}>
          {children(record)}
          <Entry {...shown('entry')} data={record} reLoad={department.reLoad} />
          <DetailTicket {...shown('ticket')} title={title} ticket={ticket} is_handle={is_handle} />
          <Departments
            {...shown('departments')}
            title={title}
            ticket={ticket}
            current={record}
            onChoose={department.reloadData_detail}
          />
        </Fragment>
      )}
    </DetailFrame>
  )
}

export const Responsible = ({ label, record }: { label: string; record: DepartmentHandling }) => (
  <InfoLine
    label={label}
    text={record.responsiblePersons?.map(({ user_Name }) => user_Name).join(', ')}
    missing="Chưa có"
  />
)

export const Muted = ({ text }: { text: string }) => <Text color={colors.text.tertiary} text={text} />

export const LinkButton = (link: { text: string; onPress: () => void }) => (
  <Button hierarchy="link-color" size="32" {...link} />
)
