import { webAddress } from '@/core/text/webAddress'
import { checkIconFile, checkTypeUrl, getIcon, getTypeDocUrl } from '@/services/ic/documentKinds'
import type { DocumentItem } from '@/services/ic/documents'
import { sizeText } from './facts'
import { type SortDirection, type SortKey, sortListData } from './library/sorting'
import { movesTo, replaceQuestion, spareName } from './move/clashes'

test.each([
  ['Mặt tiền.PNG', 'image', 'icon_image'],
  ['Liên hoan.JPEG', 'sketch', 'icon_other_file'],
  ['Dựng kệ.MPEG4', 'video', 'icon_media'],
  ['Bài hát.MPEG', 'audio', 'icon_other_file'],
  ['Hợp đồng.pdf.zip', 'zip', 'icon_zip'],
  ['Mẫu cũ.rar', 'rar', 'icon_zip'],
  ['.docx', 'word', 'icon_word'],
  ['docx', 'sketch', 'icon_other_file'],
])('%s is of the kind %s', (name, kind, icon) => {
  expect([checkTypeUrl(name), checkIconFile(checkTypeUrl(name)), getIcon({ ext: name })]).toEqual([kind, icon, icon])
})

test('folders, links and kinds that nobody knows yet', () => {
  expect([1, 2, 3, 9].map(type => getTypeDocUrl(type as 1))).toEqual(['folder', 'file', 'file_link', 'folder'])
  expect([getIcon({ type: 1 }), getIcon({ type: 3, ext: '.pdf' })]).toEqual(['icon_folder', 'icon_link'])
})

const file = (name: string, more: Partial<DocumentItem> = {}): DocumentItem => ({
  id: name,
  name,
  type: 2,
  ext: '.pdf',
  ...more,
})

test.each<[SortKey, SortDirection, string]>([
  ['name', 'up', 'a b c đ'],
  ['name', 'down', 'đ c b a'],
  ['time', 'up', 'b a c đ'],
  ['time', 'down', 'a b c đ'],
  ['size', 'up', 'c a b đ'],
  ['size', 'down', 'a c b đ'],
])('sorted by %s, %s', (key, direction, expected) => {
  const list = [
    file('c', { size: 20, updatedAt: 'hôm nọ' }),
    file('b', { updatedAt: '2031-03-02T01:00:00Z' }),
    file('đ'),
    file('a', { size: 3, updatedAt: '2031-03-01T23:00:00Z' }),
  ]
  expect(
    sortListData(list, key, direction)
      .map(({ name }) => name)
      .join(' '),
  ).toBe(expected)
})

test.each([
  [512, '1 KB'],
  [999 * 1024, '999 KB'],
  [1000 * 1024, '1,0 MB'],
  [1850 * 1024, '1,8 MB'],
  [25800 * 1024, '25 MB'],
])('%d bytes are %s', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text)
})

test.each([
  ['https://anphu.example/tin-tuc?id=1', 'https://anphu.example/tin-tuc?id=1'],
  [' anphu.example:8080/a ', 'https://anphu.example:8080/a'],
  ['HTTP://anphu.example', 'HTTP://anphu.example'],
  ['anphu', undefined],
  ['tin tức an.phú', undefined],
  ['https://an phu.example', undefined],
  ['javascript:alert(1.5)', undefined],
  ['java.script:alert(1)', undefined],
  ['file:///etc/hosts.txt', undefined],
  ['//anphu.example', undefined],
  [undefined, undefined],
])('as a web page, %s is %s', (typed, address) => {
  expect(webAddress(typed)).toBe(address)
})

test('names clash only among items of a kind, and never with the item itself', () => {
  const here = [file('Hợp đồng.pdf', { id: '1' }), file('Kệ.pdf', { id: '2' }), file('Mẫu', { id: '3', type: 1 })]
  const items = [
    file('Kệ.pdf', { id: '2' }),
    file('Hợp đồng.pdf', { id: '8' }),
    file('hợp đồng.pdf', { id: '9' }),
    file('Mẫu', { id: '7' }),
  ]
  expect(movesTo(here, items).map(({ item, rival }) => [item.id, rival?.id])).toEqual([
    ['8', '1'],
    ['9', undefined],
    ['7', undefined],
  ])
  expect(spareName(here[0]!, [...here, file('Hợp đồng (bản cũ).pdf')])).toBe('Hợp đồng (bản cũ 2).pdf')
})

test.each([
  [[file('A.pdf')], 'Thay thế tập tin hiện có?', 'Tập tin “A.pdf" đã', 'bằng tập tin mà'],
  [[file('Mẫu', { type: 1 })], 'Thay thế thư mục hiện có?', 'Thư mục “Mẫu" đã', 'bằng thư mục mà'],
  [[file('A.pdf'), file('B.pdf')], 'Thay thế các mục hiện có?', 'Các mục “A.pdf, B.pdf" đã', 'bằng các mục mà'],
])('replacing %j', (items, title, ...parts) => {
  const question = replaceQuestion(items)
  expect(question.title).toBe(title)
  for (const part of parts) expect(question.text).toContain(part)
})
