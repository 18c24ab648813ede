/*
 * Registers the `FaceIdInfo` route, which takes no parameters, with screens imported on demand.
 */
import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    FaceIdInfo: undefined
  }
}

export const face = feature({ routes: ['FaceIdInfo'], screens: () => import('./screens') })
