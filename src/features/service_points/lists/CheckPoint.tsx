import { SerializeParam } from '@/core/text/query'
import { VelmoraTask } from '@/services/tasks'
import type { CheckListQuery } from '@/services/tasks/servicePoints/checkList'
import { ETabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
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
  /** Asks for others' check-lists, while the limits leave this person no store. */
  hasNoStore?: boolean
  onCount?: (count: number | undefined) => void
}

const hints: Record<CheckListTab, string> = {
  nonCheck: 'Phiếu đang chờ chấm sẽ hiện ở đây.',
  checkPoint: 'Phiếu vừa chấm xong sẽ hiện ở đây.',
  finishCheck: 'Phiếu đã qua thời gian chấm sẽ hiện ở đây.',
  [ETabTypeEmployee.ICheckPoint]: 'Phiếu bạn chấm cho nhân viên trong một tháng qua sẽ hiện ở đây.',
  [ETabTypeEmployee.CheckPointForMe]: 'Phiếu chấm điểm của bạn trong một tháng qua sẽ hiện ở đây.',
  all: 'Phiếu chấm nhân viên trong một tháng qua sẽ hiện ở đây.',
}

/** One tab of the filtered list. */
export function CheckPoint({ type, paramState, seesAll, hasNoStore, onCount }: CheckPointProps) {
  const me = useAppState(({ app }) => app.colleague?.zeniId)
  const query = type ? tabQuery(type, paramState, me, seesAll) : paramState
  return (
    <CheckLists
      ask={page => VelmoraTask.getListCheckPointByParam(SerializeParam({ ...query, page }))}
      deps={[JSON.stringify(query)]}
      kind={!type || type === 'checkPoint' ? 'scored' : 'filtered'}
      onCount={onCount}
      saysTotal={!type}
      hasNoStore={hasNoStore && query.typeApplyTo === ETypeApplyTo.Department}
      emptyHint={query.query ? 'Hãy thử từ khoá khác.' : type ? hints[type] : 'Hãy thử bỏ bớt điều kiện lọc.'}
    />
  )
}
