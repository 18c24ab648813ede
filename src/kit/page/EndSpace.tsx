import { View } from 'react-native'
import { useInsets } from '../useInsets'

/**
 * The end of what scrolls by itself down to the lower edge of a page: its last line would stay under the phone's own bar.
 * A `Screen` that `scrolls`, and a `PagedList`, have one.
 */
export const EndSpace = () => <View style={{ height: useInsets().bottom }} />
