import { Screen } from '@/kit/page/Screen'
import { VelmoraTask } from '@/services/tasks'
import { EAssignerType, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import { ownDepartments } from '@/services/tasks/servicePoints/storeScope'
import { useAppState } from '@/store'
import { ApplyToSwitch, useApplyTo } from '../shared/ApplyToSwitch'
import { CheckLists } from '../shared/CheckLists'
import { ItemLoads } from '../shared/ItemLoad'

/** What the user's own stores grade themselves. */
export default function ListPointDepart() {
  const me = useAppState(({ app }) => app.colleague)
  const [applyTo, setApplyTo] = useApplyTo()
  const own = ownDepartments(me)
  const query = [
    `departmentIds=${own}`,
    `AssignerType=${EAssignerType.ServicePointStore}`,
    `typeApplyTo=${applyTo}`,
    `personIds=${applyTo === ETypeApplyTo.Employee ? me?.zeniId : ''}`,
  ].join('&')
  return (
    <Screen title="Cửa hàng tự đánh giá" tools={<ApplyToSwitch value={applyTo} onChange={setApplyTo} />}>
      {me && applyTo ? (
        <CheckLists
          ask={page => VelmoraTask.getListCheckPoint(page, query)}
          deps={[query]}
          kind="selfAssessment"
          hasNoStore={!own.length}
          emptyText="Không có dữ liệu thỏa mãn điều kiện tìm kiếm"
          emptyHint="Phiếu mà cửa hàng của bạn tự chấm sẽ hiện ở đây."
        />
      ) : (
        <ItemLoads />
      )}
    </Screen>
  )
}
