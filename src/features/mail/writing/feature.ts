import { feature } from '@/navigation/routes'

export const mailWriting = feature({ routes: ['EditorMail', 'ReplyMail'], screens: () => import('./screens') })
