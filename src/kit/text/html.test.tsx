import { screen } from '@testing-library/dom'
import { ConvertText } from '@/published/widgets/text/ConvertText'
import { convertHTMLContent, convertIframeYoutube, convertYoutubeLinkEmbed } from '@/published/widgets/text/convertHTML'
import { draw, pass, user } from '../../../tests/draw'
import { settingApp } from '../settingApp'
import { ContentExpander } from './ContentExpander'
import { ParseHTML } from './ParseHTML'

const picture = '<img src="https://x/a">'
const linked = `<a href="https://x/a" >${picture}</a>`
const tikTok = (digits: string) => `<iframe width="1" src="https://www.tiktok.com/embed/v2/${digits}"></iframe>`
test.each([
  ['a picture in a link', '<a href="b"><img alt="c" src="https://x/a" width="9"></a>', `<a href="b">${picture}</a>`],
  ['a picture in a paragraph', '<p><img alt="c" src="http://x/a"></p>', `<p>${linked}</p>`],
  ['a picture without "https:"', '<p><img src="//x/a"></p>', `<p>${linked}</p>`],
  ['a picture behind a word', `<p>a${picture}</p>`, `<p>a${picture}</p>`],
  ['a picture in single quotes', "<p><img src='https://x/a'></p>", "<p><img src='https://x/a'></p>"],
  ['a script for a picture', '<p><img src="javascript:a()"></p>', '<p><img src="javascript:a()"></p>'],
  ['12 digits of TikTok', tikTok('1'.repeat(12)), tikTok('1'.repeat(12))],
  [
    '19 digits of TikTok',
    tikTok('1'.repeat(19)),
    `<iframe width="${settingApp.width_32}" height="720" src="https://www.tiktok.com/embed/${'1'.repeat(19)}" ></iframe>`,
  ],
  ['an empty paragraph', 'a<P><BR></P>', 'a'],
  ['nothing', undefined, undefined],
])('the web editor’s markup: %s', (_, html, expected) => {
  expect(convertHTMLContent(html)).toBe(expected)
})

test('the component library leaves addresses without "https:" alone', () => {
  expect(convertHTMLContent('<p><img src="//x/a"></p>', { addsProtocol: false })).toBe(
    '<p><a href="//x/a" ><img src="//x/a"></a></p>',
  )
})

test('200 KB of broken tags are tidied in no time', () => {
  const start = performance.now()
  const tags = [
    '<p ',
    '<table ',
    '<figure ',
    '<iframe ',
    '><img ',
    '<div class="se-component se-video-container __se__float-left">',
  ]
  convertIframeYoutube(`<iframe a src="https://${'youtube'.repeat(30_000)}" b>`)
  for (const tag of tags) convertIframeYoutube(convertHTMLContent(tag.repeat(200_000 / tag.length)))
  expect(performance.now() - start).toBeLessThan(5000)
})

test('films of YouTube', () => {
  const film = (attributes: string) => `<iframe ${attributes}></iframe>`
  const first = film('src="https://www.youtube.com/embed/a"')
  const nameless = film('width="1" src="https://youtube.com/embed/b"')
  const html = `${first}${film('width="1" src="https://www.youtube.com/embed/c?d=1"')}${nameless}`
  expect(convertIframeYoutube(html)).toEqual({ ids: ['c'], html: `${first}[[youtube]]${nameless}` })
  expect(convertYoutubeLinkEmbed(`a ${film('src="https://www.youtube.com/embed/b?autoplay;c" d')}`)).toBe(
    `a ${film('src="https://www.youtube.com/watch?v=b?c" autoplay="false" d')}`,
  )
})

test('typed text becomes markup that shows it', () => {
  expect(ConvertText.convertToHtmlString(ConvertText.changeValue('a < b\n<script>'))).toBe(
    '<div><p><span>a &lt; b<br/>&lt;script&gt;</span></p></div>',
  )
})

test('a pressed link goes to the screen that wants it', async () => {
  const press = jest.fn()
  await draw(<ParseHTML content={`<a href="https://x/a%5C%22">Xem</a>`} onPressHandler={press} />)
  await user.click(screen.getByText('Xem'))
  expect(press).toHaveBeenCalledWith('https://x/a')
})

test.each([
  [100, 1000],
  [101, 1200],
])('a text of %i letters shows after %i ms', async (letters, wait) => {
  const text = 'ă'.repeat(letters)
  await draw(<ContentExpander value={text} />)
  await pass(wait - 1)
  expect(screen.queryByText(text)).toBeNull()
  await pass(1)
  expect(screen.getByText(text)).toBeVisible()
})
