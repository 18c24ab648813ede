import { SerializeParam } from '@/core/text/query'
import { VelmoraTask } from '@/services/tasks'
import type { CheckListQuery } from '@/services/tasks/servicePoints/checkList'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { useAppState } from '@/store'
import { CheckLists } from '../shared/CheckLists'
import { type CheckListTab, tabQuery } from './tabQuery'

type CheckPointProps = {
  /** Without a tab it asks what it was given. */
  type?: CheckListTab
  /** What the whole list asks for. */
  paramState: CheckListQuery
  /** Of `loadGrading`. */
  seesAll?: boolean
  /** The limits leave this person no store at all. */
  hasNoStore?: boolean
  onCount?: (count: number | undefined) => void
}

const nothing = { data: { data: [], totalCount: 0 } }

/** One tab of the filtered list. */
export function CheckPoint({ type, paramState, seesAll, hasNoStore, onCount }: CheckPointProps) {
  const me = useAppState(({ app }) => app.colleague?.zeniId)
  const query = type ? tabQuery(type, paramState, me, seesAll) : paramState
  const isEmpty = hasNoStore && query.typeApplyTo === ETypeApplyTo.Department
  return (
    <CheckLists
      ask={async page => (isEmpty ? nothing : VelmoraTask.getListCheckPointByParam(SerializeParam({ ...query, page })))}
      deps={[JSON.stringify(query), isEmpty]}
      kind={!type || type === 'checkPoint' ? 'scored' : 'filtered'}
      onCount={onCount}
      emptyHint={isEmpty ? 'Bạn chưa thuộc cửa hàng nào.' : type ? undefined : 'Hãy thử bỏ bớt điều kiện lọc.'}
    />
  )
}
