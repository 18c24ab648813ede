import type { ReactElement } from 'react'
import { Icons } from '../Icons'
import { Svg_v2 } from './Svg_v2'
import { SvgCP } from './SvgCP'
import { SvgIcon } from './SvgIcon'

type Draw = (size?: number, color?: string) => ReactElement

const sets: Record<string, Record<string, Draw>> = { Icons, SvgCP, SvgIcon, Svg_v2 }

/** The icon of a menu entry, which names its set too: "SvgCP.icon_mail". */
export const EntryIcon = ({ name, size = 24, color }: { name: string; size?: number; color?: string }) => {
  const [set = '', icon = ''] = name.split('.')
  return sets[set]?.[icon]?.(size, color) ?? null
}
