import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { Pressable } from '@/kit/buttons/Pressable'
import { ScanView } from '@/kit/camera/ScanView'
import { labelTypes, ScannerFrame, type ScannerProps } from '@/kit/camera/scanner'
import { LightBar } from '@/kit/page/LightBar'
import { colors, commonStyle } from '@/kit/people/card/theme'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'

/** Over the whole screen. It shows the code it has read last, and reports that when the button is pressed. */
export function CameraBarcode({ close, onBarcodeScanned, barcodeTypes = labelTypes }: ScannerProps) {
  const [code, setCode] = useState<Code>()
  const [wasEarly, setWasEarly] = useState(false)
  const see = (seen: Code) => setCode(known => (known?.data === seen.data ? known : seen))
  return (
    <Overlay label="Quét mã vạch" onClose={close}>
      <LightBar />
      <ScanView codeTypes={barcodeTypes} onCode={see} />
      <ScannerFrame
        close={close}
        notice="Đưa mã vạch vào khung"
        error={wasEarly && !code ? 'Chưa đọc được mã vạch' : undefined}
        types={barcodeTypes}
        onCode={see}
      />
      <View style={styles.barCodeTop}>
        <Text color={colors.baseWhite} numberOfLines={2} style={styles.barCode} text={code?.data} />
      </View>
      <Pressable onPress={() => (code ? onBarcodeScanned?.(code) : setWasEarly(true))} style={styles.buttonTakeBarcode}>
        <Text preset="App/Body/16 - Semi Bold" text="Lấy mã" />
      </Pressable>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  barCodeTop: { ...commonStyle.center, position: 'absolute', bottom: 150, left: 8, right: 8, height: 48 },
  barCode: { textAlign: 'center' },
  buttonTakeBarcode: {
    ...commonStyle.center,
    position: 'absolute',
    bottom: 50,
    alignSelf: 'center',
    width: 120,
    height: 60,
    borderRadius: 20,
    backgroundColor: colors.background.primary,
  },
})
