import { Dimensions, Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

// Read once, when the application starts: turning the phone changes nothing here.
const metrics = initialWindowMetrics ?? { frame: Dimensions.get('window'), insets: { top: 0, bottom: 0 } }

export const { width, height } = Dimensions.get('screen')
export const { width: windowWidth, height: windowHeight } = metrics.frame
export const statusBarHeight = metrics.insets.top
/** Android's own bar at the bottom, under which the window reaches. */
export const navigationHeight = Platform.OS === 'android' ? metrics.insets.bottom : 0
export const isTablet = width > 500 && height > 500
