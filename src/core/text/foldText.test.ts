/*
 * Checks by example how Vietnamese text is folded, searched, ranked and highlighted, and how
 * links, numbers and file names are read. In the tables each row runs as a test of its own, with
 * inputs first and expected results last.
 */
import { checkTypeUrl, getFileType } from '../files/fileKinds'
import { highlightInclude, removeAccents, searchASCII, stringToASCII, wordsFirst } from './foldText'
import { formatNumber } from './formatNumber'
import { detectURL, splitURLFromString, withoutSentenceEnd } from './links'

test('folding keeps capitals or lowers them first', () => {
  // Capitals such as Đ and Ỷ are missing from the letter table, so they pass unchanged.
  expect(stringToASCII('Đường Nguyễn Huệ, Ỷ Lan')).toBe('Đuong Nguyen Hue, Ỷ Lan')
  expect(removeAccents('Đường Nguyễn Huệ, Ỷ Lan')).toBe('duong nguyen hue, y lan')
})

test('search without accents and capitals', () => {
  expect(searchASCII('Phòng Kế toán', 'ke toan')).toBe(true)
  expect(searchASCII('Phòng Kế toán', 'KẾ')).toBe(true)
  // NFD writes accents as separate signs; both sides are composed before they are compared.
  expect(searchASCII('Ngọc Ánh'.normalize('NFD'), 'Ngọc Ánh')).toBe(true)
  expect(searchASCII(null, 'ke')).toBe(false)
  expect(highlightInclude('Anh Nguyễn Văn', 'nguyen')).toEqual({
    startIndex: 4,
    subText: 'Anh ',
    textStart: 'Nguyễn',
    textEnd: ' Văn',
  })
  // Without a find the cut falls at the end of the text, so all of it is `subText`.
  expect(highlightInclude('An', 'nguyen')).toMatchObject({ startIndex: -1, subText: 'An', textStart: '' })
})

test.each([
  ['Hà', 'Phạm Duy|Hạnh Vũ|Vũ Thị Hà', 'Vũ Thị Hà|Hạnh Vũ|Phạm Duy'],
  ['huy ', 'Lê Thuỳ|Lê Huy', 'Lê Huy|Lê Thuỳ'],
])('whom %j means first', (search, names, expected) => {
  // For "Hà", "Vũ Thị Hà" holds the whole word (rank 0), "Hạnh Vũ" a beginning (1), "Phạm Duy"
  // neither (2).
  expect(wordsFirst(names.split('|'), search, name => name).join('|')).toBe(expected)
})

test.each([
  ['xem https://a.vn/b?c=1', true, true],
  ['xem example.com nhé', false, true],
  ['https://', false, false],
  [1.5, false, false],
])('a link in %j', (text, strict, loose) => {
  expect(detectURL(text)).toBe(strict)
  expect(detectURL(text, { notRequireProtocol: true })).toBe(loose)
})

test('a message is cut into words and links', () => {
  expect(splitURLFromString(' Xem\nở  https://a.vn/b ngay ')).toEqual([
    { value: 'Xem ở ', type: 0 },
    { value: 'https://a.vn/b', type: 1 },
    { value: 'ngay ', type: 0 },
  ])
  // Splitting nothing still yields one empty word, and each word gets a blank behind it.
  expect(splitURLFromString('')).toEqual([{ value: ' ', type: 0 }])
  expect(splitURLFromString(5, { splitCharacter: ';' })).toEqual([])
})

// A closing bracket at the end goes only if the address has no opening one.
test.each([
  ['https://a.vn/b, ', 'https://a.vn/b'],
  ['https://a.vn/b?c=1).', 'https://a.vn/b?c=1'],
  ['https://a.vn/Kho_(A)', 'https://a.vn/Kho_(A)'],
])('the address in %j', (word, address) => expect(withoutSentenceEnd(word)).toBe(address))

test.each([
  [25, '25'],
  [25.5, '25.50'],
  ['25.0', '25'],
  [0.001, '0.00'],
  [-1234567.5, '-1,234,567.50'],
  [undefined, '0'],
])('the number %s', (value, text) => expect(formatNumber(value)).toBe(text))

// The two functions answer independently: "a.heic" is "sketch" to one and "image" to the other.
test.each([
  ['Báo cáo.PDF', 'pdf', 'pdf'],
  ['a.heic', 'sketch', 'image'],
  ['a.mp3', 'sound', 'audio'],
  ['a.pdf?v=2', 'sketch', 'unknown'],
  ['pdf', 'sketch', 'unknown'],
  ['', 'sketch', undefined],
])('the kind of "%s"', (name, kind, type) => {
  expect(checkTypeUrl(name)).toBe(kind)
  expect(getFileType(name)).toBe(type)
})
