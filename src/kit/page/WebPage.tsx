import { useEffect } from 'react'
import { View } from 'react-native'
import { keepOpen } from '@/core/device/screen/pageClosing'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { StateView } from '../states/StateView'
import { useInsets } from '../useInsets'
import { useOwnSwipe } from './useOwnSwipe'
import { WebFrame, type WebFrameProps } from './WebFrame'

/**
 * A web page within the application, down to the phone's own bar: `<WebPage address={link} />`. Links from elsewhere may
 * name a script or a file of the phone, so only http and https open.
 */
export function WebPage(props: WebFrameProps) {
  const { bottom } = useInsets()
  const { keyboardShown } = useKeyboard()
  useOwnSwipe()
  // Nobody knows what was typed into it.
  useEffect(keepOpen, [])
  if (!/^https?:\/\//i.test(props.address)) {
    return <StateView title="Không mở được trang này" text="Đường dẫn không đúng." icon="link_broken_01" />
  }
  return (
    <View style={{ flex: 1, marginBottom: keyboardShown ? 0 : bottom }}>
      <WebFrame {...props} />
    </View>
  )
}
