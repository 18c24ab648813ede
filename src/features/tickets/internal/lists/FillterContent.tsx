/*
 * Opens the picker for one line of the filter, found in criteria by the code in params.type.
 */
import { FilterPicker } from '@/kit/lists/FilterPicker'
import { lineOfCode } from '@/kit/lists/filterLines'
import type { ScreenProps } from '@/navigation/routes'
import { criteria } from './criteria'

export default function FillterContent({ route: { params } }: ScreenProps<'FillterContent_Ticket'>) {
  return <FilterPicker {...params} line={lineOfCode(criteria, params.type)} />
}
