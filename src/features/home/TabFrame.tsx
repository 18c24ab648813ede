import { useIsFocused } from '@react-navigation/native'
import { StatusBar, View, type ViewProps } from 'react-native'

type TabFrameProps = Pick<ViewProps, 'style' | 'children'> & { barStyle: 'light-content' | 'dark-content' }

/** The tabs lie one over another. Only the one in front sets the status bar, and only it can be reached by keyboard. */
export function TabFrame({ barStyle, style, children }: TabFrameProps) {
  const isInFront = useIsFocused()
  return (
    <View role="main" {...{ inert: !isInFront }} style={style}>
      {isInFront && <StatusBar barStyle={barStyle} />}
      {children}
    </View>
  )
}
