import { type ComponentProps, useState } from 'react'
import { type ApiResult, dataOf } from '@/core/load/result'
import { type PagedRows, usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import { open } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import type { DeploymentProgram } from '@/services/tasks/deployments/records'
import { ProgrammeRow } from './ProgrammeRow'

type Ask = (page: number) => Promise<ApiResult<{ data: DeploymentProgram[] }>>

/** The service counts nothing: a page that isn't full is the last. */
export const useProgrammes = (ask: Ask, deps: unknown[]) =>
  usePagedList(async page => ({ data: { data: dataOf(await ask(page)) } }), deps)

type ProgrammeListProps = Pick<ComponentProps<typeof ProgrammeRow>, 'isToApprove'> & {
  list: PagedRows<DeploymentProgram>
  /** What its programmes are opened with. */
  params?: Pick<Routes['Detail_Deploy_New'], 'from_program_me' | 'getDataLists'>
  emptyText: string
  emptyHint: string
}

export function ProgrammeList({ list, params, emptyText, emptyHint, ...row }: ProgrammeListProps) {
  const [read, setRead] = useState<DeploymentProgram['id'][]>([])
  return (
    <PagedList
      isFlush
      list={list}
      firstCount={6}
      emptyIcon="rocket"
      {...{ emptyText, emptyHint }}
      renderItem={programme => (
        <ProgrammeRow
          {...row}
          programme={programme}
          isRead={read.includes(programme.id)}
          onPress={() =>
            open('Detail_Deploy_New', {
              dataId: programme.id,
              listed: programme.status,
              updateRead: () => setRead(old => (old.includes(programme.id) ? old : [...old, programme.id])),
              ...params,
            })
          }
        />
      )}
    />
  )
}
