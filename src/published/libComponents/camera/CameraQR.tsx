import { StyleSheet, View } from 'react-native'
import { ScanView } from '@/kit/camera/ScanView'
import { ScannerFrame, type ScannerProps, useOncePerSight } from '@/kit/camera/scanner'
import { Motion } from '@/kit/Motion'
import { LightBar } from '@/kit/page/LightBar'
import { Overlay } from '@/kit/sheets/Overlay'

/** Fills its parent, and reports each code that comes into sight. */
export function CameraQR({ close, onBarcodeScanned, barcodeTypes = ['qr'] }: ScannerProps) {
  const onCode = useOncePerSight(onBarcodeScanned)
  return (
    <View style={StyleSheet.absoluteFill}>
      <ScanView codeTypes={barcodeTypes} onCode={onCode} />
      <ScannerFrame close={close} notice="Đưa mã vào khung để quét" types={barcodeTypes} onCode={onBarcodeScanned} />
    </View>
  )
}

const appearing = { '0%': { opacity: 0 }, '100%': { opacity: 1 } }

/** The same over the whole screen. The back button closes it, and toasts show above it. */
export const CameraQRModal = ({ visible, ...scanner }: ScannerProps & { visible?: boolean }) =>
  visible ? (
    <Overlay label="Quét mã" onClose={scanner.close}>
      <LightBar />
      <Motion frames={appearing} duration={300} style={{ flex: 1 }}>
        <CameraQR {...scanner} />
      </Motion>
    </Overlay>
  ) : null
