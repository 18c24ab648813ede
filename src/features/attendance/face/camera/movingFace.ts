/**
 * Draws a head as SVG text for a given pose, and plays such drawings as a camera stream. The head
 * is made of points with a depth, which a turn shifts sideways, while a lean rotates the finished
 * drawing. filmOf asks its drawing function anew for each picture, so the pose can change while
 * the stream runs, and it goes on until the stream's tracks are stopped.
 */
export type Pose = { turn?: number; lean?: number; smile?: number; eyes?: number }

/**
 * A drawn head that a face detector takes for one, 640 by 480, as a camera would see it. `turn` and `lean` are degrees
 * to the person's right; `smile` and `eyes` go from 0 to 1.
 */
export function movingFace({ turn = 0, lean = 0, smile = 0, eyes = 1 }: Pose) {
  // The sine is negated because a camera isn't a mirror: the person's right is the picture's left.
  // At a turn of 30 a point with x 0 and z 84 lands at -42.
  const [sin, cos] = [Math.sin((-turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)]
  /** Where a point of the head is seen; `z` is how far it stands out towards the camera. */
  const across = (x: number, z: number) => x * cos + z * sin
  const at = (x: number, y: number, z: number) => `${across(x, z).toFixed(1)} ${y}`
  const both = (draw: (side: number) => string) => draw(-1) + draw(1)
  const [apart, nose, mouth] = [31, 34, 62]
  // y grows downwards, so a full smile widens the corners from 24 to 36 and raises them from 62 to
  // 53.
  const [corner, lift] = [24 + smile * 12, mouth - smile * 9]
  const lips = (top: number, bottom: number) =>
    `M${at(-corner, lift, 54)}Q${at(0, mouth + top, 80)} ${at(corner, lift, 54)}Q${at(0, mouth + bottom, 80)} ${at(-corner, lift, 54)}`
  const eye = (side: number) => {
    const x = side * apart
    // The upper lid's middle is pulled to -4 when shut and to -23 when open, against -2 for the
    // lower lid; the iris is clipped to the opening between them.
    const lid = `M${at(x - side * 14, -9, 58)}Q${at(x, -4 - eyes * 19, 62)} ${at(x + side * 15, -10, 48)}`
    const shape = `${lid}Q${at(x, -2, 60)} ${at(x - side * 14, -9, 58)}`
    return `<ellipse cx="${across(x, 54)}" cy="-13" rx="20" ry="12" fill="#C08F72" opacity=".6" filter="url(#soft)"/>
<clipPath id="eye${side}"><path d="${shape}"/></clipPath>
<g clip-path="url(#eye${side})"><path d="${shape}" fill="#F4F0EC"/><circle cx="${across(x, 58)}" cy="-11" r="6.5" fill="#35241F"/></g>
<path d="${lid}" fill="none" stroke="#2B2230" stroke-width="2.2"/>
<path d="M${at(x - side * 17, -28, 66)}Q${at(x + side * 4, -38, 64)} ${at(x + side * 21, -27, 46)}" fill="none" stroke="#35241F" stroke-width="5"/>`
  }
  const head = `M${at(0, -105, 10)}C${across(0, 10) + 60} -105 76 -60 74 -5C73 50 ${across(0, 45) + 42} 104 ${at(0, 106, 52)}C${across(0, 45) - 42} 104 -73 50 -74 -5C-76 -60 ${across(0, 10) - 60} -105 ${at(0, -105, 10)}`
  return `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="480" viewBox="-400 -290 800 600" stroke-linecap="round">
<filter id="soft" x="-1" y="-1" width="3" height="3"><feGaussianBlur stdDeviation="3"/></filter>
<radialGradient id="skin" cx="${0.5 + sin * 0.4}" r=".62"><stop offset=".4" stop-color="#F0C6A4"/><stop offset="1" stop-color="#C68D69"/></radialGradient>
<path fill="#D6E5FF" d="M-400-290H400V310H-400Z"/><path fill="#C68D69" d="M-38 60H38V170H-38Z"/>
<path fill="#508DFF" d="M-190 310C-185 170-120 150-40 135Q0 175 40 135C120 150 185 170 190 310Z"/>
<g transform="rotate(${-lean})">
<ellipse cx="${across(0, -18)}" cy="-42" rx="86" ry="86" fill="#2B2230"/>
${both(side => `<ellipse cx="${across(side * 76, -8)}" cy="6" rx="10" ry="20" fill="#D6A07A"/>`)}
<path d="${head}" fill="url(#skin)"/>
${both(side => (side * sin < -0.2 ? `<ellipse cx="${across(side * 76, -8)}" cy="6" rx="10" ry="20" fill="#D6A07A"/>` : ''))}
<path fill="#2B2230" d="M-77-25C-84-140 84-140 77-25Q${at(62, -72, 30)} ${at(0, -74, 56)}Q${at(-62, -72, 30)} -77-25"/>
${both(eye)}
${both(side => `<path d="M${at(side * 7, -8, 68)}L${at(side * 10, nose - 12, 84)}L${at(side * 17, nose - 2, 68)}" fill="none" stroke="#C68D69" stroke-width="4" filter="url(#soft)"/>`)}
<path d="M${at(-16, nose - 4, 68)}Q${at(0, nose + 8, 92)} ${at(16, nose - 4, 68)}" fill="none" stroke="#B97F5E" stroke-width="3"/>
${both(side => `<ellipse cx="${across(side * 8, 76)}" cy="${nose - 2}" rx="4" ry="2.3" fill="#6B4030"/>`)}
<path d="${lips(-14 + smile * 6, 20 + smile * 24)}" fill="#C4706A"/>
<path d="${lips(smile * 2, 1 + smile * 26)}" fill="#fff" stroke="#6B3030" stroke-width="1.6"/>
</g></svg>`
}

/** A stream like a camera's, of whatever drawing is the present one. Journeys send this function into the page as text. */
export async function filmOf(drawing: () => string | Promise<string>) {
  // Nothing from outside this function may be used in here, since its text has to run by itself in
  // the page.
  const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 })
  const stream = canvas.captureStream()
  const film = async () => {
    const image = new Image()
    // Encoding is needed because a bare # in a colour would end the data and begin a fragment.
    image.src = `data:image/svg+xml,${encodeURIComponent(await drawing())}`
    await image.decode()
    canvas.getContext('2d')!.drawImage(image, 0, 0)
    // The next picture is planned only after this one is drawn, so slow drawings don't pile up.
    if (stream.active) setTimeout(film, 60)
  }
  // The first picture is awaited, so the stream isn't handed over blank and a first drawing that
  // fails rejects here.
  await film()
  return stream
}
