export type Point = { x: number; y: number }
/** How much a picture is enlarged, and how far its middle lies from that of the screen. */
export type Zoom = Point & { scale: number }
type Size = { width: number; height: number }

export const unzoomed: Zoom = { scale: 1, x: 0, y: 0 }
const largest = 5

/** Enlarges so that what was under `from` comes under `to`; both are measured from the middle of the screen. */
export function zoomed(start: Zoom, factor: number, from: Point, to = from): Zoom {
  const scale = Math.min(largest, Math.max(1, start.scale * factor))
  const grown = scale / start.scale
  return { scale, x: to.x - (from.x - start.x) * grown, y: to.y - (from.y - start.y) * grown }
}

/** A picture can be moved until its edge meets that of the screen. */
export function keptInside(zoom: Zoom, picture: Size, screen: Size): Zoom {
  const fit = Math.min(screen.width / picture.width, screen.height / picture.height) * zoom.scale
  const clamp = (place: number, room: number) => Math.min(Math.max(place, -room), room)
  return {
    scale: zoom.scale,
    x: clamp(zoom.x, Math.max(0, (picture.width * fit - screen.width) / 2)),
    y: clamp(zoom.y, Math.max(0, (picture.height * fit - screen.height) / 2)),
  }
}
