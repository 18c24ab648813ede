import { useIsFocused } from '@react-navigation/native'
import { View, type ViewProps } from 'react-native'

/** The tabs lie one over another. Only the one in front can be reached by keyboard. */
export const TabFrame = (props: Pick<ViewProps, 'style' | 'children'>) => (
  <View role="main" {...{ inert: !useIsFocused() }} {...props} />
)
