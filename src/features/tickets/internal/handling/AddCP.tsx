import { useState } from 'react'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { VelmoraHr } from '@/services/hr'
import { ETopSearch } from '@/services/hr/employeeSearch'
import type { NamedDepartment } from './checkDepartMng'

async function mostSearched() {
  const data = dataOf(await VelmoraHr.getTopSearch(ETopSearch.departments)).flatMap(one => one.department ?? [])
  return { data: { data, totalCount: data.length } }
}

type AddCPProps = {
  isOpen: boolean
  title: string
  /** Marked at first, but no choice yet. */
  itemDefaul?: NamedDepartment | null
  moveDp: (department: NamedDepartment) => void
  close: () => void
}

/** The department that a request is transferred to: one of those that the user searches most, or any by its name. */
export function AddCP({ isOpen, title, itemDefaul, moveDp, close }: AddCPProps) {
  const [query, setQuery] = useState('')
  const list = usePagedList(page => (query ? VelmoraHr.searchDepartmentsTicket(page, query) : mostSearched()), [query])
  return (
    <ChoiceSheet
      isOpen={isOpen}
      onClose={close}
      title={title}
      items={list.rows}
      load={list}
      onSearch={setQuery}
      searchPlaceholder="Tìm bộ phận"
      emptyText={query ? 'Không tìm thấy bộ phận nào' : 'Nhập tên bộ phận để tìm'}
      chosen={itemDefaul}
      confirmText="Chuyển phiếu"
      onChoose={moveDp}
    />
  )
}
