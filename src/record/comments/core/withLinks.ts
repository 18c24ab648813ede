import { withoutSentenceEnd } from '@/core/text/links'

/** A tag, or a web address up to the next blank, tag or quotation mark. Neither reads past the next "<". */
const tagOrAddress = /<(\/?)([a-z][a-z0-9]*)[^<>]*>|https?:\/\/(?:(?!&(?:lt|gt|quot|nbsp|#\d+);)[^\s<>"'])+/gi

/** What people paste as plain text, as the copied link of a form, can be pressed like any other link. */
export function withLinks(html: string) {
  let isInLink = false
  return html.replace(tagOrAddress, (found, end?: string, name?: string) => {
    if (name?.toLowerCase() === 'a') isInLink = !end
    if (name || isInLink) return found
    const address = withoutSentenceEnd(found)
    return `<a href="${address}">${address}</a>${found.slice(address.length)}`
  })
}
