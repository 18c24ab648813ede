type Step = (html: string) => string

/** Runs the steps in order; nothing gives the empty text. */
const inOrder =
  (...steps: Step[]) =>
  (html?: string | null) =>
    steps.reduce((text, step) => step(text), html ?? '')

const replace =
  (pattern: RegExp, by = ''): Step =>
  html =>
    html.replace(pattern, by)

const attributes = /([^\s"'<>/=]+)(?:\s*=\s*("[^"]*"|'[^']*'|[^\s"'<>]+))?/g
const inQuotes = (value: string) => `"${value.replace(/^(["'])(.*)\1$/s, '$2').replace(/"/g, '&quot;')}"`

const isPicture = (address: string) => /^"(https?:\/\/|data:image\/(?!svg))/i.test(address)

/**
 * Lets a tap on a picture open it, unless it stands in a link already. The web editor leaves "https:" out and adds
 * sizes made for its own page.
 */
const linkPictures: Step = html => {
  let isInLink = false
  return html.replace(/<(\/?)a[\s>]|<img\b((?:"[^"]*"|'[^']*'|[^"'<>])*)>/gi, (all, end: string, written?: string) => {
    if (written === undefined) {
      isInLink = !end
      return all
    }
    let address = ''
    const kept = [...written.matchAll(attributes)].flatMap(([all, name = '', value = '']) => {
      if (/^style$/i.test(name)) return []
      if (!/^src$/i.test(name)) return [all]
      address = inQuotes(value).replace(/^"\/\//, '"https://')
      return [`src=${address}`]
    })
    const picture = `<img ${kept.join(' ')}>`
    return isInLink || !isPicture(address) ? picture : `<a href=${address}>${picture}</a>`
  })
}

// None of these reads past the next tag: a text of many broken ones would take minutes.
const dropFloatingVideos = replace(
  /<div class="se-component se-video-container __se__float-left">((?!<\/figure>|<div).)*<\/figure><\/div><div class="se-component se-video-container __se__float-none">/gi,
)
const dropFigureStarts = replace(/<figure\b[^<>]*>/gi)
const dropFigureEndsOfBlocks = replace(/<\/figure><\/div>/gi)
const dropEditorBlocks = replace(/<div class="se-component [^<>]*>/gi)
const dropTableAttributes = replace(/<table\b[^<>]*><tbody/gi, '<table><tbody')
const dropPictureContainers = replace(/<span class="se-component se-image-container [^<>]*><a/gi, '<a')
const dropFigureEnds = replace(/<\/figure>/gi)
const dropEmptyParagraphs = replace(/<p(?: [^<>]*)?><br ?\/?><\/p>/gi)

/** Takes away what the web editor puts around its pictures, films and tables. */
export const dropEditorMarkup = inOrder(
  dropFloatingVideos,
  dropFigureStarts,
  dropFigureEndsOfBlocks,
  dropEditorBlocks,
  dropTableAttributes,
  dropPictureContainers,
  dropFigureEnds,
  dropEmptyParagraphs,
)

/**
 * Tidies the web editor's markup; pictures keep all but their style. Scripts stay too: draw the result with `SafeHtml`,
 * or pass it through `cleanHtml` for a web page.
 */
export const convertHTMLContent = inOrder(linkPictures, dropEditorMarkup)

/** The component library's form keeps tables, picture containers and empty paragraphs as they are. */
export const convertHTMLContentLibrary = inOrder(
  linkPictures,
  dropFloatingVideos,
  dropFigureStarts,
  dropFigureEndsOfBlocks,
  dropEditorBlocks,
  dropFigureEnds,
)

/** Keeps two people who are named one after the other apart, by an underscore that nobody sees. */
export const formatSpaceComment = (html?: string | null) =>
  html
    ?.replace(/<\/a>&nbsp; {0,2}(?=<a)/g, '</a><span style="color: transparent">_</span>')
    .replace(/<\/a>&nbsp; /g, '</a> ')
