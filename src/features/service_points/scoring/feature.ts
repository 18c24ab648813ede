import { feature } from '@/navigation/routes'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'

declare module '@/navigation/routes' {
  interface Routes {
    /** Scores a check-list. Without `data` it goes on with the draft that the device keeps. */
    DetailCheckPoint: {
      data?: Pick<CheckList, 'id'> & Partial<CheckList>
      /** `EStatusPoint` and `EStatusExpired`. */
      statusPoint?: number
      statusExpired?: number
      isCheckPoint?: boolean
      /** Changes an earlier scoring. */
      editTarget?: boolean
      continuePoint?: boolean
      isItem?: boolean
      /** The check-list's page opens once it is scored. */
      homePage?: boolean
      /** Once it is scored. */
      resetData?: (scored?: CheckList) => void
      deleteTemp?: () => void
    }
    /** One criterion after the other, to read or to score. */
    DetailTarget: {
      data: CheckListItem
      listData: CheckListItem[]
      isChecking?: boolean
      isPicture?: boolean
    }
  }
}

/** Scoring a check-list. */
export const scoring = feature({ routes: [], screens: () => import('./screens') })
