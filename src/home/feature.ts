/*
 * Registers the TabStack route, which takes no parameters; its screen is imported on demand.
 */
import { feature } from '../navigation/routes'

declare module '../navigation/routes' {
  interface Routes {
    TabStack: undefined
  }
}

export const home = feature({ routes: { TabStack: () => import('./HomeTabStack') } })
