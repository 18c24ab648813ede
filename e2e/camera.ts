import type { Page } from '@playwright/test'
import { filmOf, movingFace, type Pose } from '../src/features/attendance/face/camera/movingFace.ts'

const poses: Record<string, Pose> = {
  'Quay đầu sang trái': { turn: -40 },
  'Quay đầu sang phải': { turn: 40 },
  'Hãy mỉm cười': { smile: 1 },
}

/**
 * Puts a drawn person before the page's camera; the detector is the real one. Call it before the page is opened. It
 * gives the step that does what the face camera asks for until that closes, which takes long without a graphics card.
 */
export async function sitBeforeCamera(page: Page) {
  let pose: Pose = {}
  await page.exposeFunction('cameraPicture', () => movingFace(pose))
  await page.addInitScript(`navigator.mediaDevices.getUserMedia = () => (${filmOf})(() => cameraPicture())`)
  return async function followPrompts() {
    const camera = page.getByRole('dialog', { name: /^(Thiết lập|Xác thực) khuôn mặt$/ })
    await camera.waitFor()
    for (;;) {
      const [text] = await camera.allTextContents()
      pose = Object.entries(poses).find(([prompt]) => text?.includes(prompt))?.[1] ?? {}
      if (text === undefined) return
      if (text.includes('Thử lại')) throw new Error(`The face camera has failed: ${text}`)
      await page.waitForTimeout(100)
    }
  }
}
