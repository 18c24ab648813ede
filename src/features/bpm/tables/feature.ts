import { feature } from '@/navigation/routes'
import type { FormControl } from '@/services/tavro/control'
import type { FormSession } from '../engine/session'

/** The form that holds the table. A function, since parameters are compared as text and a form is long. */
type InForm = { getSession?: () => FormSession }

declare module '@/navigation/routes' {
  interface Routes {
    TableDetailScreen: InForm & { data: FormControl }
    TableEditorScreen: InForm & { data: FormControl; faultyColumnId?: string }
    FlowTableScreen: InForm & { control: FormControl; lineIndex?: number }
  }
}

/** A form's table on a page of its own: to read, to edit as a grid, to write line by line. See `openTable.ts`. */
export const formTables = feature({
  routes: ['TableDetailScreen', 'TableEditorScreen', 'FlowTableScreen'],
  screens: () => import('./screens'),
})
