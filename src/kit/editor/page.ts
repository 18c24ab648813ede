import { randomId } from '@/core/randomId'
import { filmPlayers } from '../html/addresses'
import { cleanHtml } from '../html/cleanHtml'
import { colors, fontFamily } from '../tokens'

type PageStart = { html: string; placeholder: string; height: number }

/** What the page tells, each time only what changed. */
export type PageMessage = {
  html?: string
  height?: number
  isFocused?: boolean
  /** The commands that are on where the caret stands. */
  active?: string[]
  /** How far down the caret is. */
  caret?: number
  /** Pasted ones, each as an address that holds all of it. */
  pictures?: string[]
}

const style = `
body { margin: 0; overflow: hidden; font: 16px/26px ${fontFamily}, system-ui, Arial, sans-serif; color: ${colors.text.primary}; }
#text { box-sizing: border-box; padding: 12px 16px; outline: 0; overflow-wrap: break-word; overflow-x: auto; }
#text.empty::before { content: attr(aria-placeholder); float: left; height: 0; color: ${colors.labels.placeholder}; pointer-events: none; }
p, ul, ol, blockquote { margin: 0 0 8px; }
h1 { margin: 0 0 8px; font-size: 24px; line-height: 36px; font-weight: 600; }
b, strong { font-weight: 600; }
a { color: ${colors.labels.accent}; text-decoration: none; }
img, iframe, video { max-width: 100%; }
figure { margin: 0; }
blockquote { padding-left: 12px; border-left: 3px solid ${colors.gray30}; }
table { border-collapse: collapse; }
td, th { padding: 8px; border: 1px solid #e1e1e1; }`

/** Plain script for the page; it may use whatever the web views of our oldest phones know. */
const script = `
const text = document.getElementById('text')
const tell = message => {
  const written = JSON.stringify(message)
  if (window.ReactNativeWebView) ReactNativeWebView.postMessage(written)
  else parent.postMessage(written, '*')
}

const isEmpty = () => !text.textContent.trim() && !text.querySelector('img, iframe, video, audio, table, hr, li')
const showWhetherEmpty = () => text.classList.toggle('empty', isEmpty())
text.innerHTML = start.html || '<p><br></p>'
text.setAttribute('aria-placeholder', start.placeholder)
text.style.minHeight = start.height + 'px'
showWhetherEmpty()
document.execCommand('defaultParagraphSeparator', false, 'p')

text.addEventListener('input', () => {
  showWhetherEmpty()
  tell({ html: isEmpty() ? '' : text.innerHTML })
})
const read = file => new Promise(done => {
  const reader = new FileReader()
  reader.onload = () => done(reader.result)
  reader.readAsDataURL(file)
})
/** An iPhone would put in an address that is good for this page alone. What comes with a text of its own names its pictures. */
text.addEventListener('paste', event => {
  const { files, types } = event.clipboardData
  const pictures = Array.from(files).filter(({ type }) => type.startsWith('image/'))
  if (!pictures.length || types.includes('text/html')) return
  event.preventDefault()
  Promise.all(pictures.map(read)).then(pictures => tell({ pictures }))
})
text.addEventListener('focus', () => tell({ isFocused: true }))
text.addEventListener('blur', () => tell({ isFocused: false }))
// It may stand in for one that the system has ended while people wrote.
tell({ isFocused: false, active: [] })
new ResizeObserver(() => tell({ height: text.offsetHeight })).observe(text)

const marks = ['bold', 'italic', 'underline', 'strikeThrough', 'insertOrderedList', 'insertUnorderedList']
/** The last selection: opening a dialog of the application takes it away. */
let place
let told
/** The focus that comes by itself scrolls nothing: the fields above the text stay in sight. */
let isOpening = false
/** Nor does a mark that is made longer: its end would run away from the finger. */
let isMarked = false
document.addEventListener('selectionchange', () => {
  const selection = getSelection()
  if (!selection.rangeCount || !text.contains(selection.anchorNode)) return
  place = selection.getRangeAt(0)
  const block = document.queryCommandValue('formatBlock')
  const active = marks.filter(mark => document.queryCommandState(mark)).concat(block || [])
  const node = selection.focusNode
  const box = place.getClientRects()[0] || (node.getBoundingClientRect ? node : node.parentNode).getBoundingClientRect()
  const isStill = isOpening || (isMarked && !selection.isCollapsed)
  const message = { active, caret: isStill ? undefined : Math.round(box.top) }
  isOpening = false
  isMarked = !selection.isCollapsed
  if (told === JSON.stringify(message)) return
  told = JSON.stringify(message)
  tell(message)
})

const run = (command, value) => {
  if (command === 'blur') return text.blur()
  if (command === 'focus') {
    isOpening = true
    text.focus({ preventScroll: true })
    if (value !== 'end') return
    getSelection().selectAllChildren(text)
    return getSelection().collapseToEnd()
  }
  text.focus()
  const selection = getSelection()
  if (place) {
    selection.removeAllRanges()
    selection.addRange(place)
  } else {
    selection.selectAllChildren(text)
    selection.collapseToEnd()
  }
  if (command === 'createLink' && selection.isCollapsed) {
    const link = document.createElement('a')
    link.href = link.textContent = value
    document.execCommand('insertHTML', false, link.outerHTML)
  } else document.execCommand(command, false, value)
}
addEventListener('message', event => {
  if (event.source !== parent) return
  const { font, weight } = event.data
  if (font) return new FontFace('Inter', font, { weight }).load().then(face => document.fonts.add(face))
  const { command, value } = JSON.parse(event.data)
  run(command, value)
})`

/** The page in which people write. No script runs there but ours, whatever the text brings along. */
export function editorPage({ html, ...rest }: PageStart) {
  const nonce = randomId()
  const start = JSON.stringify({ html: cleanHtml(html), ...rest }).replace(/</g, '\\u003c')
  return `<!doctype html><html lang="vi"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src http: https: data:; frame-src ${filmPlayers.join(' ')}; style-src 'unsafe-inline'; script-src 'nonce-${nonce}'">
<style>${style}</style></head>
<body><div id="text" contenteditable="true" role="textbox" aria-multiline="true"></div>
<script nonce="${nonce}">const start = ${start}${script}</script></body></html>`
}
