import { feature } from '@/navigation/routes'
import type { BpmFlow } from '@/services/tavro/flow'

declare module '@/navigation/routes' {
  interface Routes {
    FlowListScreen: undefined
    FlowSearchingScreen: undefined
    SearchScreen: undefined
    FlowListByConditionScreen: { flowGroupId?: string; departmentId?: number; count?: number; title: string }
    FlowDetailScreen: { flow: Pick<BpmFlow, 'id' | 'title'> }
    FlowProcessDetailScreen: { flow: Pick<BpmFlow, 'title' | 'process' | 'costControl'> }
    FlowGuideScreen: { guideLine?: string }
  }
}

/** Finding a workflow to start, and reading its stages. */
export const flows = feature({
  routes: [
    'FlowListScreen',
    'FlowSearchingScreen',
    'SearchScreen',
    'FlowListByConditionScreen',
    'FlowDetailScreen',
    'FlowProcessDetailScreen',
    'FlowGuideScreen',
  ],
  screens: () => import('./screens'),
})
