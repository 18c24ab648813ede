/*
 * Lists departments as sections and keeps the id of the open one. From that id it finds the
 * department, whose comment thread is then used both by the page body and by the sections. Opening
 * another section therefore also switches the thread.
 */
import { type ReactNode, useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { StateView } from '@/kit/states/StateView'
import { moveAlong } from '@/record/page/Block'
import type { Id } from '@/services/hr/employee'
import type { RMHandleableDepartment } from '@/services/tasks/risk/records'
import { showEnd, TabBody } from '../shared/TabBody'
import type { RiskTabProps } from '../shared/tab'
import { useRiskThread } from '../shared/useRiskThread'
import { DepartmentSection } from './DepartmentSection'

type DepartmentSectionsProps = Pick<RiskTabProps, 'data' | 'isInFront' | 'onRefresh'> & {
  departments: RMHandleableDepartment[]
  isOwn: boolean
  /** The one that is open at first. */
  first: Id | undefined
  emptyText: string
  footer?: ReactNode
}

/** Departments of a ticket, one of them open at a time. */
export function DepartmentSections({ departments, isOwn, first, emptyText, footer, ...tab }: DepartmentSectionsProps) {
  const { data: ticket, isInFront, onRefresh } = tab
  // The first id counts only on mount; a later change of the prop doesn't move the open section.
  const [openId, setOpenId] = useState(first)
  // Looked up on each render, so refreshed data is used at once. If the department is gone, this
  // is null and no section is open.
  const department = departments.find(({ departmentId }) => isSameId(departmentId, openId)) ?? null
  const end = useRef<ViewInstance>(null)
  const thread = useRiskThread({
    ticket,
    department,
    isInFront,
    // Reads thread when called, not when created. The hook must not call it before returning, as
    // thread has no value until then.
    showNew: () => showEnd(thread.scrollRef.current, end.current),
  })
  return (
    <TabBody isInFront={isInFront} onRefresh={onRefresh} thread={thread} footer={footer} isEmpty={!departments.length}>
      {departments.map(one => (
        <DepartmentSection
          key={one.id}
          ticket={ticket}
          department={one}
          isOwn={isOwn}
          isOpen={one === department}
          onToggle={() => {
            moveAlong(300)
            // Pressing the open section clears the id, which closes it without opening another.
            setOpenId(one === department ? undefined : one.departmentId)
          }}
          thread={thread}
          end={end}
        />
      ))}
      {!departments.length && <StateView icon="users" title={emptyText} />}
    </TabBody>
  )
}
