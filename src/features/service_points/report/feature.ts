import { feature } from '@/navigation/routes'
import type { StoreRank } from '@/services/tasks/servicePoints/report'

declare module '@/navigation/routes' {
  interface Routes {
    QualityReport: undefined
    ListRankReport: { listRank: StoreRank[]; departmentIds: string }
  }
}

/** How well a store does, and where it stands in the country. */
export const qualityReport = feature({
  routes: ['QualityReport', 'ListRankReport'],
  screens: () => import('./screens'),
})
