import { getIcon } from '@/services/ic/documentKinds'
import { Svg_v2 } from './Svg_v2'

/** The picture of a folder, a link or a file. Attachments from elsewhere have only their name, as `ext`. */
export function DocumentIcon(item: Parameters<typeof getIcon>[0]) {
  const Picture = Svg_v2[getIcon(item)]
  return <Picture />
}
