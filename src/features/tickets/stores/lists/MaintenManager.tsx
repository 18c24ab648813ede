/*
 * Shows the handler's list with the maintenance manner, without params.
 */
import { HandlerList } from './HandlerList'
import { maintenanceLists } from './manners'

export default function MaintenManager() {
  return <HandlerList manner={maintenanceLists} />
}
