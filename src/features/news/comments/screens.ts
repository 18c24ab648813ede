/*
 * Maps each route to an import that runs when its function is called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  CommentModal: () => import('./CommentModal'),
  ReplyCommentV3: () => import('./ReplyComment'),
  GalleryThread: () => import('./GalleryThread'),
} satisfies Screens
