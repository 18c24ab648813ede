import { memo, useState } from 'react'
import { Icon } from '@/kit/icons/Icon'
import type { StillIconProps } from './StillIcon'

const pictures = new Map<string, string>()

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
    pictures.set(key, `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(drawing))}`)
  }
  return (
    <span ref={keep} style={{ display: 'flex' }}>
      <Icon name={name} size={size} color={color} />
    </span>
  )
}
