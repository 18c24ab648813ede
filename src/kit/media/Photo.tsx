import { Image, type ImageResizeMode, StyleSheet } from 'react-native'

export type PhotoProps = { uri: string; resizeMode: ImageResizeMode; onLoad: () => void; onError?: () => void }

/** A picture that fills its box. */
export const Photo = ({ uri, ...rest }: PhotoProps) => (
  <Image {...rest} source={{ uri }} style={StyleSheet.absoluteFill} />
)
