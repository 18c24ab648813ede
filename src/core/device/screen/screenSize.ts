import { Dimensions, Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'

// Read once, when the application starts: turning the phone changes nothing here.
const metrics = initialWindowMetrics ?? { frame: Dimensions.get('window'), insets: { top: 0, bottom: 0 } }

const screen = Dimensions.get('screen')

export const isTablet = screen.width > 500 && screen.height > 500
/** All screens are designed for phones: a tablet shows them in a column as wide as a large one. */
const columnWidth = isTablet ? 430 : undefined

export const width = columnWidth ?? screen.width
export const { height } = screen
export const windowWidth = columnWidth ?? metrics.frame.width
export const windowHeight = metrics.frame.height
export const statusBarHeight = metrics.insets.top
/** Android's own bar at the bottom, under which the window reaches. */
export const navigationHeight = Platform.OS === 'android' ? metrics.insets.bottom : 0
