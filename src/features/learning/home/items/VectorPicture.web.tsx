import { Picture } from '@/kit/media/Picture'
import type { VectorPictureProps } from './VectorPicture'

/** As a picture, the browser draws SVG without running anything in it. */
export const VectorPicture = ({ uri, height }: VectorPictureProps) => (
  <Picture from={[uri]} fit="contain" style={{ height, backgroundColor: 'transparent' }} />
)
