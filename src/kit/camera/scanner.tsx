import type { BarcodeType } from 'expo-camera'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { useAction } from '@/core/load/useAction'
import { BarButton } from '../page/TopBar'
import { colors, commonStyle, dimensions } from '../people/card/theme'
import { Text } from '../text/Text'
import { usePicture } from './usePicture'

export type ScannerProps = {
  close: () => void
  onBarcodeScanned?: (code: Code) => void
  barcodeTypes?: BarcodeType[]
}

/** What goods and equipment are labelled with. */
export const labelTypes: BarcodeType[] = [
  'qr',
  'ean13',
  'ean8',
  'code128',
  'code39',
  'code93',
  'upc_a',
  'upc_e',
  'itf14',
]

export const scanningSide = dimensions.width - 104

/** A camera repeats a code while it is in sight. It counts again after it has been away this long. */
const away = 2000

export function useOncePerSight(onCode?: (code: Code) => void) {
  const last = useRef<{ data: string; at: number }>(undefined)
  return (code: Code) => {
    const isSame = last.current?.data === code.data && Date.now() - last.current.at < away
    last.current = { data: code.data, at: Date.now() }
    if (!isSame) onCode?.(code)
  }
}

/** Reads a code from a picture of the device. */
export function PictureButton({ types, onCode }: { types: BarcodeType[]; onCode?: (code: Code) => void }) {
  const { choosePicture, picker } = usePicture()
  const read = useAction(
    async () => {
      const uri = await choosePicture()
      if (!uri) return { code: undefined }
      const { codesInPicture } = await import('@/core/device/media/codes')
      const [code] = await codesInPicture(uri, types)
      if (!code) throw new Error('The picture has no code')
      return { code }
    },
    { failure: 'Không tìm thấy mã trong ảnh.', onDone: ({ code }) => code && onCode?.(code) },
  )
  return (
    <>
      <BarButton icon="image" aria-label="Chọn ảnh" color={colors.baseWhite} onPress={() => read()} />
      {picker}
    </>
  )
}

export const CloseButton = ({ close }: Pick<ScannerProps, 'close'>) => (
  <BarButton icon="x_close" aria-label="Đóng" color={colors.baseWhite} onPress={() => close()} />
)

type FullScreenProps = Pick<ScannerProps, 'close'> &
  Parameters<typeof PictureButton>[0] & { notice: string; error?: string }

/** What lies over a camera that fills the screen. */
export const ScannerFrame = ({ close, notice, error, ...picture }: FullScreenProps) => (
  <>
    <View style={styles.middle}>
      <View style={styles.area} />
    </View>
    <View style={styles.viewTextNoti}>
      <Text color={colors.baseWhite} style={styles.textNoti} text={notice} />
      {!!error && <Text role="alert" color={colors.red} style={styles.textError} text={error} />}
    </View>
    <View style={styles.viewBtnTop}>
      <CloseButton close={close} />
      <PictureButton {...picture} />
    </View>
  </>
)

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, ...commonStyle.center, pointerEvents: 'none' },
  area: { width: scanningSide, height: scanningSide, borderWidth: 2, borderRadius: 16, borderColor: colors.baseWhite },
  viewBtnTop: { ...commonStyle.flexRowCenterBetween, position: 'absolute', top: 45, left: 8, right: 8, height: 48 },
  viewTextNoti: { position: 'absolute', top: '14.2%', width: '100%', paddingHorizontal: 16 },
  textNoti: { textTransform: 'uppercase', fontSize: dimensions.txt_18, fontWeight: '700', textAlign: 'center' },
  textError: { fontSize: dimensions.txt_16, fontWeight: '700', textAlign: 'center', marginTop: 16 },
})
