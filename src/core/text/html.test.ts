/*
 * Checks how the web editor's HTML is tidied: pictures become links, editor wrappers go, and
 * neighbouring names are kept apart. The fixtures build up on each other, so a change to `table`
 * or `linked` moves both the input or the expected texts of the tests that use it.
 */
import { convertHTMLContent, convertHTMLContentLibrary, formatSpaceComment } from './html'

/**
 * The "//" inside the data must survive: only one at the very start of an address gets "https:".
 */
const png = 'data:image/png;base64,iVBO//Rw0='
test.each([
  ['nothing', undefined, ''],
  [
    'an address without scheme',
    '<p>Ảnh: <img style="width: 9px" src="//static.x/a.png" alt="a > b"/></p>',
    '<p>Ảnh: <a href="https://static.x/a.png"><img src="https://static.x/a.png" alt="a > b"></a></p>',
  ],
  ['an embedded picture', `<img src='${png}'>`, `<a href="${png}"><img src="${png}"></a>`],
  ['script in an address', '<img src="javascript:base64()">', '<img src="javascript:base64()">'],
  ['a quote in an address', `<img src='https://x/"onclick="b'>`, 'href="https://x/&quot;onclick=&quot;b"'],
  [
    'a picture within a link',
    '<a href="b">xem <img src="https://x/a"></a>',
    '<a href="b">xem <img src="https://x/a"></a>',
  ],
])('pictures: %s', (_, html, expected) => {
  // A part is enough here, as the row with the quote names only the `href`.
  expect(convertHTMLContent(html)).toContain(expected)
})

const picture =
  '<span class="se-component se-image-container x"><figure style="a"><img src="https://x/a"></figure></span>'
const table = '<table class="b"><tbody><tr><td>1</td></tr></tbody></table>'
const linked = '<a href="https://x/a"><img src="https://x/a"></a></span>'
test('the shared form cleans more than the library form', () => {
  const html = `<div class="se-component t"><figure>${table}</figure></div><p><br></p>${picture}<p>Hết</p>`
  // The container's start can go only after linking and dropping the figure start, because its
  // pattern wants `<a` right behind the span.
  expect(convertHTMLContent(html)).toBe(`${table.replace(' class="b"', '')}${linked}<p>Hết</p>`)
  expect(convertHTMLContentLibrary(html)).toBe(
    `${table}<p><br></p><span class="se-component se-image-container x">${linked}<p>Hết</p>`,
  )
})

test('a floating video goes, the text between two of them stays', () => {
  const floating =
    '<div class="se-component se-video-container __se__float-left"><figure><iframe></iframe></figure></div>'
  const next = '<div class="se-component se-video-container __se__float-none"><figure>phim</figure></div>'
  // Each match stops at its own figure end, so the paragraph between the two videos is not
  // swallowed.
  expect(convertHTMLContent([floating, next, '<p>giữa</p>', floating, next].join(''))).toBe('phim<p>giữa</p>phim')
})

test.each([
  ['<a>An</a>&nbsp;  <a>Bình</a>', '<a>An</a><span style="color: transparent">_</span><a>Bình</a>'],
  ['<a>An</a>&nbsp; ơi', '<a>An</a> ơi'],
  [undefined, undefined],
])('names side by side: %s', (html, expected) => {
  expect(formatSpaceComment(html)).toBe(expected)
})
