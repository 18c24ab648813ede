// Path data: out of SVG elements, and moved, scaled, mirrored or turned.

const number = '([+-]?(?:\\d+\\.?\\d*|\\.\\d+))'
const gap = '[\\s,]*'
/** The flags of an arc may stand without a gap before the next number, so an arc is read as a whole. */
const arc = new RegExp([number, number, number, '([01])', '([01])', number, number].join(gap), 'g')
const pair = new RegExp(number + gap + number, 'g')
const single = new RegExp(number, 'g')
/** With the first sign of a line that follows without a letter. */
const start = new RegExp(`^m${gap}${number}${gap}${number}(?:${gap}([-+.\\d]))?`)
const pairs = { M: 1, L: 1, T: 1, S: 2, Q: 2, C: 3 }

const round = value => +value.toFixed(2)

const ellipse = (x, y, rx, ry) => `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`

function rectangle({ x = 0, y = 0, width, height, rx, ry = rx }) {
  const [w, h] = [+width, +height]
  // Our frames are rounder than the library's.
  const r = +ry === 2 && Math.min(w, h) >= 16 ? 3 : +(ry ?? 0)
  if (!r) return `M${x} ${y}h${w}v${h}h${-w}z`
  const corner = (dx, dy) => `a${r} ${r} 0 0 1 ${dx} ${dy}`
  const [across, down] = [round(w - 2 * r), round(h - 2 * r)]
  return `M${+x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}z`
}

/** Path data of an SVG element that can be joined to any other. */
export function pathOf([kind, { d, points, ...at }]) {
  switch (kind) {
    case 'path':
      // A small "m" at the beginning would go on from the end of the path before.
      return d.replace(start, (_, x, y, next) => `M${x} ${y}${next ? `l${next}` : ''}`)
    case 'circle':
      return ellipse(+at.cx, +at.cy, +at.r, +at.r)
    case 'ellipse':
      return ellipse(+at.cx, +at.cy, +at.rx, +at.ry)
    case 'line':
      return `M${at.x1} ${at.y1}L${at.x2} ${at.y2}`
    case 'rect':
      return rectangle(at)
    case 'polyline':
      return `M${points}`
    case 'polygon':
      return `M${points}z`
    default:
      throw new Error(`SVG element "${kind}" is unknown here`)
  }
}

/** Path data whose points went through a similarity about 12,12: scaled, mirrored, turned, and 12,12 moved to `to`. */
export function transformed(path, { scale = 1, turn = 0, flipX = false, flipY = false, to = [12, 12] }) {
  const [cos, sin] = [Math.cos((turn * Math.PI) / 180) * scale, Math.sin((turn * Math.PI) / 180) * scale]
  const moved = ([px, py]) => {
    const [x, y] = [flipX ? 12 - px : px - 12, flipY ? 12 - py : py - 12]
    return `${round(cos * x - sin * y + to[0])} ${round(sin * x + cos * y + to[1])}`
  }

  let result = ''
  let here = [0, 0]
  let start = here
  for (const [, command, values] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = command.toUpperCase()
    const from = () => (command === kind ? [0, 0] : here)
    const draw = (letter, points) => {
      const [x, y] = from()
      const ends = points.map(point => [+point[0] + x, +point[1] + y])
      here = ends.at(-1)
      result += letter + ends.map(moved).join(' ')
    }
    if (kind === 'Z') {
      result += 'z'
      here = start
    } else if (kind === 'H' || kind === 'V') {
      for (const [value] of values.matchAll(single)) {
        const rest = command === kind ? here : [0, 0]
        draw('L', [kind === 'H' ? [value, rest[1]] : [rest[0], value]])
      }
    } else if (kind === 'A') {
      for (const [, rx, ry, tilt, large, sweep, x, y] of values.matchAll(arc)) {
        const way = flipX === flipY ? sweep : 1 - sweep
        draw(`A${round(rx * scale)} ${round(ry * scale)} ${+tilt + turn} ${large} ${way} `, [[x, y]])
      }
    } else {
      const points = [...values.matchAll(pair)].map(([, x, y]) => [x, y])
      for (let i = 0; i < points.length; i += pairs[kind]) {
        // Further points after a move are lines.
        draw(kind === 'M' && i ? 'L' : kind, points.slice(i, i + pairs[kind]))
        if (kind === 'M' && !i) start = here
      }
    }
  }
  return result
}
