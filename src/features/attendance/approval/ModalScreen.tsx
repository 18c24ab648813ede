import type { ScreenProps } from '@/navigation/routes'
import { FilterPickList } from '../shared/FilterPickList'

export default function ModalScreen({ route }: ScreenProps<'ModalScreenApproved'>) {
  return <FilterPickList {...route.params} />
}
