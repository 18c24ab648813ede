import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { ScanView } from '@/kit/camera/ScanView'
import {
  CloseButton,
  labelTypes,
  PictureButton,
  type ScannerProps,
  scanningSide,
  useOncePerSight,
} from '@/kit/camera/scanner'
import { colors, commonStyle, dimensions } from '@/kit/people/card/theme'
import { Text } from '@/kit/text/Text'

/** `resume` also empties the bar. */
export type CameraBarcodeMiniHandle = { pause: () => void; resume: () => void }

type CameraBarcodeMiniProps = ScannerProps & { ref?: Ref<CameraBarcodeMiniHandle> }

/** Stands within a page, for one label after the other. */
export function CameraBarcodeMini({ ref, close, onBarcodeScanned, barcodeTypes = labelTypes }: CameraBarcodeMiniProps) {
  const [last, setLast] = useState('')
  const [isPaused, setIsPaused] = useState(false)
  const report = (code: Code) => {
    setLast(code.data)
    onBarcodeScanned?.(code)
  }
  const onCode = useOncePerSight(report)
  useImperativeHandle(ref, () => ({
    pause: () => setIsPaused(true),
    resume() {
      setLast('')
      setIsPaused(false)
    },
  }))
  return (
    <View style={styles.container}>
      <ScanView codeTypes={barcodeTypes} onCode={isPaused ? undefined : onCode} />
      <View style={styles.area} />
      <View style={styles.barCodeTop}>
        <Text color={colors.baseWhite} numberOfLines={1} style={styles.barCode} text={last} />
      </View>
      <View style={styles.viewBtnTop}>
        <CloseButton close={close} />
        <PictureButton types={barcodeTypes} onCode={report} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { ...commonStyle.center, height: dimensions.width / 2 + 128 },
  area: {
    width: scanningSide,
    height: dimensions.width / 2,
    borderWidth: 2,
    borderRadius: 16,
    borderColor: colors.baseWhite,
    pointerEvents: 'none',
  },
  barCodeTop: {
    ...commonStyle.center,
    position: 'absolute',
    top: 16,
    width: '100%',
    height: 48,
    paddingHorizontal: 64,
  },
  barCode: { textAlign: 'center' },
  viewBtnTop: { position: 'absolute', top: 16, bottom: 16, right: 16, justifyContent: 'space-between' },
})
