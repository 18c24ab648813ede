/*
 * Shows the requester's list with the maintenance manner; the route's params become props.
 */
import type { ScreenProps } from '@/navigation/routes'
import { maintenanceLists } from './manners'
import { RequesterList } from './RequesterList'

export default function MaintenCreate({ route }: ScreenProps<'MaintenCreate'>) {
  return <RequesterList manner={maintenanceLists} {...route.params} />
}
