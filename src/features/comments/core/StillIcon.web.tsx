import { memo, useState } from 'react'
import { Icon } from '@/kit/icons/Icon'
import type { StillIconProps } from './StillIcon'

const pictures = new Map<string, string>()

/** The browser paints a drawing anew for each place where it shows, but only copies pixels. */
function asPixels(address: string, size: number, take: (pixels: string) => void) {
  if (typeof OffscreenCanvas === 'undefined') return
  const image = new Image()
  image.onload = () => {
    const side = size * 4
    const canvas = new OffscreenCanvas(side, side)
    canvas.getContext('2d')?.drawImage(image, 0, 0, side, side)
    canvas.convertToBlob().then(
      blob => take(URL.createObjectURL(blob)),
      () => {},
    )
  }
  image.src = address
}

/** A face is some twenty components. It is drawn once; every later row shows a picture of that drawing. */
export const StillIcon = memo((props: StillIconProps) => (
  <Still key={`${props.name} ${props.size} ${props.color}`} {...props} />
))

function Still({ name, size, color }: StillIconProps) {
  const key = `${name} ${size} ${color}`
  const [picture] = useState(pictures.get(key))
  if (picture) return <img alt="" src={picture} width={size} height={size} draggable={false} />
  const keep = (box: HTMLElement | null) => {
    const drawing = box?.querySelector('svg')
    if (!drawing || pictures.has(key)) return
    const address = `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(drawing))}`
    pictures.set(key, address)
    asPixels(address, size, pixels => pictures.set(key, pixels))
  }
  return (
    <span ref={keep} style={{ display: 'flex' }}>
      <Icon name={name} size={size} color={color} />
    </span>
  )
}
