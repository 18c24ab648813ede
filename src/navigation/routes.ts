import type { ComponentType } from 'react'

/**
 * Every route of the application with its parameters. Each feature declares its own beside its screens:
 *
 *     declare module '../navigation/routes' {
 *       interface Routes { FoundItem: { id: string } }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the features fill it
export interface Routes {}

export type RouteName = keyof Routes & string
export type ScreenProps<Name extends RouteName> = { route: { name: string; params: Routes[Name] } }

type Screens = { [Name in RouteName]?: () => Promise<{ default: ComponentType<ScreenProps<Name>> }> }

export type Feature = {
  /** `import()` keeps a screen out of the start until somebody opens it. */
  routes: Screens
}

/** What a feature adds to the application: see `feature.ts` in any feature's folder. */
export const feature = (added: Feature) => added

/** One set of parameters for each route, for the tests that open every screen and for `npm run look`. */
export type Samples<Names extends RouteName> = { [Name in Names]: Routes[Name] }
