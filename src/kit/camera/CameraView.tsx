import { type BarcodeType, type CameraRatio, CameraView as DeviceCamera } from 'expo-camera'
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { Code } from '@/core/device/media/codes'
import { keepOpen } from '@/core/device/screen/pageClosing'
import { ToastShow } from '@/core/messages/toast'
import type { TakenPhoto } from './shot'

export type CameraHandle = {
  takePhoto: (withBase64: boolean) => Promise<TakenPhoto>
  /** Lasts until `stopVideo`. */
  takeVideo: () => Promise<{ uri: string }>
  stopVideo: () => void
}

export type CameraViewProps = {
  ref?: Ref<CameraHandle>
  facing: 'front' | 'back'
  kind: 'photo' | 'video'
  /** Videos are silent without it. */
  hasSound: boolean
  ratio?: CameraRatio
  /** A browser closes the camera for a moment when it needs another one, or sound. */
  onReady: (isReady: boolean) => void
  /** Hears a code again and again while it is in sight. Without it nothing is read. */
  onCode?: (code: Code) => void
  /** QR codes alone unless told otherwise. */
  codeTypes?: BarcodeType[]
  style?: StyleProp<ViewStyle>
}

/** What the camera sees. */
export function CameraView({
  ref,
  facing,
  kind,
  hasSound,
  ratio,
  onReady,
  onCode,
  codeTypes = ['qr'],
  style,
}: CameraViewProps) {
  const camera = useRef<DeviceCamera>(null)
  useEffect(keepOpen, [])
  useImperativeHandle(ref, () => ({
    takePhoto: base64 => camera.current!.takePictureAsync({ quality: 1, base64 }),
    async takeVideo() {
      const video = await camera.current!.recordAsync()
      if (!video) throw new Error('The camera gave no video')
      return video
    },
    stopVideo: () => camera.current?.stopRecording(),
  }))
  return (
    <DeviceCamera
      ref={camera}
      facing={facing}
      mode={kind === 'video' ? 'video' : 'picture'}
      mute={!hasSound}
      videoQuality="4:3"
      // Our pages stay upright. Photos follow the phone all the same: Android's do so by themselves.
      responsiveOrientationWhenOrientationLocked
      ratio={ratio}
      onCameraReady={() => onReady(true)}
      onMountError={() => ToastShow('error', 'Không mở được máy ảnh.')}
      barcodeScannerSettings={{ barcodeTypes: codeTypes }}
      onBarcodeScanned={onCode && (({ type, data }) => onCode({ type, data }))}
      style={style}
    />
  )
}
