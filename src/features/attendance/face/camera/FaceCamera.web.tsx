/*
 * Shows the front camera, or a given film, in a video element and reports the faces in it. An
 * effect opens the stream, plays it, waits for the detector and then loops, turning each mesh into
 * a face in the view's own points before handing it to onFrame. The detector is shared by the
 * whole page, while a stream belongs to one run of the effect and is stopped with it. Photos are
 * drawn from the same video element.
 */
import type { FaceMesh, NormalizedLandmarkListList } from '@mediapipe/face_mesh'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { type CameraFailure, type FaceCameraProps, photoQuality } from './faceFrame'
import { faceOfMesh } from './faceOfMesh'

/** `scripts/browserFiles.mjs` puts the detector there. */
const fileOf = (name: string) => `/face/${name}`

/**
 * Plain numbers are wishes and not demands, so a camera without this size still opens; the real
 * size is read from the video later.
 */
const frontCamera = { facingMode: 'user', width: 640, height: 480 }

const loadDetector = async () => {
  await new Promise((onload, onerror) =>
    document.head.append(
      Object.assign(document.createElement('script'), { src: fileOf('face_mesh.js'), onload, onerror }),
    ),
  )
  const detector = new (globalThis as unknown as { FaceMesh: typeof FaceMesh }).FaceMesh({ locateFile: fileOf })
  // Without refining, closed eyes are hardly told from open ones.
  detector.setOptions({ maxNumFaces: 2, refineLandmarks: true })
  // When its models can't be fetched, the detector waits for ever.
  await new Promise((done, failed) => {
    setTimeout(() => failed(new Error('The face detector did not load')), 30_000)
    detector.initialize().then(done, failed)
  })
  return async (image: HTMLVideoElement) => {
    let meshes: NormalizedLandmarkListList = []
    detector.onResults(results => {
      meshes = results.multiFaceLandmarks ?? []
    })
    await detector.send({ image })
    return meshes
  }
}
/** Loaded once for the page. */
let loading: ReturnType<typeof loadDetector> | undefined

export function FaceCamera({ ref, film, isPaused, onFrame, onError, style }: FaceCameraProps) {
  const screen = useRef<HTMLVideoElement>(null)
  // Kept in a ref so that new callbacks from a render reach the running loop without restarting
  // the camera.
  const latest = useRef({ onFrame, onError })
  latest.current = { onFrame, onError }

  useEffect(() => {
    if (isPaused) return
    const video = screen.current!
    let stream: MediaStream | undefined
    let isGone = false
    // Names the stage that is under way, so that one catch can tell a failed camera from a failed
    // detector.
    let failure: CameraFailure = 'noCamera'
    const close = () => {
      video.pause()
      for (const track of stream?.getTracks() ?? []) track.stop()
    }
    const watch = async () => {
      stream = await (film?.open() ?? navigator.mediaDevices.getUserMedia({ video: frontCamera }))
      // The cleanup ran while the camera was opening and had no stream to stop yet, so it is
      // stopped here.
      if (isGone) return close()
      video.srcObject = stream
      stream.getVideoTracks()[0]?.addEventListener('ended', () => isGone || latest.current.onError('noCamera'))
      await video.play()
      failure = 'noDetector'
      // A failed load is forgotten, so the next start tries again instead of meeting the same
      // rejection.
      loading ??= loadDetector().catch(error => {
        loading = undefined
        throw error
      })
      const detect = await loading
      while (!isGone) {
        await new Promise(next => video.requestVideoFrameCallback(next))
        if (isGone) return
        const meshes = await detect(video)
        const picture = { width: video.videoWidth, height: video.videoHeight }
        const view = { width: video.clientWidth, height: video.clientHeight }
        if (!isGone) latest.current.onFrame({ faces: meshes.map(mesh => faceOfMesh(mesh, picture, view)), view })
      }
    }
    watch().catch(error => isGone || latest.current.onError(error?.name === 'NotAllowedError' ? 'refused' : failure))
    return () => {
      isGone = true
      close()
    }
  }, [isPaused, film])

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const { videoWidth: width, videoHeight: height } = screen.current!
      // The canvas takes the video's own size, so the photo is neither mirrored nor cut as the
      // view is.
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      canvas.getContext('2d')!.drawImage(screen.current!, 0, 0)
      const photo = await new Promise<Blob | null>(done => canvas.toBlob(done, 'image/jpeg', photoQuality))
      if (!photo) throw new Error('The camera gave no photo')
      return { uri: URL.createObjectURL(photo) }
    },
  }))
  return (
    <View style={style}>
      <video
        ref={screen}
        muted
        playsInline
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover', transform: 'scaleX(-1)' }}
      />
    </View>
  )
}
