import { View } from 'react-native'
import { SvgUri } from 'react-native-svg'
import { Picture } from '@/kit/media/Picture'

export type VectorPictureProps = { uri: string; height: number }

/** The pictures of a phone can't read SVG. One that doesn't come leaves the usual sign. */
export const VectorPicture = ({ uri, height }: VectorPictureProps) => (
  <View aria-hidden style={{ height }}>
    <SvgUri
      uri={uri}
      width="100%"
      height={height}
      onError={ignore}
      fallback={<Picture from={[]} style={{ height }} />}
    />
  </View>
)

const ignore = () => {}
