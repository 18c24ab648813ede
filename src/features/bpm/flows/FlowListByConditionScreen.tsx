/*
 * Lists the flows that match the group or unit given by the route, and loads them again when
 * either id changes. The same FlowList serves both cases; only the hint for an empty result
 * differs.
 */
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'
import { FlowList, loadFlows } from './FlowList'

/** The flows of one group, or of one unit in charge. */
export default function FlowListByConditionScreen({ route }: ScreenProps<'FlowListByConditionScreen'>) {
  const { flowGroupId, departmentId, title, count = -1 } = route.params
  const flows = useLoad(() => loadFlows({ flowGroupId, departmentId }), [flowGroupId, departmentId])
  // A count of 7 from the route gives "(7)" until the loaded length replaces it; -1 and 0 show no
  // number.
  const known = flows.value?.length ?? count
  return (
    <Screen title={`${title || 'Quy trình'}${known > 0 ? ` (${known})` : ''}`}>
      <FlowList
        list={flows}
        emptyText="Không tìm thấy quy trình"
        emptyHint={`${flowGroupId ? 'Nhóm' : 'Đơn vị'} này chưa có quy trình nào mà bạn được tạo phiếu.`}
      />
    </Screen>
  )
}
