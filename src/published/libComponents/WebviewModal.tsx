import { useMemo, useState } from 'react'
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { htmlPage } from '@/kit/html/htmlPage'
import { openTextLink } from '@/kit/html/openTextLink'
import { StillPage } from '@/kit/html/StillPage'
import { BarButton, TopBar } from '@/kit/page/TopBar'
import { WebPage } from '@/kit/page/WebPage'
import { colors, commonStyle } from '@/kit/people/card/theme'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { useInsets } from '@/kit/useInsets'

type WebviewModalProps = {
  uri?: string
  /** Text with tags, shown when there is no address. */
  content?: string
  title?: string
  show?: boolean
  onClose?: () => void
  style?: StyleProp<ViewStyle>
}

/** A web page on the whole screen: `<WebviewModal show={isOpen} uri={address} title="Nội quy" onClose={close} />`. */
export const WebviewModal = (props: WebviewModalProps) =>
  props.show && (props.uri || props.content) ? <Opened {...props} /> : null

function Opened({ uri, content = '', title = ' ', onClose = () => {}, style }: WebviewModalProps) {
  const insets = useInsets()
  const [times, setTimes] = useState(0)
  return (
    <Overlay label={title.trim() || 'Trang web'} onClose={onClose}>
      <View style={[styles.page, { paddingTop: insets.top }, style]}>
        <TopBar
          left={<BarButton icon="chevron_left" color={colors.text.white} aria-label="Quay lại" onPress={onClose} />}
          title={
            !!title && (
              <Text
                preset="App/Heading/H2"
                numberOfLines={2}
                ellipsizeMode="middle"
                style={styles.title}
                text={title}
              />
            )
          }
          right={
            !uri && (
              <BarButton
                icon="refresh_ccw_01"
                color={colors.text.white}
                aria-label="Tải lại"
                onPress={() => setTimes(times + 1)}
              />
            )
          }
        />
        <View style={styles.body}>
          {uri ? <WebPage address={uri} /> : <Content key={times} html={content} label={title} />}
        </View>
      </View>
    </Overlay>
  )
}

function Content({ html, label }: { html: string; label: string }) {
  const page = useMemo(() => htmlPage(html, label), [html, label])
  const [isDrawn, setIsDrawn] = useState(false)
  return (
    <>
      <StillPage page={page} label={label} onLoad={() => setIsDrawn(true)} onPressLink={openTextLink} />
      {!isDrawn && <ActivityIndicator color={colors.blue} aria-label="Đang tải" style={styles.waiting} />}
    </>
  )
}

const styles = StyleSheet.create({
  page: { ...commonStyle.phoneFrame, backgroundColor: colors.gray90 },
  title: { color: colors.text.white, textAlign: 'center' },
  body: {
    flex: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: colors.baseWhite,
  },
  /** The text can be read and pressed before its last picture has come. */
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
