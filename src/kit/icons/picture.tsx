import { createElement, type ReactElement, type ReactNode, useId } from 'react'
import type { ColorValue } from 'react-native'
import { ClipPath, Defs, G, LinearGradient, Mask, Path, RadialGradient, Stop, Svg } from './svgParts'

export type Size = number | string
export type Pair<T> = T | readonly [width: T, height: T]

/** An icon: called with a size and a colour, each of which may be missing, it gives a new drawing. */
export type DrawIcon = (size?: Size, colour?: ColorValue) => ReactElement

/** A table that knows its own names only, because texts from services are looked up in it: "constructor" isn't one. */
export const iconTable = <Name extends string>(icons: Record<Name, DrawIcon>): Readonly<Record<Name, DrawIcon>> =>
  Object.assign(Object.create(null), icons)

const both = <T,>(value: Pair<T>) => (Array.isArray(value) ? value : [value, value]) as readonly [T, T]

/** A drawing of the given size; its shapes are measured in units of `grid`. */
export function canvas(size: Pair<Size>, grid: Pair<number> | string, ...shapes: ReactNode[]) {
  const [width, height] = both(size)
  const viewBox = typeof grid === 'string' ? grid : `0 0 ${both(grid).join(' ')}`
  // Whatever a drawing says, the text or the button around it says to screen readers.
  return createElement(Svg, { width, height, viewBox, fill: 'none', 'aria-hidden': true }, ...shapes)
}

export const circle = (x: number, y: number, radius: number, radiusDown = radius) =>
  `M${x - radius} ${y}a${radius} ${radiusDown} 0 1 0 ${2 * radius} 0a${radius} ${radiusDown} 0 1 0 ${-2 * radius} 0z`

export function box(x: number, y: number, width: number, height: number, radius = 0) {
  const corner = (dx: number, dy: number) => `a${radius} ${radius} 0 0 1 ${dx * radius} ${dy * radius}`
  const [across, down] = [width - 2 * radius, height - 2 * radius]
  return `M${x + radius} ${y}h${across}${corner(1, 1)}v${down}${corner(-1, 1)}h${-across}${corner(-1, -1)}v${-down}${corner(1, -1)}z`
}

/** A shape in one colour; what lies inside it a second time is a hole. */
export const fill = (colour: ColorValue, path: string, opacity?: number) => (
  <Path d={path} fill={colour} fillOpacity={opacity} fillRule="evenodd" clipRule="evenodd" />
)

type LineLook = { opacity?: number; fill?: ColorValue; dashes?: string; cap?: 'butt' | 'round' | 'square' }

export const stroke = (colour: ColorValue, path: string, width = 1.7, look: LineLook = {}) => (
  <Path
    d={path}
    stroke={colour}
    strokeWidth={width}
    strokeOpacity={look.opacity}
    strokeDasharray={look.dashes}
    strokeLinecap={look.cap ?? 'round'}
    strokeLinejoin="round"
    fill={look.fill ?? 'none'}
  />
)

/** Shapes moved by x and y, after they were scaled. */
export const place = (x: number, y: number, scale: number, ...shapes: ReactNode[]) =>
  createElement(G, { transform: `translate(${x} ${y}) scale(${scale})` }, ...shapes)

export const faded = (opacity: number, ...shapes: ReactNode[]) => createElement(G, { opacity }, ...shapes)

// Each drawing on the page needs ids of its own: of two equal ones the browser takes the first, even if that one is
// hidden, and then colours vanish and holes close. The parts with ids are components because icons themselves are
// also called as plain functions, where hooks don't work.

type Gradient = {
  /** From point to point, or from a centre outwards. */
  along: [x1: number, y1: number, x2: number, y2: number] | [x: number, y: number, radius: number]
  stops: [offset: number, colour: string, opacity?: number][]
}

function Shaded({ path, along, stops, lineWidth }: Gradient & { path: string; lineWidth?: number }) {
  const id = useId()
  const colours = stops.map(([offset, colour, opacity]) => (
    <Stop key={offset} offset={offset} stopColor={colour} stopOpacity={opacity ?? 1} />
  ))
  const [x, y, toX, toY] = along
  const paint = `url(#${id})`
  return (
    <G>
      <Defs>
        {toY === undefined ? (
          <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx={x} cy={y} fx={x} fy={y} r={toX}>
            {colours}
          </RadialGradient>
        ) : (
          <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={x} y1={y} x2={toX} y2={toY}>
            {colours}
          </LinearGradient>
        )}
      </Defs>
      {lineWidth ? stroke(paint, path, lineWidth) : fill(paint, path)}
    </G>
  )
}

/** A shape, or with a width a line, whose colour changes from place to place. */
export const shaded = (path: string, along: Gradient['along'], stops: Gradient['stops'], lineWidth?: number) => (
  <Shaded path={path} along={along} stops={stops} lineWidth={lineWidth} />
)

function Pierced({ hole, children }: { hole: ReactNode; children?: ReactNode }) {
  const id = useId()
  return (
    <G>
      <Mask id={id} maskUnits="userSpaceOnUse" x={0} y={0} width={400} height={400}>
        <Path d="M0 0h400v400H0z" fill="white" />
        {hole}
      </Mask>
      <G mask={`url(#${id})`}>{children}</G>
    </G>
  )
}

/** Shapes through which the background shows where `hole`, drawn in black, lies. */
export const pierced = (hole: ReactNode, ...shapes: ReactNode[]) => createElement(Pierced, { hole }, ...shapes)

function Clipped({ path, children }: { path: string; children?: ReactNode }) {
  const id = useId()
  return (
    <G>
      <Defs>
        <ClipPath id={id}>
          <Path d={path} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{children}</G>
    </G>
  )
}

/** Shapes of which only what lies inside `path` is drawn. */
export const clipped = (path: string, ...shapes: ReactNode[]) => createElement(Clipped, { path }, ...shapes)
