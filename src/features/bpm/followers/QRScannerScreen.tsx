import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { ScanView } from '@/kit/camera/ScanView'
import { PictureButton } from '@/kit/camera/scanner'
import { Spoken } from '@/kit/messages/Spoken'
import { LightBar } from '@/kit/page/LightBar'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { goBack, replaceWith } from '@/navigation/navigate'
import { formIdOfLink } from '@/services/tavro/formLink'

/** Opens the form whose link a code holds. Anybody can print a code, so other contents are only shown. */
export default function QRScannerScreen() {
  const { top, bottom } = useInsets()
  const [foreign, setForeign] = useState<string>()
  // The camera reports a code for as long as it is in sight.
  const isLeaving = useRef(false)
  function read({ data }: Code) {
    if (isLeaving.current) return
    const id = formIdOfLink(data.trim())
    if (!id) return setForeign(data)
    isLeaving.current = true
    replaceWith('FormDetailScreen', { id })
  }
  const isPaused = foreign !== undefined

  return (
    <View role="main" style={styles.page}>
      <LightBar />
      <ScanView onCode={isPaused ? undefined : read} />
      <View style={styles.frame}>
        {corners.map((corner, index) => (
          <View key={index} style={[styles.corner, corner, { transform: [{ rotate: `${index * 90}deg` }] }]} />
        ))}
      </View>
      <View style={[styles.round, styles.close, { top: top + 16 }]}>
        <BarButton icon="x_close" aria-label="Đóng" size={40} color={colors.baseWhite} onPress={goBack} />
      </View>
      <View style={[styles.bottom, { bottom: bottom + 24 }]}>
        {isPaused ? (
          <>
            <View role="alert" style={styles.answer}>
              <Spoken text="Đây không phải mã QR của phiếu" />
              <Text preset="App/Body/14 - Semi Bold" text="Đây không phải mã QR của phiếu" />
              <Text selectable numberOfLines={3} color={colors.text.secondary} text={foreign} />
            </View>
            <View style={styles.round}>
              <BarButton
                icon="refresh_cw_01"
                aria-label="Quét lại"
                color={colors.baseWhite}
                onPress={() => setForeign(undefined)}
              />
            </View>
          </>
        ) : (
          <View style={[styles.round, styles.hint]}>
            <Text role="heading" level={1} color={colors.baseWhite} text="Đưa mã QR của phiếu vào khung" />
          </View>
        )}
        <View style={styles.round}>
          <PictureButton types={['qr']} onCode={read} />
        </View>
      </View>
    </View>
  )
}

const corners = [
  { top: 0, left: 0 },
  { top: 0, right: 0 },
  { bottom: 0, right: 0 },
  { bottom: 0, left: 0 },
]

const styles = StyleSheet.create({
  page: { ...commonStyle.flexCenter, backgroundColor: colors.gray20 },
  frame: { width: 180, height: 180, pointerEvents: 'none' },
  corner: {
    position: 'absolute',
    width: 50,
    height: 50,
    borderTopWidth: 4,
    borderLeftWidth: 4,
    borderTopLeftRadius: 16,
    borderColor: colors.baseWhite,
  },
  round: { borderRadius: 24, backgroundColor: '#212A3CCC' },
  close: { position: 'absolute', left: 16 },
  bottom: { position: 'absolute', left: 16, right: 16, alignItems: 'center', gap: 12 },
  hint: { paddingHorizontal: 16, paddingVertical: 8 },
  answer: {
    alignSelf: 'stretch',
    gap: 2,
    padding: 12,
    borderRadius: borderRadius.card,
    backgroundColor: colors.background.primary,
  },
})
