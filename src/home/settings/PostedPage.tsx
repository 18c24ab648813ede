/*
 * Opens an address in a web view with a POST request whose body carries the fields. Loading and
 * failure are drawn over the page, and the retry button reloads the same view through its ref.
 */
import { useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import WebView from 'react-native-webview'
import { StateView } from '../../kit/StateView'
import { colors } from '../../kit/tokens'

export type PostedPageProps = { address: string; fields: Record<string, string> }

/** A web page that gets what it needs in a form. */
export function PostedPage({ address, fields }: PostedPageProps) {
  // The error view is drawn by the web view itself, so it needs this ref to reach reload.
  const view = useRef<WebView<object>>(null)
  return (
    <WebView<object>
      ref={view}
      source={{ uri: address, method: 'POST', body: new URLSearchParams(fields).toString() }}
      incognito
      startInLoadingState
      renderLoading={() => <ActivityIndicator color={colors.blue} accessibilityLabel="Đang tải" style={styles.over} />}
      renderError={() => (
        <View style={styles.over}>
          <StateView title="Chưa mở được trang" failure={{ message: '' }} onRetry={() => view.current?.reload()} />
        </View>
      )}
    />
  )
}

/**
 * The opaque background hides the unfinished or failed page beneath.
 */
const styles = StyleSheet.create({ over: { ...StyleSheet.absoluteFill, backgroundColor: colors.background.primary } })
