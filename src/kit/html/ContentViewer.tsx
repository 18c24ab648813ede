import { useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Motion } from '../Motion'
import { BarButton, TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { colors, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { cleanHtml } from './cleanHtml'
import { openTextLink } from './openTextLink'
import { StillPage } from './StillPage'

const style = `
body { margin: 0; padding: 8px 16px 24px; font: 14px/1.5 Inter, system-ui, sans-serif; color: ${colors.labels.primary}; overflow-wrap: break-word; -webkit-text-size-adjust: 100% }
a[href] { color: ${colors.labels.accent} }
img, video { max-width: 100%; height: auto }
pre { white-space: pre-wrap }
figure { margin: 0 }
blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid ${colors.gray30} }
table { width: max-content; border-collapse: collapse; border-color: #e1e1e1; font-size: inherit }
td, th { max-width: 280px; padding: 8px; border: 1px solid #e1e1e1 }
th { background: #f3f3f3 }`

/** Films need scripts to play: a link to each remains. */
const withoutFrames = (clean: string) =>
  clean.replace(/<iframe(?: [\w-]+="[^"]*")*? src="([^"]*)"[^>]*><\/iframe>/g, '<p><a href="$1">$1</a></p>')

const pageOf = (html: string) => `<!doctype html><html lang="vi"><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src http: https: data:; media-src https:; style-src 'unsafe-inline'; form-action 'none'">
<meta name="referrer" content="no-referrer"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${label}</title><style>${style}</style></head><body>${withoutFrames(cleanHtml(html))}</body></html>`

const label = 'Nội dung đầy đủ'
const rising = {
  '0%': { transform: [{ translateY: dimensions.windowHeight }] },
  '100%': { transform: [{ translateY: 0 }] },
}

/** Text with tags from elsewhere as a whole page, where wide tables have all the room they need. */
export default function ContentViewer({ html, onClose }: { html: string; onClose: () => void }) {
  const { top, bottom } = useInsets()
  const page = useMemo(() => pageOf(html), [html])
  const [isDrawn, setIsDrawn] = useState(false)
  const follow = (address: string) => {
    onClose()
    openTextLink(address)
  }
  return (
    <Overlay label={label} onClose={onClose}>
      <Motion frames={rising} duration={250} style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
        <TopBar left={<BarButton icon="x_close" aria-label="Đóng" onPress={onClose} />} title={label} />
        <View style={styles.page}>
          <StillPage page={page} label={label} onLoad={() => setIsDrawn(true)} onPressLink={follow} />
          {!isDrawn && <ActivityIndicator color={colors.blue} aria-label="Đang tải" style={StyleSheet.absoluteFill} />}
        </View>
      </Motion>
    </Overlay>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.background.primary } })
