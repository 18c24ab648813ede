import { onPersonChange } from '@/core/forget'
import { allOf } from '@/core/load/result'
import { type Load, useLoad } from '@/core/load/useLoad'
import { VelmoraHr } from '@/services/hr'
import { type AppState, boundActions, store, useAppState } from '@/store'

export type ApprovalData = Pick<AppState['approvedWork'], 'departments' | 'listIp' | 'shiftTypes'>

let known: ApprovalData | undefined
onPersonChange(() => {
  known = undefined
})

async function loadApprovalData() {
  const askedBy = store.getState().app.colleague?.id
  const answer = await allOf<ApprovalData>({
    departments: VelmoraHr.getApproveDepartments(),
    listIp: VelmoraHr.getIpDepartment(),
    shiftTypes: VelmoraHr.getShiftTypes(),
  })
  if (askedBy === store.getState().app.colleague?.id) {
    known = answer.data
    boundActions.approvedWork.getListDepartment(known.departments)
    boundActions.approvedWork.getListIp(known.listIp)
    boundActions.approvedWork.getShiftTypes(known.shiftTypes)
  }
  return answer
}

/**
 * The departments that the user approves, the allowed places and the shift types, for whichever approval screen opens
 * first. A later one starts with what is known, and neither waits for the fresh answer nor minds its failure.
 */
export function useApprovalData(): Load<ApprovalData> {
  const myId = useAppState(state => state.app.colleague?.id)
  const load = useLoad(loadApprovalData, [myId])
  return known ? { ...load, value: known, failure: undefined } : load
}
