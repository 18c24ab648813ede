import { serviceOrigin } from '@/core/hosts'
import { encode } from '@/kit/html/entities'
import { readHtml } from '@/kit/html/readHtml'

/** Somebody who is mentioned. `key` is what stands for them in the value of the input. */
export type Mention = { fullName: string; zeniId: number; key: string }
/** What is being written: plain text in which the keys of `tags` stand. */
export type Draft<Tag extends Mention = Mention> = { value: string; tags: Tag[] }
export const emptyDraft: Draft<never> = { value: '', tags: [] }

/** What was typed while a comment was on its way begins the next one. */
export const withoutSent = (draft: Draft, sent: Draft): Draft =>
  draft.value.startsWith(sent.value) ? { ...draft, value: draft.value.slice(sent.value.length) } : draft

export const mentionKey = (fullName: string, id: number | string) => `@[${fullName}](${id})`

/** Text and mentions in turn. Keys are looked for as they are, so a name may hold any sign. */
function partsOf<Tag extends Mention>({ value, tags }: Draft<Tag>) {
  const parts: (string | Tag)[] = []
  let from = 0
  for (let at = value.indexOf('@['); at >= 0; at = value.indexOf('@[', Math.max(from, at + 1))) {
    const tag = tags.find(({ key }) => value.startsWith(key, at))
    if (!tag) continue
    parts.push(value.slice(from, at), tag)
    from = at + tag.key.length
  }
  return [...parts, value.slice(from)]
}

/** Those who still stand in the text, each once. */
export const tagsIn = <Tag extends Mention>(draft: Draft<Tag>) => [
  ...new Set(partsOf(draft).filter((part): part is Tag => typeof part !== 'string')),
]

const anchorOf = ({ zeniId, fullName }: Mention) => {
  const id = encode(String(zeniId))
  return `<a data-id="${id}" target="_blank" href="${serviceOrigin('hr')}/colleague/profile/${id}">${encode(fullName)}</a>`
}

/** The content that is stored. The newer threads wrap it in a `div`, the older ones in a `p`. */
export function draftToHtml(draft: Draft, wrapper: 'div' | 'p' = 'div') {
  if (!draft.value.trim()) return ''
  const inner = partsOf(draft).map(part =>
    typeof part === 'string' ? encode(part).replace(/\r?\n/g, '<br/>') : anchorOf(part),
  )
  return `<div><${wrapper}><span>${inner.join('')}</span></${wrapper}></div>`
}

const lines = new Set(['div', 'p', 'li', 'tr', 'blockquote', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'])

/** A stored content as its writer typed it. Other links keep their address, after their words. */
export function htmlToDraft(html: string | null | undefined): Draft {
  const tags: Mention[] = []
  let value = ''
  let isLineOver = false
  let link: { href: string; text: string } | undefined
  const write = (text: string) => {
    value += (isLineOver && value && !value.endsWith('\n') ? '\n' : '') + text
    isLineOver = false
  }
  const endLink = () => {
    if (!link) return
    const { href, text } = link
    link = undefined
    const id = /colleague\/profile\/(\d+)/.exec(href)?.[1]
    if (!id) return write(!href || text.includes(href) ? text : `${text} (${href})`)
    const key = mentionKey(text, id)
    if (!tags.some(tag => tag.key === key)) tags.push({ fullName: text, zeniId: Number(id), key })
    write(key)
  }
  readHtml(html ?? '', {
    text(text) {
      if (link) link.text += text
      else if (!isLineOver || text.trim()) write(text)
    },
    open({ name, attributes }) {
      if (name === 'a') {
        endLink()
        link = { href: attributes.get('href') ?? '', text: '' }
      } else if (name === 'br') write('\n')
      else if (lines.has(name) && value) isLineOver = true
    },
    close(name) {
      if (name === 'a') endLink()
      else if (lines.has(name)) isLineOver = true
    },
  })
  endLink()
  return { value, tags }
}

const shownPart = (part: string | Mention) => (typeof part === 'string' ? part : `@${part.fullName}`)

/** What the field shows: "@Trần Bình" in place of the key. */
export const shownText = (draft: Draft) => partsOf(draft).map(shownPart).join('')

/** The value between two places of the shown text. A mention that is cut is plain text from then on. */
function valueBetween(draft: Draft, from: number, to = Number.POSITIVE_INFINITY) {
  let end = 0
  const kept = partsOf(draft).map(part => {
    const [start, shown] = [end, shownPart(part)]
    end += shown.length
    if (typeof part !== 'string' && start >= from && end <= to) return part.key
    return shown.slice(Math.max(0, from - start), Math.max(0, to - start))
  })
  return kept.join('')
}

/** The draft after the field has reported its new text, and where its writer stands in it. */
export function typeInto<Tag extends Mention>(draft: Draft<Tag>, text: string) {
  const before = shownText(draft)
  const most = Math.min(before.length, text.length)
  let [start, tail] = [0, 0]
  while (start < most && before[start] === text[start]) start++
  while (tail < most && before[before.length - 1 - tail] === text[text.length - 1 - tail]) tail++
  const keeping = (head: number, rest: number) => {
    const caret = text.length - rest
    const value = valueBetween(draft, 0, head) + text.slice(head, caret) + valueBetween(draft, before.length - rest)
    // An accent is typed at the end of a word and changes a letter within it: "@binhf" becomes "@bình".
    const isCorrected = caret > head && before.length - rest > head
    const wordEnd = isCorrected ? text.slice(caret).search(/[\s@.,;:!?)]|$/) : 0
    return { draft: { value, tags: tagsIn({ ...draft, value }) }, caret: caret + wordEnd }
  }
  // An "@" typed before a mention looks the same as one typed into it: the reading that keeps the mention holds.
  const [late, early] = [keeping(start, Math.min(tail, most - start)), keeping(Math.min(start, most - tail), tail)]
  return early.draft.tags.length > late.draft.tags.length ? early : late
}

/** The name being typed before the caret: up to three words after an "@" that begins a word and no mention. */
export function keywordAt(draft: Draft, caret: number) {
  const last = partsOf({ ...draft, value: valueBetween(draft, 0, caret) }).at(-1) as string
  const typed = /(?:^|[\s(])@([^@]*)$/.exec(last)?.[1]
  const keyword = typed?.replace(/\s+/g, ' ').trim()
  return keyword !== undefined && keyword.split(' ').length < 4 ? keyword : undefined
}

/** Puts the mention in place of the name being typed. */
export function insertMention<Tag extends Mention>(draft: Draft<Tag>, caret: number, tag: Tag): Draft<Tag> {
  const at = shownText(draft).lastIndexOf('@', caret - 1)
  const value = `${valueBetween(draft, 0, at)}${tag.key} ${valueBetween(draft, caret).replace(/^ /, '')}`
  return { value, tags: tagsIn({ value, tags: [...draft.tags, tag] }) }
}
