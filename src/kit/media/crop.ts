import type { PhotoPart } from '@/core/device/media/media'

/** How much a photo is enlarged beyond filling the frame, and which point of it, in fractions, is in the middle. */
export type Framing = { scale: number; x: number; y: number }

export const centred: Framing = { scale: 1, x: 0.5, y: 0.5 }
export const largestScale = 4

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most)

/** What a frame shows of a photo, both given as width by height. It never shows anything beside the photo. */
export function framedPart({ scale, x, y }: Framing, photoAspect: number, frameAspect: number): PhotoPart {
  const width = Math.min(1, frameAspect / photoAspect) / within(scale, 1, largestScale)
  const height = Math.min(1, photoAspect / frameAspect) / within(scale, 1, largestScale)
  return { left: within(x - width / 2, 0, 1 - width), top: within(y - height / 2, 0, 1 - height), width, height }
}

/** The nearest framing that is possible. */
export function keptOnPhoto(framing: Framing, photoAspect: number, frameAspect: number): Framing {
  const { left, top, width, height } = framedPart(framing, photoAspect, frameAspect)
  return { scale: within(framing.scale, 1, largestScale), x: left + width / 2, y: top + height / 2 }
}
