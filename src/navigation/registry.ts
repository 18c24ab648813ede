import type { Feature, RouteName } from './routes'

let features: readonly Feature[] = []

/** For what stands below `features.ts` and needs all of them: the menu, the quick actions, `openPlace`. */
export const registry = {
  register(all: readonly Feature[]) {
    features = all
  },
  /** Screens learn by which entry they were opened, unless it has parameters of its own. */
  menu: () =>
    features
      .flatMap(({ menu = [] }) => menu)
      .map(entry => ({ ...entry, params: entry.params ?? { type: entry.key, keyApp: entry.key } })),
  quickCreate: () => features.flatMap(({ quickCreate = [] }) => quickCreate),
  /** It comes up over the page instead of covering it. */
  isSheet: (route: string) => features.some(({ sheets }) => (sheets as string[] | undefined)?.includes(route)),
  links: () => features.flatMap(({ links }) => (links ? [links] : [])),
  /** What people do there, when the route works only in their own company. */
  onlyInMainCompany: (route: RouteName) =>
    features.map(({ onlyInMainCompany }) => onlyInMainCompany?.[route]).find(action => action),
}
