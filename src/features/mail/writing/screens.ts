import type { Screens } from '@/navigation/routes'

export const screens = {
  EditorMail: () => import('./EditorMail'),
  ReplyMail: () => import('./ReplyMail'),
} satisfies Screens
