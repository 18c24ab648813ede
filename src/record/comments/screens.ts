import type { Screens } from '@/navigation/routes'

export const screens = {
  ReplyComment: () => import('./ReplyComment'),
  GalleryComments: () => import('./CommentsPage'),
} satisfies Screens
