/*
 * Hands the parameters of its route, unchanged, to the shared pick list as props.
 */
import { FilterPickList } from '@/features/attendance/shared/FilterPickList'
import type { ScreenProps } from '@/navigation/routes'

export default function ModalScreenRequest({ route }: ScreenProps<'ModalScreenRequest'>) {
  return <FilterPickList {...route.params} />
}
