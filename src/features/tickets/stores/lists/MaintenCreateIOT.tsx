/*
 * Shows the requester's list with the IOT manner, route params as props.
 */
import type { ScreenProps } from '@/navigation/routes'
import { iotLists } from './manners'
import { RequesterList } from './RequesterList'

export default function MaintenCreateIOT({ route }: ScreenProps<'MaintenCreateIOT'>) {
  return <RequesterList manner={iotLists} {...route.params} />
}
