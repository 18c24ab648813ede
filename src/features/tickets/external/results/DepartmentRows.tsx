/*
 * Lists the departments of a ticket in one block, and shows an empty state when the records are
 * null, undefined or an empty array. The press handlers go unchanged to every row.
 */
import type { ComponentProps } from 'react'
import { StateView } from '@/kit/states/StateView'
import { Block } from '@/record/page/Block'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import { Item_depart } from '../shared/Item_depart'

type RowsProps = Pick<ComponentProps<typeof Item_depart>, 'reloadData' | 'reloadData_detail'> & {
  records?: DepartmentHandling[] | null
  /**
   * Matched by id, so a freshly loaded copy still marks its row. Without it, no row is marked.
   */
  current?: DepartmentHandling
}

/** The departments that handle a ticket. */
export const DepartmentRows = ({ records, current, ...onPress }: RowsProps) =>
  records?.length ? (
    <Block title="Các bộ phận xử lý">
      {records.map(item => (
        <Item_depart key={item.id} item={item} isCurrent={item.id === current?.id} {...onPress} />
      ))}
    </Block>
  ) : (
    <StateView icon="users" title="Danh sách đang trống" />
  )
