import { feature } from '@/navigation/routes'
import type { FormFilter } from '@/services/tavro/constants'

type Range = Partial<Pick<FormFilter, 'createdAtFrom' | 'createdAtTo'>>

declare module '@/navigation/routes' {
  interface Routes {
    FormListScreen: { keyApp?: string; type?: string } | undefined
    SelectDateTimeScreen: { selected?: Range; onPick?: (range: Range) => void } | undefined
  }
}

/** Lists of forms with their filter. */
export const formLists = feature({ routes: [], screens: () => import('./screens') })
