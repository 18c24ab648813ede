import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { moveToMemory } from '@/core/device/media/privatePicture'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import type { CameraHandle } from '@/kit/camera/CameraView'
import { ScanView } from '@/kit/camera/ScanView'
import { usePicture } from '@/kit/camera/usePicture'
import { LightBar } from '@/kit/page/LightBar'
import { BarButton } from '@/kit/page/TopBar'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import type { IdentityRecord } from '@/services/hr/signature'
import { GoogleApi } from '@/services/textRecognition'
import { readQr } from './cardText'
import { readingFailed, useGetInfoIDCard } from './useGetInfoIDCard'

type CardCameraProps = { close: () => void; onNavigate: (record?: IdentityRecord) => void }

/** Photographs both sides of an identity card. What it has read goes when it is closed. */
export const CameraSignature = ({ visible, ...props }: CardCameraProps & { visible: boolean }) =>
  visible ? <CardCamera {...props} /> : null

/** A code that can't be read is no failure: the text is still there. */
const cardCodeIn = (uri: string) =>
  import('@/core/device/media/codes')
    .then(({ codesInPicture }) => codesInPicture(uri))
    .then(codes => codes.find(({ data }) => readQr(data))?.data)
    .catch(() => undefined)

function CardCamera({ close, onNavigate }: CardCameraProps) {
  const reader = useGetInfoIDCard()
  const { step, isFront, isLoading } = reader
  const camera = useRef<CameraHandle>(null)
  const [isReady, setIsReady] = useState(false)
  const now = useRef({ isBusy: false, isOpen: true }).current
  useEffect(() => {
    now.isOpen = true
    return () => {
      now.isOpen = false
    }
  }, [])
  const handOver = () => now.isOpen && onNavigate(reader.getDataStoreRef())

  /** The photos stay in memory until the signature is created: no file, and no address that others could open. */
  async function read(getPhoto: () => Promise<string>, knownCode?: string) {
    if (now.isBusy) return
    now.isBusy = true
    reader.setIsLoading(true)
    try {
      const uri = await getPhoto()
      const code = knownCode ?? (isFront ? await cardCodeIn(uri) : undefined)
      const photo = await moveToMemory(uri)
      if (code) return reader.getInfoByScanCCCD(code, photo)
      const recognised = await GoogleApi.callGoogleVisionAsync(photo.slice(photo.indexOf(',') + 1))
      if (reader.getConfirmInfo(recognised?.text, photo) && !isFront) handOver()
    } catch {
      reader.setStep({ ...step, content: readingFailed })
    } finally {
      now.isBusy = false
      reader.setIsLoading(false)
    }
  }
  const shoot = async () => (await camera.current!.takePhoto(false)).uri
  const see = ({ data }: Code) => readQr(data) && read(shoot, data)
  const { choosePicture, picker } = usePicture()
  const choose = async () => {
    const uri = await choosePicture().catch(() => reader.setStep({ ...step, content: readingFailed }))
    if (uri) read(async () => uri)
  }

  return (
    <Overlay label="Chụp giấy tờ" onClose={close} shade={styles.black}>
      <LightBar />
      <ScanView ref={camera} onReady={setIsReady} onCode={isFront && isReady ? see : undefined} />
      <View style={styles.around}>
        <View style={[styles.shade, { flex: 1 }]} />
        <View style={styles.band}>
          <View style={[styles.shade, { flex: 1 }]} />
          <View style={styles.frame}>
            {isLoading && (
              <ActivityIndicator
                size="large"
                color={colors.baseWhite}
                accessibilityLabel="Đang đọc giấy tờ"
                style={[StyleSheet.absoluteFill, styles.shade]}
              />
            )}
          </View>
          <View style={[styles.shade, { flex: 1 }]} />
        </View>
        <View style={[styles.shade, { flex: 1 }]} />
      </View>
      <View style={styles.texts}>
        <Text role="heading" level={1} color={colors.baseWhite} style={styles.title} text={step.title} />
        {!!step.content && <Text role="alert" color="#CA4E4A" style={styles.error} text={step.content} />}
      </View>
      <View style={styles.close}>
        <BarButton icon="x_close" aria-label="Đóng" color={colors.baseWhite} onPress={close} />
      </View>
      {!!step.content && (
        <View style={styles.byHand}>
          <Button text="Tự nhập thông tin" hierarchy="secondary-gray" size="40" onPress={handOver} />
        </View>
      )}
      <View style={styles.controls}>
        <Pressable disabled={isLoading} onPress={choose} style={styles.side}>
          <Text color={colors.baseWhite} text="Chọn ảnh" />
        </Pressable>
        <Pressable
          aria-label="Chụp"
          disabled={!isReady || isLoading}
          onPress={() => read(shoot)}
          style={[styles.shutter, !isReady && { opacity: 0.4 }]}
        />
        <View style={{ flex: 1 }}>
          {!isFront && (
            <Pressable disabled={isLoading} onPress={reader.clearData} style={styles.side}>
              <Text color={colors.baseWhite} text="Chụp lại từ đầu" />
            </Pressable>
          )}
        </View>
      </View>
      {picker}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  black: { backgroundColor: '#000000' },
  around: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.75)' },
  band: { flexDirection: 'row' },
  frame: {
    width: dimensions.width_32,
    height: dimensions.width_32 * 0.634,
    borderWidth: 2,
    borderRadius: 4,
    borderColor: colors.baseWhite,
  },
  texts: { position: 'absolute', top: '14.2%', width: '100%', gap: 16, paddingHorizontal: 16 },
  title: { textTransform: 'uppercase', fontSize: dimensions.txt_18, fontWeight: '700', textAlign: 'center' },
  error: { fontSize: dimensions.txt_16, fontWeight: '700', textAlign: 'center' },
  close: { position: 'absolute', top: 38, left: 8 },
  byHand: { position: 'absolute', bottom: 130, alignSelf: 'center' },
  controls: { position: 'absolute', bottom: 50, width: '100%', flexDirection: 'row' },
  side: { ...commonStyle.flexCenter, minHeight: 48 },
  shutter: { width: 48, height: 48, borderRadius: 24, backgroundColor: colors.baseWhite },
})
