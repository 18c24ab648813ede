import { feature } from '@/navigation/routes'

export const mailReading = feature({ routes: ['DetailMail'], screens: () => import('./screens') })
