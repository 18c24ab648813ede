import { feature } from '@/navigation/routes'
import type { FormControl } from '@/services/tavro/control'

declare module '@/navigation/routes' {
  interface Routes {
    TableDetailScreen: { data: FormControl }
    TableEditorScreen: { data: FormControl }
  }
}

/** A form's table on a page of its own. */
export const formTables = feature({ routes: [], screens: () => import('./screens') })
