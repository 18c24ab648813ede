/*
 * Hands the guideline HTML from the route to the guideline page, or undefined without params.
 */
import type { ScreenProps } from '@/navigation/routes'
import { GuidelinePage } from '../detail/GuidelinePage'

export default function FlowGuideScreen({ route }: ScreenProps<'FlowGuideScreen'>) {
  return <GuidelinePage html={route.params?.guideLine} />
}
