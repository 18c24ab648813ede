/*
 * Shows the shared pick list as a screen, fed by the route's params.
 */
import type { ScreenProps } from '@/navigation/routes'
import { FilterPickList } from '../shared/FilterPickList'

export default function ModalScreenRequest({ route }: ScreenProps<'ModalScreenRequest'>) {
  return <FilterPickList {...route.params} />
}
