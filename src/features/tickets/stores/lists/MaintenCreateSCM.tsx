/*
 * Shows the requester's list with the SCM manner, route params as props.
 */
import type { ScreenProps } from '@/navigation/routes'
import { scmLists } from './manners'
import { RequesterList } from './RequesterList'

export default function MaintenCreateSCM({ route }: ScreenProps<'MaintenCreateSCM'>) {
  return <RequesterList manner={scmLists} {...route.params} />
}
