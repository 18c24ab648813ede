import { useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Motion } from '../Motion'
import { BarButton, TopBar } from '../page/TopBar'
import { Overlay } from '../sheets/Overlay'
import { colors, dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { htmlPage } from './htmlPage'
import { openTextLink } from './openTextLink'
import { StillPage } from './StillPage'

const label = 'Nội dung đầy đủ'
const rising = {
  '0%': { transform: [{ translateY: dimensions.windowHeight }] },
  '100%': { transform: [{ translateY: 0 }] },
}

/** Text with tags from elsewhere as a whole page, where wide tables have all the room they need. */
export default function ContentViewer({ html, onClose }: { html: string; onClose: () => void }) {
  const { top, bottom } = useInsets()
  const page = useMemo(() => htmlPage(html, label), [html])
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
          {!isDrawn && <ActivityIndicator color={colors.blue} aria-label="Đang tải" style={styles.waiting} />}
        </View>
      </Motion>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.primary },
  /** The text can be read and pressed before its last picture has come. */
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
