import { withoutSentenceEnd } from '@/core/text/links'

/**
 * A tag, whose quoted values may hold ">"; one with odd quotation marks, or a declaration, up to its first ">"; or a web
 * address up to the next blank, tag or quotation mark. None reads past the next "<".
 */
const tagOrAddress =
  /<\/?[a-z][^<>"]*(?:"[^<"]*"[^<>"]*)*>|<[a-z/!?][^<>]*>|https?:\/\/(?:(?!&(?:lt|gt|quot|nbsp|#\d+);)[^\s<>"'])+/gi
const link = /^<(\/?)a[\s/>]/i

/** What people paste as plain text, as the copied link of a form, can be pressed like any other link. */
export function withLinks(html: string) {
  let isInLink = false
  return html.replace(tagOrAddress, found => {
    const [isLink, end] = link.exec(found) ?? []
    if (isLink) isInLink = !end
    if (found.startsWith('<') || isInLink) return found
    const address = withoutSentenceEnd(found)
    return `<a href="${address}">${address}</a>${found.slice(address.length)}`
  })
}
