import { NavigationContext } from '@react-navigation/native'
import { type Ref, useContext, useEffect, useImperativeHandle, useRef } from 'react'
import { ActivityIndicator, BackHandler, Platform, StyleSheet, View } from 'react-native'
import WebView from 'react-native-webview'
import { openLink } from '@/core/device/links'
import { isStrangersPage } from '@/core/hosts'
import { Button } from '../buttons/Button'
import { useEndedPage } from '../html/useEndedPage'
import { StateView } from '../states/StateView'
import { colors } from '../tokens'

/** `back` does what the system's back button does: a header's back button may ask for it. */
export type WebFrameHandle = { back: () => void }

export type WebFrameProps = {
  ref?: Ref<WebFrameHandle>
  address: string
  /** What the page gets in a form: an address ends up in histories and logs. */
  fields?: Record<string, string>
  /** Go with the request for the first page alone. In a browser that page is still: frames send none. */
  headers?: Record<string, string>
  /** Hears the address of every page that opens in it. */
  onOpen?: (address: string) => void
  /** Hears the texts that the page sends to the application. */
  onMessage?: (text: string) => void
  /** Asked before the page leads on to another. Only phones ask: a browser doesn't tell. */
  mayOpen?: (address: string) => boolean
  /** With it the system's back button steps back within the page, and asks for this on the first one. */
  onBack?: () => void
  /** Nothing of the page outlives the screen. */
  isPrivate?: boolean
  /** A partner's site may lead on to others here, and film as ours may. */
  isPartners?: boolean
}

/** The phone's own view of a web page. Phone numbers and the like go to the system. */
export function WebFrame({
  ref,
  address,
  fields,
  headers,
  onOpen,
  onMessage,
  mayOpen,
  onBack,
  isPrivate,
  isPartners,
}: WebFrameProps) {
  const view = useRef<WebView<object>>(null)
  const { drawing, drawAnew, endings } = useEndedPage()
  const canGoBack = useRef(false)
  /** From then on Android shows a page of its own, with the whole address, until another one comes. */
  const hasFailed = useRef(false)
  const screen = useContext(NavigationContext)
  /**
   * Android lets a page film, listen and learn the place without a question as soon as the application may. So strangers'
   * pages do without, and one to which a page of ours leads opens in the browser, which asks.
   */
  const maySense = isPartners || !isStrangersPage(address)
  const isForBrowser = (url: string) => Platform.OS === 'android' && maySense && !isPartners && isStrangersPage(url)
  /** A page can lead on by script, so it starts no application but those that anybody may ask for. */
  const mayLoad = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) => {
    const isPage = /^(https?:|about:)/i.test(url)
    if (isTopFrame === false) return isPage || /^(data|blob):/i.test(url)
    if (mayOpen && !mayOpen(url)) return false
    if (isPage && !isForBrowser(url)) return true
    openLink(url)
    return false
  }
  const back = () => {
    if (canGoBack.current) view.current?.goBack()
    else onBack?.()
  }
  const retry = () => {
    // Android sends no form a second time.
    if (fields) return drawAnew()
    hasFailed.current = true
    view.current?.reload()
  }
  useImperativeHandle(ref, () => ({ back }), [onBack])
  useEffect(() => {
    if (!onBack) return
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      if (screen && !screen.isFocused()) return false
      back()
      return true
    })
    return () => listener.remove()
  }, [onBack])
  return (
    <WebView<object>
      key={drawing}
      ref={view}
      {...endings}
      source={{
        uri: address,
        headers,
        ...(fields && { method: 'POST', body: new URLSearchParams(fields).toString() }),
      }}
      incognito={isPrivate}
      cacheEnabled={!isPrivate}
      cacheMode={isPrivate ? 'LOAD_NO_CACHE' : undefined}
      setSupportMultipleWindows={false}
      allowsFullscreenVideo
      // The build makes it hold for the camera and the microphone too.
      geolocationEnabled={maySense}
      allowsInlineMediaPlayback
      automaticallyAdjustContentInsets={false}
      showsVerticalScrollIndicator={!isPrivate}
      showsHorizontalScrollIndicator={!isPrivate}
      onNavigationStateChange={page => {
        canGoBack.current = page.canGoBack
        onOpen?.(page.url)
      }}
      bounces={!isPrivate}
      onMessage={onMessage && (({ nativeEvent }) => onMessage(nativeEvent.data))}
      // Whatever is not listed here would be handed to the system unasked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={mayLoad}
      downloadingMessage="Đang tải file, vui lòng chờ"
      lackPermissionToDownloadMessage="Vui lòng cấp quyền truy cập để tải file."
      startInLoadingState
      // The page is there long before its last picture.
      renderLoading={() => (
        <ActivityIndicator
          color={colors.blue}
          accessibilityLabel="Đang tải"
          style={hasFailed.current ? styles.over : styles.waiting}
        />
      )}
      renderError={() => (
        <View style={styles.over}>
          <StateView title="Chưa mở được trang" failure={{ message: '' }} onRetry={retry}>
            {/* A page that fills the screen has its own way out, which hasn't come either. */}
            {onBack && <Button text="Quay lại" hierarchy="secondary-gray" onPress={onBack} />}
          </StateView>
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, backgroundColor: colors.background.primary },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
