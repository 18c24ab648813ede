import type { HostInstance } from 'react-native'
import type { Capture } from './captureView'

const asDataUrl = async (address: string) => {
  const content = await (await fetch(address)).blob()
  return new Promise<string>((done, failed) => {
    const reader = new FileReader()
    reader.onload = () => done(String(reader.result))
    reader.onerror = () => failed(reader.error)
    reader.readAsDataURL(content)
  })
}

const embedFonts = () =>
  Promise.all(
    [...document.styleSheets]
      .flatMap(sheet => [...sheet.cssRules])
      .filter(rule => rule instanceof CSSFontFaceRule)
      .map(async ({ cssText }) => {
        const [source = '', address = ''] = /url\("(.+?)"\)/.exec(cssText) ?? []
        return cssText.replace(source, `url("${await asDataUrl(address)}")`)
      }),
  )

/** A copy that looks the same without our style sheets, and with its pictures inside. */
async function standAlone(element: Element) {
  const copy = element.cloneNode() as HTMLElement
  if (!('style' in element)) return copy
  const look = getComputedStyle(element)
  copy.style.cssText = [...look].map(name => `${name}:${look.getPropertyValue(name)}`).join(';')
  const picture = /^url\("(.+)"\)$/.exec(look.backgroundImage)?.[1]
  if (picture) copy.style.backgroundImage = `url("${await asDataUrl(picture)}")`
  for (const child of element.childNodes) {
    if (child.nodeName === 'IMG') continue
    copy.append(child instanceof Element ? await standAlone(child) : child.cloneNode())
  }
  return copy
}

/** Browsers don't photograph a page, but they draw one that stands in an SVG picture. */
export async function captureView(view: HostInstance, { quality = 0.9 }: Capture = {}) {
  const element = view as unknown as HTMLElement
  // Its own size, also while something around it turns.
  const { offsetWidth: width, offsetHeight: height } = element
  const copy = await standAlone(element)
  copy.style.margin = '0'
  const fonts = (await embedFonts()).join('')
  const page = new XMLSerializer().serializeToString(copy)
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><style>${fonts}</style><foreignObject width="100%" height="100%">${page}</foreignObject></svg>`
  const picture = new Image()
  picture.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(drawing)}`
  await picture.decode()
  const canvas = Object.assign(document.createElement('canvas'), { width: width * 2, height: height * 2 })
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/jpeg', quality)
}
