import { Image, StyleSheet } from 'react-native'

/** A picture out of a video. The phone's library has one of its own videos; others stay dark. */
export const VideoStill = ({ uri }: { uri: string }) => (
  <Image source={{ uri }} resizeMode="cover" resizeMethod="resize" style={StyleSheet.absoluteFill} />
)
