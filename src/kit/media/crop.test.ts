import { centred, framedPart } from './crop'

test.each([
  ['a wide photo', centred, 4, { left: 0.25, top: 0, width: 0.5, height: 1 }],
  ['a high one, dragged past its top', { ...centred, y: -1 }, 1, { left: 0, top: 0, width: 1, height: 0.5 }],
  ['a corner, enlarged', { scale: 2, x: 9, y: 9 }, 2, { left: 0.5, top: 0.5, width: 0.5, height: 0.5 }],
  ['one pinched smaller than the frame', { ...centred, scale: 0.2 }, 2, { left: 0, top: 0, width: 1, height: 1 }],
])('a frame of 2:1 stays on %s', (_, framing, photoAspect, part) => {
  expect(framedPart(framing, photoAspect, 2)).toEqual(part)
})
