/*
 * Shows the handler's list with the IOT manner, without params.
 */
import { HandlerList } from './HandlerList'
import { iotLists } from './manners'

export default function MaintenManagerIOT() {
  return <HandlerList manner={iotLists} />
}
