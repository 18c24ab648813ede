import { memo, type ReactNode } from 'react'
import { type DepartmentHandling, EMasterDataType } from '@/services/tasks/external/records'
import { loop_name_persons } from '../results/rules'
import { check_depart_status, check_status_PXD, check_status_WQT } from '../shared/codes'
import type { FirmProfile } from '../shared/firms'
import { check_miss_deadline, getExpectName, openHandling } from '../shared/handling'
import { checkVisible, GetNameMasterDataType, mappingData, priorityLabel } from '../shared/masterData'
import {
  type CardProps,
  type Cards,
  type Cell,
  deadlineCell,
  PinnableCard,
  Priority,
  Rating,
  type Shown,
} from './PinnableCard'

const { NOTE, EXPECT, SOURCE } = EMasterDataType

/** The line under a standard card's title. */
const rows: Record<FirmProfile['cardRow'], (shown: Shown<DepartmentHandling>) => ReactNode> = {
  rating: ({ item }) => <Rating value={item.star} />,
  yellowRating: ({ item }) => <Rating value={item.star} isYellow />,
  priority: ({ item: { priority }, firm, masterData }) => {
    const { title, color } = check_status_WQT(priority?.code)
    const name = checkVisible(masterData, NOTE) ? priority?.name : title
    return <Priority label={priorityLabel(firm, masterData)} text={name || '-'} color={color} />
  },
}

/** What a firm's card shows after the request types and the deadline. */
const cells: Record<FirmProfile['card'], (shown: Shown<DepartmentHandling>) => Cell[]> = {
  standard: ({ item, firm }) => [
    firm.cardRow === 'priority'
      ? { label: firm.storeLabel, text: item.storeName }
      : { label: 'Mã bill', text: item.billCode },
    { label: 'Bộ phận xử lý', text: item.departmentName },
  ],
  Korvo: ({ item, masterData }) => {
    const source = mappingData({ type: SOURCE, settingData: masterData, fieldData: item.source })
    return [
      { label: source.title, text: source.value },
      { label: 'Mã hoá đơn', text: item.billCode },
      { label: GetNameMasterDataType(masterData, NOTE), text: item.priority?.name },
      { label: 'Bộ phận xử lý', text: item.departmentName },
    ]
  },
  PXD: ({ item, firm }) => {
    const { title, color } = check_status_PXD(item.priority?.code)
    return [
      { label: firm.noteLabel, text: title, color },
      { label: 'Mã đơn hàng', text: item.billCode },
    ]
  },
}

const codeOf = ({ ticketCode }: DepartmentHandling) => ticketCode || '--'

/** One department's part in a customer ticket. */
const HandlingCard = memo(({ actions, ...shown }: CardProps<DepartmentHandling>) => {
  const { item, firm, masterData } = shown
  return (
    <PinnableCard
      item={item}
      actions={actions}
      code={codeOf(item)}
      title={item.operator_String || getExpectName(item)}
      cells={[
        { label: GetNameMasterDataType(masterData, EXPECT), text: getExpectName(item) },
        deadlineCell(item.deadline, check_miss_deadline(item)),
        ...cells[firm.card](shown),
      ]}
      people={loop_name_persons(item.responsiblePersons ?? [])}
      badge={check_depart_status(item.status)}
    >
      {firm.card === 'standard' && rows[firm.cardRow](shown)}
    </PinnableCard>
  )
})

export const handlingCards: Cards<DepartmentHandling> = {
  Card: HandlingCard,
  codeOf,
  open: (item, list) =>
    openHandling({
      data_props: item,
      is_type_item: 'is_assign',
      reloadData_params(record) {
        list.replace(record)
        // It may belong to somebody else's list by now.
        list.onChanged()
      },
      reset_list(record) {
        // The detail may have gone on to another department of the ticket.
        if (record.id === item.id && record.status === item.status) list.replace(record)
        else list.drop(record)
        list.onChanged()
      },
    }),
}
