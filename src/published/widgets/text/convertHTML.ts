import { dropEditorMarkup } from '@/core/text/html'
import { settingApp } from '@/kit/settingApp'

const attributeOf = (tag: string, name: string) => new RegExp(`\\s${name}="([^"]*)"`, 'i').exec(tag)?.[1]

/** A picture right behind a tag loses its sizes and leads to itself, unless the tag begins a link. */
const linkPictures = (html: string, addsProtocol: boolean) =>
  html.replace(/(?<=>)<img\s[^>]*>/gi, (picture, at: number) => {
    const written = attributeOf(picture, 'src')
    if (written === undefined) return picture
    const address = (addsProtocol ? written.replace(/^\/\//, 'https://') : written).replace('http:', 'https:')
    const bare = `<img src="${address}">`
    const before = html.slice(html.lastIndexOf('>', at - 2) + 1, at)
    return before.includes('<a') || !/^(https:|\/\/|data:image\/)/.test(address)
      ? bare
      : `<a href="${address}" >${bare}</a>`
  })

/** TikTok's own page for phones takes the place of the one for computers. */
const fitTikTok = (html: string) =>
  html.replace(/<iframe\b[^<>]*>/gi, frame => {
    const [, video] =
      /^(?:https?:)?\/\/(?:[\w-]+\.)*tiktok\.com\/(?:.*\/)?(\d{13,})/i.exec(attributeOf(frame, 'src') ?? '') ?? []
    if (!video) return frame
    return `<iframe width="${settingApp.width_32}" height="720" src="https://www.tiktok.com/embed/${video}" >`
  })

/**
 * The web editor's markup for a web view. Unlike its namesake in `core/text/html` it strips pictures of all but their address
 * and fits TikTok's films. It isn't safe by that: see `cleanHtml`. The component library leaves addresses without
 * "https:" as they are.
 */
export const convertHTMLContent = (html?: string, { addsProtocol = true } = {}) =>
  html && dropEditorMarkup(fitTikTok(linkPictures(html, addsProtocol)))

/** The n-th "[[youtube]]" in `html` stands for the film with the n-th id. */
export function convertIframeYoutube(html?: string) {
  const ids: string[] = []
  // One pattern for the whole frame would try every way through a long tag.
  const rest = html?.replace(/<iframe ([^<>]+)><\/iframe>/gi, (frame, attributes: string) => {
    const address = attributeOf(attributes, 'src')
    if (!address || !/^https:\/\/[\w.]+youtube/i.test(address)) return frame
    ids.push(address.slice(address.lastIndexOf('/') + 1).split('?')[0]!)
    return '[[youtube]]'
  })
  return { ids, html: rest }
}

/** Addresses of players become those of the films' own pages. */
export const convertYoutubeLinkEmbed = (html?: string) =>
  html
    ?.split('https://www.youtube.com/embed/')
    .map((piece, place) => {
      if (!place) return piece
      const [address, ...rest] = piece.replace('autoplay;', '').split('"')
      return `${address}" autoplay="false"${rest.join('"')}`
    })
    .join('https://www.youtube.com/watch?v=')
