import { screen } from '@testing-library/dom'
import { useEffect, useImperativeHandle } from 'react'
import type { CameraFailure, Face, FaceCameraProps } from '@/features/attendance/face/camera/faceFrame'
import { sampleFaceMark } from '../sandbox/hr/attendance/face'

let open: FaceCameraProps | undefined
/** How often the camera has been drawn. */
export const drawings = { count: 0 }

/** Stands in for the face camera in every test of the browser's side (`setup.js`), and sees what it is shown. */
export function FaceCamera(props: FaceCameraProps) {
  useImperativeHandle(props.ref, () => ({ takePhoto: async () => ({ uri: 'data:image/jpeg,face' }) }))
  useEffect(() => {
    open = props
    drawings.count++
    return () => {
      open = undefined
    }
  })
  return null
}

export const view = { width: 300, height: 300 }

/** Bình's enrolled face, in the middle of the view and looking straight. */
export const faceWith = (changes: Partial<Face> = {}): Face => ({
  ...sampleFaceMark,
  yawAngle: -0.4,
  rollAngle: -0.2,
  leftEyeOpenProbability: 1,
  rightEyeOpenProbability: 1,
  smilingProbability: 0,
  ...changes,
})

/** The face that does what a prompt asks for. */
export const obeying: Record<string, Face> = {
  'Quay đầu sang trái': faceWith({ yawAngle: -35 }),
  'Quay đầu sang phải': faceWith({ yawAngle: 35 }),
  'Hãy mỉm cười': faceWith({ smilingProbability: 1 }),
  'Nhìn thẳng vào màn hình': faceWith(),
}

async function withCamera(act: (camera: FaceCameraProps) => void) {
  if (!open) throw new Error('The face camera is not open')
  act(open)
  // Tables of rules use this file too, and need no application.
  await (await import('./application')).settled()
}

export const showFaces = (faces: Face[], frames = 1) =>
  withCamera(camera => {
    for (let frame = 0; frame < frames; frame++) camera.onFrame({ faces, view })
  })

export const failCamera = (failure: CameraFailure) => withCamera(camera => camera.onError(failure))

/** Does what the open camera asks for, at an enrolment or a check, until it has taken its photo. */
export async function passFaceCheck() {
  await showFaces([faceWith()])
  for (const [prompt, face] of Object.entries(obeying)) if (screen.queryByText(prompt)) await showFaces([face], 11)
  if (open && !open.isPaused) throw new Error('The face camera has taken no photo')
}
