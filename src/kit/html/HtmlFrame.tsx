import { type Ref, useImperativeHandle, useMemo, useRef } from 'react'
import { Platform, type StyleProp, StyleSheet, TextInput, type TextInputInstance, type ViewStyle } from 'react-native'
import WebView from 'react-native-webview'
import { filmHost } from './addresses'
import { useEndedPage } from './useEndedPage'

export type HtmlFrameProps = {
  /** Makes a whole page of our own: at first, and again when the system has ended it. What changes later goes by `send`. */
  page: () => string
  /** What a screen reader calls it. */
  label: string
  /** Gets what the page hands to its function `tell`, which `messages` defines. */
  onMessage: (text: string) => void
  ref?: Ref<HtmlFrameHandle>
  style?: StyleProp<ViewStyle>
}
export type HtmlFrameHandle = { send: (message: object) => void; focus: () => void }

/** A page that we write ourselves, without a way to the application's data or to another page. */
export function HtmlFrame({ page, label, onMessage, ref, style }: HtmlFrameProps) {
  const view = useRef<WebView<object>>(null)
  const keyboardOpener = useRef<TextInputInstance>(null)
  const { drawing, endings } = useEndedPage()
  const html = useMemo(page, [drawing])
  useImperativeHandle(ref, () => ({
    focus() {
      keyboardOpener.current?.focus()
      view.current?.requestFocus()
    },
    send: message =>
      view.current?.injectJavaScript(`postMessage(${JSON.stringify(JSON.stringify(message))}, '*'); true`),
  }))
  return (
    <>
      {/* Android opens no keyboard for a page that nobody has touched, but leaves one open that a field has brought. */}
      {Platform.OS === 'android' && <TextInput ref={keyboardOpener} aria-hidden style={styles.keyboardOpener} />}
      <WebView<object>
        key={drawing}
        ref={view}
        {...endings}
        source={{ html, baseUrl: filmHost }}
        accessibilityLabel={label}
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
        // Links in it are text to be edited: without this they would leave the page. An iPhone asks for the page itself too.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url, isTopFrame }) =>
          url.startsWith('about:') || url === filmHost || isTopFrame === false
        }
        setSupportMultipleWindows={false}
        allowFileAccess={false}
        domStorageEnabled={false}
        scrollEnabled={false}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        bounces={false}
        dataDetectorTypes={['none']}
        hideKeyboardAccessoryView
        keyboardDisplayRequiresUserAction={false}
        style={style}
      />
    </>
  )
}

const styles = StyleSheet.create({ keyboardOpener: { position: 'absolute', width: 1, height: 1, opacity: 0 } })
