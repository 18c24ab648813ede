/*
 * Shows the handler's list with the SCM manner, without params.
 */
import { HandlerList } from './HandlerList'
import { scmLists } from './manners'

export default function MaintenManagerSCM() {
  return <HandlerList manner={scmLists} />
}
