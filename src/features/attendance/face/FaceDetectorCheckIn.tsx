import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { forgetFile } from '@/core/device/media/files'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { Spoken } from '@/kit/messages/Spoken'
import { settingApp } from '@/kit/settingApp'
import { Overlay } from '@/kit/sheets/Overlay'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { CameraTrouble } from './CameraTrouble'
import { callApiCheckFace } from './callApiCheckFace'
import { FaceCamera } from './camera/FaceCamera'
import type { CameraFailure, FaceCameraHandle, Film } from './camera/faceFrame'
import { StandIn } from './camera/standIn'
import { DarkPage, night } from './DarkPage'
import { ETypeCheckFaceMovement, ETypeRenderError } from './kinds'
import { type Sighting, useCheckFaceMovement } from './useCheckFaceMovement'

type FaceDetectorCheckInProps = {
  type: ETypeCheckFaceMovement
  /** The uploaded photo, and the service's rate for it. */
  onSuccess?: (result: { url: string; similarFaceRate?: number }) => void
  /** Takes over the device's copy of an accepted photo, and has to `forgetFile` it. Otherwise it is deleted at once. */
  onPhoto?: (uri: string) => void
  /** The service has not accepted the face at a check. Without a kind, it just didn't match. */
  onCheckInError?: (kind?: ETypeRenderError) => void
  /** Follows every outcome. Draw the camera only while it is open. */
  onClose: () => void
}

const notEnrolled: Partial<Record<ETypeRenderError, string>> = {
  checkInFail: 'Chưa lưu được khuôn mặt. Vui lòng thử lại.',
  is403: 'Bạn chưa được cấp quyền thiết lập khuôn mặt.',
  cheating: 'Ảnh không hợp lệ. Hãy dùng khuôn mặt thật của bạn.',
}

/** The face camera: asks for movements, takes a photo and has the face service enrol or judge it. */
export function FaceDetectorCheckIn({ type, ...outcomes }: FaceDetectorCheckInProps) {
  const isSetup = type === ETypeCheckFaceMovement.setup
  const camera = useRef<FaceCameraHandle>(null)
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState<CameraFailure>()
  const [film, setFilm] = useState<Film>()
  // Empty once the camera has closed: who breaks off while the service thinks must not be checked in after all.
  const listener = useRef<typeof outcomes>(undefined)
  useEffect(() => {
    listener.current = outcomes
    return () => {
      listener.current = undefined
    }
  })

  async function takePhoto(sighting: Sighting) {
    let photo: { uri: string } | undefined
    try {
      photo = await camera.current!.takePhoto()
      setIsBusy(true)
      const verdict = await callApiCheckFace(photo, sighting, () => !!listener.current)
      if (verdict?.isSuccess) {
        listener.current?.onSuccess?.({ url: verdict.url, similarFaceRate: verdict.dist })
        if (listener.current?.onPhoto) {
          listener.current.onPhoto(photo.uri)
          photo = undefined
        }
      } else if (verdict) {
        const { is403, isCheating } = verdict
        const kind = is403 ? ETypeRenderError.is403 : isCheating ? ETypeRenderError.cheating : undefined
        if (isSetup) ToastShow('error', notEnrolled[kind ?? 'checkInFail'])
        else listener.current?.onCheckInError?.(kind)
      }
    } catch (caught) {
      ToastShow('error', failureText(caught))
    }
    listener.current?.onClose()
    if (photo) forgetFile(photo.uri)
  }
  const { onFrame, isWatching, steps, number, prompt, message } = useCheckFaceMovement(
    type,
    takePhoto,
    outcomes.onClose,
  )

  const title = isSetup ? 'Thiết lập khuôn mặt' : 'Xác thực khuôn mặt'
  const isWaiting = isBusy || !isWatching
  const heading = isBusy ? 'Đang kiểm tra…' : isWatching ? prompt : 'Đang mở máy ảnh…'
  const advice = !isWaiting && message
  return (
    <Overlay label={title} onClose={outcomes.onClose} shade={{ backgroundColor: night }}>
      <DarkPage title={title} onClose={outcomes.onClose}>
        <ScrollView contentContainerStyle={styles.page}>
          {failure ? (
            <CameraTrouble failure={failure} onRetry={() => setFailure(undefined)} />
          ) : (
            <>
              <View style={styles.window}>
                <FaceCamera
                  ref={camera}
                  film={film}
                  isPaused={isBusy}
                  onFrame={onFrame}
                  onError={setFailure}
                  style={StyleSheet.absoluteFill}
                />
                <View style={styles.mask} />
                <View style={[styles.ring, !!message && isWatching && styles.warning, isWaiting && styles.dimmed]}>
                  {isWaiting && (
                    <ActivityIndicator size="large" color={colors.baseWhite} accessibilityLabel="Đang xử lý" />
                  )}
                </View>
              </View>
              <View style={styles.steps}>
                {steps.map((step, index) => (
                  <View key={step.prompt} style={[styles.step, index < number && styles.reached]} />
                ))}
              </View>
              <View aria-live="polite" style={styles.words}>
                {/* Together: an iPhone breaks off one text for the next. */}
                <Spoken text={[heading, advice].filter(Boolean).join('. ')} />
                {!!heading && <Text color={colors.baseWhite} style={styles.prompt} text={heading} />}
                {!!advice && <Text color={settingApp.yellow500} style={styles.message} text={advice} />}
              </View>
            </>
          )}
          {StandIn && !isBusy && (
            <StandIn
              film={film}
              onFilm={chosen => {
                setFilm(chosen)
                setFailure(undefined)
              }}
            />
          )}
        </ScrollView>
      </DarkPage>
    </Overlay>
  )
}

const side = Math.round(Math.min(dimensions.windowWidth - 48, dimensions.windowHeight * 0.42))
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingVertical: 16 },
  window: { width: side, height: side, overflow: 'hidden' },
  // Android doesn't round the corners of a camera's picture, so a thick border covers them.
  mask: { position: 'absolute', inset: -side / 2, borderWidth: side / 2 + 1, borderRadius: side, borderColor: night },
  ring: {
    ...StyleSheet.absoluteFill,
    ...commonStyle.center,
    borderWidth: 4,
    borderRadius: side / 2,
    borderColor: settingApp.blue400,
  },
  warning: { borderColor: settingApp.yellow500 },
  dimmed: { backgroundColor: '#02133799' },
  steps: { flexDirection: 'row', gap: 6, height: 4, marginTop: 8 },
  step: { width: 32, borderRadius: 2, backgroundColor: '#FFFFFF33' },
  reached: { backgroundColor: settingApp.blue400 },
  words: { flexGrow: 1, gap: 8, minHeight: 80 },
  prompt: { fontSize: 22, lineHeight: 30, fontWeight: '600', textAlign: 'center' },
  message: { textAlign: 'center' },
})
