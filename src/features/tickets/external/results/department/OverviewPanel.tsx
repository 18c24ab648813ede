import type { Load } from '@/core/load/useLoad'
import { LoadView } from '@/kit/states/LoadView'
import type { DepartmentHandling, ExternalTicket } from '@/services/tasks/external/records'
import { BlocksSheet, type Shown } from '../BlocksSheet'
import { DepartmentRows } from '../DepartmentRows'

type PanelProps = Shown & {
  title: string
  ticket: Load<ExternalTicket>
  current: DepartmentHandling
  reloadData_detail: (record: DepartmentHandling) => void
}

/** Over a department's page: all departments that handle the ticket, to go on to one of them. */
export const OverviewPanel = ({ ticket, current, reloadData_detail, ...sheet }: PanelProps) => (
  <BlocksSheet {...sheet}>
    <LoadView load={ticket}>
      {({ handleableDepartments }) => (
        <DepartmentRows records={handleableDepartments} current={current} reloadData_detail={reloadData_detail} />
      )}
    </LoadView>
  </BlocksSheet>
)
