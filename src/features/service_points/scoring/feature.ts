import { feature } from '@/navigation/routes'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import type { ScoringSession } from './session'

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
      /** Scores them. `scoring` is what the page of the whole check-list shares with this one. */
      isChecking?: boolean
      isPicture?: boolean
      scoring?: ScoringSession
    }
  }
}

/** Scoring a check-list. */
export const scoring = feature({ routes: ['DetailCheckPoint', 'DetailTarget'], screens: () => import('./screens') })
