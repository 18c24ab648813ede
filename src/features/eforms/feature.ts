/*
 * Registers the request forms with the app: their routes, the screens behind them, two menu
 * entries and the way a link finds its form. The declaration below adds each route's parameters to
 * the shared Routes type, and from there the screens and open get their types.
 */
import { feature } from '@/navigation/routes'
import type { Eform, EformStage } from '@/services/eform/eform'
import type { DataTime, EformChoice, EformListFilter } from './lists/filter'

/** A row of a list; from a link, only its id. */
type Row = Pick<Eform, 'id'> & Partial<Pick<Eform, 'status'>>

declare module '@/navigation/routes' {
  interface Routes {
    EformOfMe: undefined
    EformWaitApprove: undefined
    FillterEform: {
      /**
       * Gets the chosen filter on apply and null on reset.
       */
      getDataSubmit?: (filter: EformListFilter | null) => void
      typeList?: 'ofMe'
      dataSubmid?: EformListFilter | null
    }
    ChildFillter: {
      type: number
      place: string
      listData?: EformChoice[]
      dataTime?: DataTime
      dataSubmit?: (result: { type: number; list: EformChoice[]; dataTime: DataTime }) => void
    }
    EformDetail: {
      row: Row
      listData?: Row[]
      /** What the form's web link has before "detail/". */
      linkApi?: string
    }
    Process_Eform_Detail: { listProcess: EformStage[]; data: Pick<Eform, 'code' | 'formName'> }
  }
}

/** The older request forms. */
export const eforms = feature({
  routes: ['EformOfMe', 'EformWaitApprove', 'FillterEform', 'ChildFillter', 'EformDetail', 'Process_Eform_Detail'],
  screens: () => import('./screens'),
  menu: [
    { group: 'eform', key: 'eformWait', title: 'Chờ duyệt', icon: 'Icons.file_check', route: 'EformWaitApprove' },
    { group: 'eform', key: 'eformMe', title: 'Phiếu phê duyệt của tôi', icon: 'Icons.file', route: 'EformOfMe' },
  ],
  links: {
    // "/forms/approval/detail/eform-7" gives the id "eform-7": the match ends at the next slash. A
    // path without "detail/" and an id leads to the user's own forms.
    4: ({ path }) => {
      const [, id] = /\bdetail\/([^/]+)/.exec(path) ?? []
      return id ? { route: 'EformDetail', params: { row: { id } } } : { route: 'EformOfMe' }
    },
  },
})
