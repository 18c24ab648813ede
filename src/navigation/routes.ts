import type { ComponentType } from 'react'
import type { MenuEntry, QuickCreate } from './menu'

/**
 * Every route of the application with its parameters. Each feature declares its own beside its screens:
 *
 *     declare module '@/navigation/routes' {
 *       interface Routes { FoundItem: { id: string } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Routes {}

export type RouteName = keyof Routes & string
export type ScreenProps<Name extends RouteName> = { route: { name: string; params: Routes[Name] } }

/**
 * A feature's `screens.ts`. `import()` keeps a screen out of the start until somebody opens it. The table itself loads
 * late too: in the web build each `import()` lists all the scripts it needs, which adds up to more than the navigator.
 */
export type Screens = { [Name in RouteName]?: () => Promise<{ default: ComponentType<ScreenProps<Name>> }> }

/** Somewhere to go: a screen, or whatever a web address of our services stands for. See `openPlace`. */
export type Place = {
  route?: RouteName
  params?: object
  link?: string
  /** The number of the notification's module: it decides only where the link doesn't. */
  module?: number
}

/** The address of an item, taken apart. */
export type ItemLink = {
  /** Without the host and the first slash: "maintenance/doing/detail/12". */
  path: string
  /** The parts of the path that are ids, from left to right. */
  ids: string[]
  query: URLSearchParams
}

export type Feature<Name extends RouteName = RouteName> = {
  /** What lies in its folders. */
  parts?: Feature[]
  routes?: Name[]
  screens?: () => Promise<{ screens: Screens }>
  /** Routes that come up over the page instead of covering it. */
  sheets?: RouteName[]
  /** Routes that a swipe doesn't leave. */
  noSwipeBack?: RouteName[]
  /** Pages that slide up from the bottom. */
  rising?: RouteName[]
  menu?: MenuEntry[]
  quickCreate?: QuickCreate[]
  /** By the number of the module: where a link leads. Without an answer its web page opens. */
  links?: Record<number, (link: ItemLink) => Place | undefined>
  /** Routes that work only in the employee's own company, and what people do there: "chấm công". */
  onlyInMainCompany?: { [Name in RouteName]?: string }
}

/** What a feature adds to the application: see `feature.ts` in any feature's folder. */
export const feature = <Name extends RouteName = never>(
  added: Feature<Name> & { screens?: () => Promise<{ screens: Record<NoInfer<Name>, unknown> }> },
): Feature => added

/** How the crawls, `npm run look` and the bench open a route. `as`: somebody who may see it, if An may not. */
export type Sample<Params = object | undefined> = { as?: string } & (undefined extends Params
  ? { params?: Params }
  : { params: Params })

/** A feature's `samples.ts`: `export const samples: Samples = { FoundItem: { as: 'Bình', params: { id: 'f1' } } }`. */
export type Samples = { [Name in RouteName]?: Sample<Routes[Name]> }
