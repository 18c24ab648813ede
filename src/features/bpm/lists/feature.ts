import { feature } from '@/navigation/routes'
import type { Range } from './period'

declare module '@/navigation/routes' {
  interface Routes {
    FormListScreen: { keyApp?: string; type?: string } | undefined
    SelectDateTimeScreen: { selected?: Partial<Range>; onPick?: (range: Range) => void } | undefined
  }
}

/** Lists of forms with their filter. */
export const formLists = feature({
  routes: ['FormListScreen', 'SelectDateTimeScreen'],
  screens: () => import('./screens'),
})
