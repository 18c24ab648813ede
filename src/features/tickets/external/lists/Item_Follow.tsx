import { memo, type ReactNode } from 'react'
import { openPlace } from '@/navigation/openPlace'
import { EMasterDataType, type ExternalTicket } from '@/services/tasks/external/records'
import { store } from '@/store'
import { check_status_PXD, check_status_WQT, check_view_status } from '../shared/codes'
import { type FirmProfile, firmOf } from '../shared/firms'
import { getExpectName, hasPassed } from '../shared/handling'
import { GetNameMasterDataType, mappingData, priorityLabel } from '../shared/masterData'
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

const priority = ({ item: { note }, firm, masterData }: Shown<ExternalTicket>, missing?: string) => (
  <Priority
    label={priorityLabel(firm, masterData)}
    text={note?.name || missing}
    color={check_status_WQT(note?.code).color}
  />
)

/** The line under a standard card's title. */
const rows: Record<FirmProfile['followRow'], (shown: Shown<ExternalTicket>) => ReactNode> = {
  rating: ({ item, firm }) => <Rating value={firm.hasStars ? item.reflectorParcel?.content?.star : item.note?.name} />,
  yellowRating: ({ item }) => <Rating value={item.reflectorParcel?.content?.star} isYellow />,
  priority: shown => priority(shown),
  priorityOrDash: shown => priority(shown, '-'),
}

const departmentsCell = ({ handleableDepartments }: ExternalTicket): Cell => ({
  label: 'Bộ phận xử lý',
  text: handleableDepartments?.flatMap(({ departmentName }) => departmentName || []).join(', ') || 'Chưa có',
})

/** What a firm's card shows after the request types and the deadline. */
const cells: Record<FirmProfile['card'], (shown: Shown<ExternalTicket>) => Cell[]> = {
  standard: ({ item, firm }) => [
    { label: firm.storeLabel, text: item.reflectorParcel?.store?.department_Name },
    departmentsCell(item),
  ],
  Korvo: ({ item, masterData }) => [
    ...[
      { type: SOURCE, fieldData: item.source },
      { type: NOTE, fieldData: item.note },
    ].flatMap(field => {
      const { visibility, title, value } = mappingData({ ...field, settingData: masterData })
      return visibility || !masterData?.length ? { label: title, text: value } : []
    }),
    { label: 'Mã hoá đơn', text: item.reflectorParcel?.bill?.code },
    departmentsCell(item),
  ],
  PXD: ({ item, firm }) => {
    const { title, color } = check_status_PXD(item.note?.code)
    return [
      { label: firm.noteLabel, text: title, color },
      { label: 'Mã đơn hàng', text: item.reflectorParcel?.bill?.code },
      { ...departmentsCell(item), isHalf: false },
    ]
  },
}

const codeOf = ({ code }: ExternalTicket) => code || '--'

/** A whole customer ticket. It is late once its deadline has passed, whatever its status. */
const Item_Follow = memo(({ actions, ...shown }: CardProps<ExternalTicket>) => {
  const { item, firm, masterData } = shown
  const expectName = getExpectName({ expects: item.expects, expectName: item.expect?.name })
  return (
    <PinnableCard
      item={item}
      actions={actions}
      code={codeOf(item)}
      title={item.title || expectName}
      cells={[
        { label: GetNameMasterDataType(masterData, EXPECT), text: expectName },
        deadlineCell(item.deadline, hasPassed(item.deadline)),
        ...cells[firm.card](shown),
      ]}
      people={item.packageReceiving?.info_user?.fullName}
      badge={check_view_status(item.status)}
    >
      {firm.card === 'standard' && rows[firm.followRow](shown)}
    </PinnableCard>
  )
})

export const followCards: Cards<ExternalTicket> = {
  Card: Item_Follow,
  codeOf,
  open: (item, { onChanged }) =>
    openPlace({
      route: firmOf(store.getState().app.colleague?.orgId).followedTicketRoute,
      params: { data_props: item, onChanged },
    }),
}
