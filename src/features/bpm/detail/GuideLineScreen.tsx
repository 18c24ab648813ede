import type { ScreenProps } from '@/navigation/routes'
import { GuidelinePage } from './GuidelinePage'

export default function GuideLineScreen({ route }: ScreenProps<'GuideLineScreen'>) {
  return <GuidelinePage html={route.params?.guideLine} />
}
