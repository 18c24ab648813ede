import { type ComponentType, Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { Button } from '@/kit/buttons/Button'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { colors } from '@/kit/tokens'
import { DetailFrame } from '@/record/page/DetailFrame'
import { type DepartmentHandling, EHandlingStatus } from '@/services/tasks/external/records'
import type { EntryProps } from '../ModalUpdate'
import { loop_name_persons, titleOf } from '../rules'
import { OverviewPanel } from './OverviewPanel'
import type { Department } from './useDepartment'

const PersonsPicker = lazily(() => import('../persons/PersonsPicker'))

type DepartmentFrameProps = {
  page: 'department' | 'departmentPXD'
  department: Department
  Entry: ComponentType<EntryProps>
  /** The button for the first result. */
  take: { text: string; icon?: IconName }
  children: (record: DepartmentHandling) => ReactNode
}

/** What lies round a department's blocks: the options, the comments, the ways to a new result and to the persons. */
export function DepartmentFrame({ page, department, Entry, take, children }: DepartmentFrameProps) {
  const { load, ticket, thread, is_handle, hasOptions, open, shown, wasOpened } = department
  const steps: Record<number, typeof take | undefined> = {
    [EHandlingStatus.notHandled]: take,
    [EHandlingStatus.askedAgain]: { text: 'Cập nhật kết quả mới' },
  }
  const step = is_handle && load.value && steps[load.value.status]
  return (
    <DetailFrame
      title={titleOf(page, load.value?.ticketCode ?? ticket.value?.code)}
      load={load}
      thread={thread}
      isBusy={department.isBusy}
      options={[
        hasOptions && { title: 'Xem thông tin ticket', icon: 'ticket', onPress: department.openTicket },
        hasOptions && { title: 'Các bộ phận xử lý', icon: 'users', onPress: () => open('departments') },
      ]}
      actions={
        !!step && (
          <Button
            text={step.text}
            LeftAccessory={step.icon && (() => <Icon name={step.icon!} size={20} color={colors.baseWhite} />)}
            onPress={() => open('entry')}
          />
        )
      }
    >
      {record => (
        // What was typed or ticked for one department must not be sent for the next.
        <Fragment key={record.id}>
          {children(record)}
          {wasOpened('entry') && (
            <Entry {...shown('entry')} data={record} reLoad={department.reLoad} refresh={ticket.reload} />
          )}
          {wasOpened('persons') && (
            <PersonsPicker
              {...shown('persons')}
              data_props={record}
              data_detail={ticket.value}
              completed_list={department.updateList}
            />
          )}
          <OverviewPanel
            {...shown('departments')}
            title={titleOf('overview', record.ticketCode)}
            ticket={ticket}
            current={record}
            reloadData_detail={department.reloadData_detail}
          />
        </Fragment>
      )}
    </DetailFrame>
  )
}

/** A handler changes the persons by pressing their names. */
export function Responsible({ label, department }: { label: string; department: Department }) {
  const persons = department.load.value?.responsiblePersons ?? []
  const names = persons.length ? loop_name_persons(persons) || '--' : undefined
  return department.is_handle ? (
    <Fact label={label} text={names ?? '+ Thêm'} onPress={() => department.open('persons')} />
  ) : (
    <Fact label={label} text={names} color={colors.text.accent} missing="Chưa có" />
  )
}

/** `isLit`: the department has yet to take the ticket. */
export const WithIcon = ({ icon, isLit, children }: { icon: IconName; isLit?: boolean; children: ReactNode }) => (
  <View style={styles.withIcon}>
    <Icon name={icon} size={18} color={isLit ? colors.text.accent : colors.text.tertiary} />
    <View style={styles.beside}>{children}</View>
  </View>
)

const Chevron = () => <Icon name="chevron_right" size={14} color={colors.text.accent} />

/** `hasChevron`: it leads to more of the same. */
export const LinkButton = ({ hasChevron, ...link }: { text: string; hasChevron?: boolean; onPress: () => void }) => (
  <Button hierarchy="link-color" size="32" RightAccessory={hasChevron ? Chevron : undefined} {...link} />
)

const styles = StyleSheet.create({
  withIcon: { flexDirection: 'row', gap: 10 },
  beside: { flex: 1 },
})
