import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react'
import { Camera, type CameraRef, CommonResolutions, usePhotoOutput } from 'react-native-vision-camera'
import {
  createFaceDetectorOutput,
  type Face as Detected,
  transformFacesToPreviewCoordinates,
} from 'react-native-vision-camera-face-detector'
import { askCamera } from '@/core/device/media/camera'
import { isInSight, onVisibilityChange } from '@/core/device/screen/appVisibility'
import { keepOpen } from '@/core/device/screen/pageClosing'
import type { Size } from '@/services/hr/attendance/face'
import { type FaceCameraProps, photoQuality } from './faceFrame'
import { faceOfDetector } from './faceOfDetector'

/** The front camera and the faces in it. It asks for the permission by itself. */
export function FaceCamera(props: FaceCameraProps) {
  const [isAllowed, setIsAllowed] = useState(false)
  const refuse = useEffectEvent(() => props.onError('refused'))
  useEffect(() => {
    askCamera()
      .catch(() => false)
      .then(isGranted => (isGranted ? setIsAllowed(true) : refuse()))
  }, [])
  return isAllowed && <AllowedCamera {...props} />
}

function AllowedCamera({ ref, isPaused, onFrame, onError, style }: FaceCameraProps) {
  const camera = useRef<CameraRef>(null)
  const view = useRef<Size>(undefined)
  const isShowing = useRef(false)
  useEffect(keepOpen, [])
  // Android takes a camera away that nobody sees, which would count as a failure.
  const isSeen = useSyncExternalStore(onVisibilityChange, isInSight)

  const report = (detected: Detected[]) => {
    // Points can't be placed before the preview runs.
    if (isPaused || !isShowing.current || !camera.current || !view.current) return
    const faces = transformFacesToPreviewCoordinates(detected, camera.current)
    onFrame({ faces: faces.map(faceOfDetector), view: view.current })
  }
  const latest = useRef({ report, onError })
  latest.current = { report, onError }

  // The library's own hook and view make a new detector at every drawing, and each sets the camera up anew (2.1.0).
  const [detector] = useState(() =>
    createFaceDetectorOutput({
      autoMode: true,
      runLandmarks: true,
      runClassifications: true,
      onFacesDetected: faces => latest.current.report(faces),
      onError: () => latest.current.onError('noDetector'),
    }),
  )
  // Left to itself, an iPhone writes HEIC.
  const photos = usePhotoOutput({
    containerFormat: 'jpeg',
    quality: photoQuality,
    targetResolution: CommonResolutions.HD_4_3,
  })
  useImperativeHandle(ref, () => ({
    takePhoto: async () => ({ uri: `file://${(await photos.capturePhotoToFile({}, {})).filePath}` }),
  }))

  return (
    <Camera
      ref={camera}
      device="front"
      isActive={isSeen && !isPaused}
      outputs={[detector, photos]}
      orientationSource="interface"
      resizeMode="cover"
      onPreviewStarted={() => (isShowing.current = true)}
      onPreviewStopped={() => (isShowing.current = false)}
      onLayout={({ nativeEvent: { layout } }) => (view.current = { width: layout.width, height: layout.height })}
      onError={() => onError('noCamera')}
      style={style}
    />
  )
}
