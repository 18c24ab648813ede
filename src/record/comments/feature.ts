import { settings } from '@/core/settings'
import { feature } from '@/navigation/routes'
import type { Comment } from './core/authors'
import type { ThreadSetting } from './thread'

declare module '@/navigation/routes' {
  interface Routes {
    ReplyComment: Pick<ThreadSetting, 'noEditable' | 'fromNoti' | 'tavroLink' | 'filter' | 'update'> & {
      data: Comment & Pick<ThreadSetting, 'tokenID' | 'moduleName' | 'linkUrl'>
      /** Replaces the comment in the list beneath. */
      changeItem?: (comment: Comment) => void
      isFocus?: boolean
      /** "replies_chill": the user answers the reply that stood under the comment. */
      type?: string
    }
    GalleryComments: { token?: string; noEditable?: boolean; isFolded?: boolean } | undefined
  }
}

export const recordComments = feature({
  routes: ['ReplyComment', ...(settings.hasGallery ? (['GalleryComments'] as const) : [])],
  screens: () => import('./screens'),
  links: settings.hasGallery
    ? { 1: ({ path }) => (path === 'showcase/comments' ? { route: 'GalleryComments' } : undefined) }
    : undefined,
})
