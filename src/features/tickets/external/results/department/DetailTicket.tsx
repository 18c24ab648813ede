import { useState } from 'react'
import type { Load } from '@/core/load/useLoad'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import type { DepartmentHandling, ExternalTicket } from '@/services/tasks/external/records'
import { Block, FoldingBlock } from '../../../common/Block'
import { FollowerFaces } from '../../../common/FollowerFaces'
import { TicketHead } from '../../../common/TicketCard'
import { check_view_status } from '../../shared/codes'
import { useFirm } from '../../shared/firms'
import { Item_depart } from '../../shared/Item_depart'
import { AddFollower } from '../AddFollower'
import { BlocksSheet, type Shown } from '../BlocksSheet'
import { ContentReport, ContentReportKorvo } from '../report/ContentReport'
import { ContentReport_PXD } from '../report/ContentReport_PXD'

type PanelProps = Shown & { title: string; ticket: Load<ExternalTicket> }

const reports = { general: ContentReport, Korvo: ContentReportKorvo, PXD: ContentReport_PXD }

/** The ticket to which a department's record belongs: the customer's report, and who follows it. */
export function DetailTicket({ ticket, is_handle, ...sheet }: PanelProps & { is_handle: boolean }) {
  const Report = reports[useFirm().reportBlock]
  const [showsFollowers, setShowsFollowers] = useState(false)
  return (
    <BlocksSheet {...sheet}>
      <LoadView load={ticket}>
        {data => (
          <>
            <Block>
              <TicketHead
                code={`#${data.code}`}
                title={data.title}
                right={<StatusBadge {...check_view_status(data.status)} />}
              />
            </Block>
            <FoldingBlock title="Nội dung phản ánh">
              <Report data={data} />
            </FoldingBlock>
            <Block title="Người theo dõi">
              <FollowerFaces
                followers={data.followers ?? []}
                canAdd={is_handle}
                onPress={() => setShowsFollowers(true)}
              />
            </Block>
            <AddFollower
              visible={showsFollowers}
              close={() => setShowsFollowers(false)}
              data={data}
              actionsFollow={is_handle}
              onChanged={ticket.reload}
            />
          </>
        )}
      </LoadView>
    </BlocksSheet>
  )
}

/** All departments that handle the ticket. */
export const Departments = ({
  ticket,
  current,
  onChoose,
  ...sheet
}: PanelProps & { current: DepartmentHandling; onChoose: (record: DepartmentHandling) => void }) => (
  <BlocksSheet {...sheet}>
    <LoadView load={ticket}>
      {({ handleableDepartments: records }) =>
        records?.length ? (
          <Block title="Các bộ phận xử lý">
            {records.map(item => (
              <Item_depart key={item.id} item={item} isCurrent={item.id === current.id} reloadData_detail={onChoose} />
            ))}
          </Block>
        ) : (
          <StateView icon="users" title="Danh sách đang trống" />
        )
      }
    </LoadView>
  </BlocksSheet>
)
