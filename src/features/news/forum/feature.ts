import { feature } from '@/navigation/routes'

export type ForumTab = 'TopicTab' | 'GroupTab' | 'Rating'

declare module '@/navigation/routes' {
  interface Routes {
    /** `type`: the tab to begin with. */
    Discuss: { type: ForumTab }
  }
}

export const forum = feature({ routes: ['Discuss'], screens: () => import('./screens') })
