import { feature } from '@/navigation/routes'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'

type CheckListParams = {
  data: Pick<CheckList, 'id'> & Partial<CheckList>
  /** `EStatusExpired` and `EStatusPoint`, as the list knew them. */
  statusExpired?: number
  statusPoint?: number
  /** The list thought that the user may score it. */
  isCheckPoint?: boolean
  isItem?: boolean
  /** It has just been scored. */
  isFinishCheck?: boolean
  resetData?: (scored?: CheckList) => void
  resetList?: (scored?: CheckList) => void
  deleteTemp?: () => void
}

declare module '@/navigation/routes' {
  interface Routes {
    DetailPoint: CheckListParams
    CheckListHistory: CheckListParams
  }
}

/** One check-list: what it says, its criteria, its issues and its history. */
export const checkListDetail = feature({
  routes: ['DetailPoint', 'CheckListHistory'],
  sheets: ['CheckListHistory'],
  screens: () => import('./screens'),
})
