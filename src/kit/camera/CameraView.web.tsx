import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import type { CameraViewProps } from './CameraView'

export function CameraView({
  ref,
  facing,
  kind,
  hasSound,
  onReady,
  onCode,
  codeTypes = ['qr'],
  style,
}: CameraViewProps) {
  const screen = useRef<HTMLVideoElement>(null)
  const recorder = useRef<MediaRecorder>(null)
  const withSound = kind === 'video' && hasSound

  useEffect(() => {
    let stream: MediaStream | undefined
    let isGone = false
    const close = () => {
      for (const track of stream?.getTracks() ?? []) track.stop()
    }
    onReady(false)
    const open = async () => {
      const video = { facingMode: facing === 'front' ? 'user' : 'environment', width: 1280, height: 960 }
      stream = await navigator.mediaDevices.getUserMedia({ video, audio: withSound })
      if (isGone) close()
      else if (screen.current) screen.current.srcObject = stream
    }
    open().catch(() => ToastShow('error', 'Không mở được máy ảnh.'))
    return () => {
      isGone = true
      close()
    }
  }, [facing, withSound])

  const wanted = useRef({ onCode, codeTypes })
  useEffect(() => {
    wanted.current = { onCode, codeTypes }
  })
  const reads = !!onCode
  useEffect(() => {
    if (!reads) return
    let isGone = false
    const watch = async () => {
      const { codesIn } = await import('@/core/device/media/codes.web')
      while (!isGone) {
        const video = screen.current
        if (video && video.readyState >= video.HAVE_CURRENT_DATA) {
          const [code] = await codesIn(video, wanted.current.codeTypes)
          if (code && !isGone) wanted.current.onCode?.(code)
        }
        await new Promise(done => setTimeout(done, 200))
      }
    }
    watch().catch(() => isGone || ToastShow('error', 'Không đọc được mã.'))
    return () => {
      isGone = true
    }
  }, [reads])

  useImperativeHandle(ref, () => ({
    async takePhoto(withBase64) {
      const { videoWidth: width, videoHeight: height } = screen.current!
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')!.drawImage(screen.current!, 0, 0)
      const photo = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', 1))
      const base64 = withBase64 ? canvas.toDataURL('image/jpeg', 1).split(',')[1] : undefined
      if (!photo) throw new Error('The camera gave no photo')
      return { uri: URL.createObjectURL(photo), width, height, base64 }
    },
    takeVideo: () =>
      new Promise((done, failed) => {
        const parts: Blob[] = []
        const recording = new MediaRecorder(screen.current!.srcObject as MediaStream)
        recording.ondataavailable = ({ data }) => parts.push(data)
        recording.onerror = () => failed(new Error('The recording broke off'))
        recording.onstop = () => done({ uri: URL.createObjectURL(new Blob(parts, { type: recording.mimeType })) })
        recording.start()
        recorder.current = recording
      }),
    stopVideo: () => recorder.current?.stop(),
  }))
  return (
    <View style={style}>
      <video
        ref={screen}
        autoPlay
        muted
        playsInline
        onLoadedData={() => onReady(true)}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
      />
    </View>
  )
}
