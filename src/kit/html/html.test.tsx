import { screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { navigation } from '@/navigation/navigate'
import { actions, store } from '@/store'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { cleanHtml } from './cleanHtml'
import { htmlPage } from './htmlPage'
import { SafeHtml } from './SafeHtml'
import { placeCells } from './tableLayout'
import { toBlocks } from './toBlocks'
import { withLinks } from './withLinks'

/** What stands on the page, with a bar between two views of text. */
const shownOf = async (html: string) => {
  await draw(<SafeHtml html={html} />)
  return [...document.querySelectorAll('[dir=auto]')].map(text => text.textContent).join('|')
}

test.each([
  ['nothing', ' ', ''],
  ['blanks of the source', '<p>\n  Một&nbsp; <b> hai </b> ba\n</p>', 'Một hai ba'],
  [
    'letters by their names',
    'L&ecirc; &#7879; &#x1EC7; &Dstrok;&abreve;&zcaron; &lt;b&gt; &amp;amp; &khong;',
    'Lê ệ ệ Đăž <b> &amp; &khong;',
  ],
  [
    'lines and an empty one',
    '<div>Một</div><div><br></div><div>Hai<br></div>Ba<br><br><br>Bốn',
    'Một\n\nHai\nBa\n\nBốn',
  ],
  ['empty paragraphs', '<p><br></p><p>&nbsp;</p><p>Một</p>', 'Một'],
  ['signs that are no tags', '3 < 5 và 7 > 2 <3', '3 < 5 và 7 > 2 <3'],
  ['raised digits', '80 m<sup>2</sup>, CO<sub>2</sub>', '80 m², CO₂'],
  ['lists in lists', '<ol start=3><li>a<li>b<ul><li>c</ul></ol>d', '3.|a|4.|b|•|c|d'],
  ['the web editor’s lists', '<ul><li>a</li><ul><li>b</li></ul></ul>', '•|a|•|b'],
  ['a table that arranges a mail', '<table><tr><td><table><tr><td>a<td>b</table></table>', 'a|b'],
  ['tags that were never closed', '<p><b>a<p>b<table><tr><td>c<td>d</table>e', 'a|b|c|d|e'],
  ['tags closed twice and crosswise', '</p></td><i><b>a</i></b></i>b</table>c', 'ab|c'],
  ['a text that was cut off', 'Một <b>hai</b> <a href="https://x', 'Một hai'],
  ['scripts and styles', 'a<script>alert("</p>")</script><style>b{}</style><svg><text>c</text></svg>d<!-- e -->', 'ad'],
  ['a drawing that closes itself', 'a<svg/>b<svg width="1" />c', 'abc'],
  ['names of the language', '<constructor>a</constructor><sup style="constructor:1">b', 'ab'],
])('draws %s', async (_, html, expected) => {
  expect(await shownOf(html)).toBe(expected)
})

const hr = serviceOrigin('hr')
test.each([
  ['a colleague', `${hr}/colleague/profile/200000000102`, 'card'],
  ['a colleague between quoted quotes', `\\"${hr}/colleague/profile/200000000102\\"`, 'card'],
  ['a page of ours', `${hr}/forum/5`, 'WebviewNotifi'],
  ['another site', 'https://example.vn/colleague/profile/5', 'browser'],
  ['a site with our name in its own', `${hr}.example.vn/colleague/profile/5`, 'browser'],
  ['an address without "https:"', '//example.vn', 'browser'],
  ['a phone number', 'tel:0901234567', 'browser'],
  ['a script', ' javascript:alert(1)', 'no link'],
  ['a hidden script', 'java&#10;script:alert(1)', 'no link'],
  ['a page within the address', 'data:text/html,<script>alert(1)</script>', 'no link'],
  ['a file', 'file:///etc/passwd', 'no link'],
])('a link to %s', async (_, address, expected) => {
  const opened: string[] = []
  window.open = () => opened.push('browser') as never
  Object.assign(navigation, {
    isReady: () => true,
    getRootState: () => ({ routeNames: ['WebviewNotifi'], routes: [] }),
    dispatch: ({ payload }: { payload: { name: string } }) => opened.push(payload.name),
  })
  store.dispatch(actions.setCardProfile(null))
  await draw(<SafeHtml html={`<a href='${address}'>Xem</a>`} />)
  const link = screen.queryByRole('link', { name: 'Xem' })
  if (link) await user.click(link)
  await drawn()
  if (store.getState().app.cardProfile) opened.push('card')
  expect(opened).toEqual(expected === 'no link' ? [] : [expected])
})

test.each([
  ['a picture', '<img src="//x.vn/a.png" alt="Bến">', 'button', 'Bến'],
  [
    'a picture that leads to itself',
    '<a href="http://x.vn/a.png"><img src="http://x.vn/a.png"></a>',
    'button',
    'Xem ảnh',
  ],
  ['a picture that leads elsewhere', '<a href="https://x.vn"><img src="https://x.vn/a.png"></a>', 'link', 'Xem ảnh'],
  ['YouTube', '<iframe src="//www.youtube.com/embed/abcdefghijk?a=1"></iframe>', 'link', 'Xem trên YouTube'],
  ['TikTok', '<iframe src="https://www.tiktok.com/embed/v2/1234567890123"></iframe>', 'link', 'Xem trên TikTok'],
  ['a film with its source', '<video controls><source src="https://x.vn/a.mp4"></video>', 'link', 'Xem trên x.vn'],
  ['another frame', '<iframe src="https://youtube.com@bad.vn/a"></iframe>', 'link', 'Xem trên bad.vn'],
])('%s can be pressed', async (_, html, role, name) => {
  await draw(<SafeHtml html={html} />)
  expect(screen.getByRole(role, { name })).toBeVisible()
})

test.each([
  '<img src="javascript:alert(1)">',
  '<img src=x onerror=alert(1)>',
  '<img src="https://x.vn/seen.gif" height=1>',
  '<iframe src="javascript:alert(1)">',
])('leaves out %s', html => {
  expect(toBlocks(html)).toEqual([])
})

test('a white text on our white page turns dark; on its own ground it stays', () => {
  const [text] = toBlocks('<p style="color: #fff">a<span style="background-color: navy">b</span></p>')
  expect(text).toMatchObject({ runs: [{ text: 'a' }, { text: 'b', style: { backgroundColor: 'navy' } }] })
  expect(toBlocks('<b style="color:#fff;background-color:navy">b</b>')).toMatchObject([
    { runs: [{ style: { color: '#fff' } }] },
  ])
})

test.each([
  ['rgba(0, 0, 0, 0.870588)', true],
  ['hsl(120, 50%, 25%)', true],
  ['navy', true],
  [`rgb(${'1'.repeat(100)})`, false],
  [`hsl(${'1'.repeat(100)}`, false],
])('the colour %s is taken: %s', (color, isTaken) => {
  const start = performance.now()
  const blocks = toBlocks(`<font color="${color}" bgcolor="${color}">a</font>`)
  expect(performance.now() - start).toBeLessThan(500)
  expect(JSON.stringify(blocks).includes(color)).toBe(isTaken)
})

test.each(['<td>', '<td rowspan=50>'])('a table of %s has no more cells than a text has views', cell => {
  const [table] = toBlocks(`<table><tr>${cell.repeat(10_000)}${'<tr><td>'.repeat(50)}</table>`)
  expect(table?.kind === 'table' && placeCells(table.rows).flat().length).toBeLessThan(5100)
})

test('a long text begins at once and is there to its end', async () => {
  await draw(<SafeHtml html={'<p>a</p>'.repeat(200)} />)
  expect(screen.getAllByText('a').length).toBeLessThan(100)
  for (let turn = 0; turn < 10; turn++) await pass(1)
  expect(screen.getAllByText('a')).toHaveLength(200)
})

const a = (address: string) => `<a href="${address}">${address}</a>`
test.each([
  ['<p>Xem https://a.vn/b?c=1&amp;d=2.</p>', `<p>Xem ${a('https://a.vn/b?c=1&amp;d=2')}.</p>`],
  ['&quot;http://a.vn&quot;<br/>1.5', `&quot;${a('http://a.vn')}&quot;<br/>1.5`],
  ['<a href="https://a.vn">https://a.vn</a>', '<a href="https://a.vn">https://a.vn</a>'],
  ...[
    '<img src="https://a.vn/b.png">',
    '<img alt="Kệ > 2 m" src="https://a.vn/b.png">',
    '<img alt="Kệ 5" dài" src="https://a.vn/b.png">',
    '<!DOCTYPE html PUBLIC "-//W3C//DTD XHTML 1.0//EN" "http://www.w3.org/TR/xhtml1.dtd">',
  ].map(tag => [tag, tag]),
])('the addresses in %s', (html, linked) => expect(withLinks(html)).toBe(linked))

const size = 200_000
test.each([
  'chữ ',
  'a',
  '<',
  '<a "',
  '<a b="',
  '<b>a</b><i>b</i>',
  '<p>a',
  '<div>',
  '<ul><li>',
  '<table><td>',
  '<b><td></i>',
  '<!--',
  '<script>',
  '<video><source ',
  '&#',
  '<br>a',
  '<td>a<tr>',
])('200 KB of %s take no time and few views', part => {
  const start = performance.now()
  const html = `<table>${part.repeat(size / part.length)}`
  expect(JSON.stringify(toBlocks(html)).match(/"text":/g)?.length ?? 0).toBeLessThan(10_000)
  cleanHtml(html)
  expect(performance.now() - start).toBeLessThan(5000)
})

test.each([
  [
    '<p onclick="a()" class="se-component x __se__float-left" data-size="1">a</p>',
    '<p class="se-component __se__float-left" data-size="1">a</p>',
  ],
  ['<b style="position: fixed; color: RED; width: url(a)">a', '<b style="color: red">a</b>'],
  [
    '<a href="javascript:a()" title=\'"><script>\'>a</a><script>b</script>',
    '<a title="&quot;&gt;&lt;script&gt;">a</a>',
  ],
  [
    '<p style="margin-top:-260px; height:1e8px; min-height:100vh; border-image:image-set(\'//a.vn\' 1x); padding:40px">a',
    '<p style="padding: 40px">a</p>',
  ],
  [
    '<span style="padding:300px; border:25em solid; font-size:900px; color:rgba(0, 0, 0, .5)">a<img height=9999999>',
    '<span style="color: rgba(0, 0, 0, .5)">a<img></span>',
  ],
  [
    '<p style="margin:0cm auto 8pt; text-indent:-18pt; line-height:107%; border:1px solid #1e90ff; width:100%">a',
    '<p style="margin: 0cm auto 8pt; text-indent: -18pt; line-height: 107%; border: 1px solid #1e90ff; width: 100%">a</p>',
  ],
  ['<big><big><big><b style="font-size:6em">a', '<big><big><b style="font-size: 96px">a</b></big></big>'],
  ['<p><ul><li>a</ul></p>1 < 2 &amp; 3', '<ul><li>a</li></ul>1 &lt; 2 &amp; 3'],
  ['<form><input onfocus=a() autofocus><math><mi>a</mi></math>b</form>', 'b'],
  ['<iframe src="https://bad.vn/login" width=999></iframe>', '<a href="https://bad.vn/login">bad.vn</a>'],
  [
    '<iframe src="//youtube.com/embed/abcde/../../redirect"></iframe>',
    '<iframe src="https://www.youtube.com/embed/abcde"></iframe>',
  ],
])('what goes into a web page: %s', (html, expected) => {
  expect(cleanHtml(html)).toBe(expected)
})

test("a page's title stays a text", () => {
  expect(htmlPage('', '</title><img>')).toContain('<title>&lt;/title&gt;&lt;img&gt;</title>')
})
