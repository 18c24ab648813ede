/*
 * Feeds camera frames into a face run and reports its end. The run lives in a ref, so successive
 * frames build on each other without a render; state gets a copy when the step number or the
 * message changes. Frames that come before the setting and the stored face have loaded are
 * dropped.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ToastShow } from '@/core/messages/toast'
import { loadSettingMobile } from '@/store/useGetSettingMobile'
import type { FaceFrame } from './camera/faceFrame'
import { messages } from './faceRules'
import { afterFrame, beginRun, type FaceRun } from './faceRun'
import { ETypeCheckFaceMovement } from './kinds'
import { loadFace } from './storedFace'

/** What a finished run hands to the face service. Only a check has an `originalImage`. */
export type Sighting = NonNullable<FaceRun['end']> & { originalImage?: string }

/** Leads through the steps, frame by frame. Only a frame that changes what the user reads draws anything. */
export function useCheckFaceMovement(
  type: ETypeCheckFaceMovement,
  onEnd: (sighting: Sighting) => void,
  onClose: () => void,
) {
  const run = useRef<FaceRun>(undefined)
  const originalImage = useRef<string>(undefined)
  const [shown, setShown] = useState<Pick<FaceRun, 'steps' | 'number' | 'message'>>()

  const close = useEffectEvent(onClose)
  useEffect(() => {
    let isGone = false
    const isCheck = type === ETypeCheckFaceMovement.implement
    Promise.all([loadSettingMobile(), isCheck ? loadFace() : undefined]).then(([setting, face]) => {
      if (isGone) return
      // Without `bounds` the scale in `compareData` would be 0, and so would the likeness of each
      // frame.
      if (isCheck && !face?.faceMark?.bounds) {
        ToastShow('error', 'Chưa thiết lập dữ liệu chấm công bằng khuôn mặt')
        return close()
      }
      originalImage.current = face?.url
      run.current = beginRun(setting, face?.faceMark ?? undefined)
    })
    return () => {
      isGone = true
    }
  }, [type])

  function onFrame(frame: FaceFrame) {
    const before = run.current
    if (!before || before.end) return
    const next = afterFrame(before, frame)
    // Stored before `onEnd` is called, so a further frame finds `end` set and returns above: a run
    // reports its end once.
    run.current = next
    if (next.number !== before.number || next.message !== before.message) setShown(next)
    if (next.end) onEnd({ ...next.end, originalImage: originalImage.current })
  }

  const { steps = [], number = 0, message = messages.outOfFrame } = shown ?? {}
  // Before the first face `number` is 0, so the lookup misses and `prompt` is undefined.
  return { onFrame, isWatching: !!shown, steps, number, prompt: steps[number - 1]?.prompt, message }
}
