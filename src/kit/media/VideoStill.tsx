import { Image, Platform, StyleSheet } from 'react-native'

/** Where the phone has a still of its own. Any other video would be fetched whole, only to turn out to be no picture. */
const hasStill = Platform.OS === 'ios' ? /^ph:/ : /^(file|content):/

/** A picture out of a video of the phone's library. Others stay dark. */
export const VideoStill = ({ uri }: { uri: string }) =>
  hasStill.test(uri) && (
    <Image source={{ uri }} resizeMode="cover" resizeMethod="resize" style={StyleSheet.absoluteFill} />
  )
