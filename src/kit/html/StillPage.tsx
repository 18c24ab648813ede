import { StyleSheet } from 'react-native'
import WebView from 'react-native-webview'
import { safeLink } from './addresses'
import { useEndedPage } from './useEndedPage'

export type StillPageProps = {
  page: string
  label: string
  onLoad: () => void
  /** A browser opens links in a new tab instead: a frame without scripts can't tell of them. */
  onPressLink: (address: string) => void
}

/** A page to look at: it runs no script and never becomes another page. */
export const StillPage = ({ page, label, onLoad, onPressLink }: StillPageProps) => {
  const { drawing, endings } = useEndedPage()
  return (
    <WebView<object>
      key={drawing}
      {...endings}
      source={{ html: page }}
      accessibilityLabel={label}
      javaScriptEnabled={false}
      // Whatever is not listed here would be handed to the system unasked.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        const link = isTopFrame !== false && safeLink(url)
        if (link) onPressLink(link)
        return url.startsWith('about:')
      }}
      setSupportMultipleWindows={false}
      allowFileAccess={false}
      allowsLinkPreview={false}
      domStorageEnabled={false}
      dataDetectorTypes={['none']}
      onLoadEnd={onLoad}
      style={styles.page}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
