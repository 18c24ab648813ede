import { settings } from '@/core/settings'
import { feature } from '@/navigation/routes'
import type { Comment } from '@/record/comments/core/authors'
import type { ThreadHost } from './thread'

declare module '@/navigation/routes' {
  interface Routes {
    CommentModal:
      | (ThreadHost & {
          /** The thread's token. */
          idComment?: string
          /** False hides the input. */
          isComment?: boolean
          headerTitle?: string
        })
      | undefined
    ReplyCommentV3: Pick<ThreadHost, 'noEditable' | 'fromNoti' | 'filter'> & {
      data: Comment & { tokenID: string; moduleName: string; linkUrl: string; module?: number }
      isEditAll?: boolean
      /** With "goReplyPageFocus" the user begins by answering `itemReplyFocus`. */
      type?: 'goReplyPage' | 'goReplyPageFocus'
      itemReplyFocus?: Comment
      onReloadCountComment?: () => void
      /** Changes the comments of the thread beneath, as they are by then. */
      onReloadList?: (change: (comments: Comment[]) => Comment[]) => void
      onDeleted?: (commentId: string, countDeleted: number) => void
    }
    GalleryThread: undefined
  }
}

export const comments = feature({
  routes: ['CommentModal', 'ReplyCommentV3', ...(settings.hasGallery ? (['GalleryThread'] as const) : [])],
  screens: () => import('./screens'),
  links: settings.hasGallery
    ? { 1: ({ path }) => (path === 'showcase/thread' ? { route: 'GalleryThread' } : undefined) }
    : undefined,
})
