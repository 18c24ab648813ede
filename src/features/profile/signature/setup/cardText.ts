import { removeAccents, searchASCII } from '@/core/text/foldText'
import { ECardType, type IdentityRecord, ISSUE_PLACE_ID_CCCD } from '@/services/hr/signature'

type Found = Partial<IdentityRecord>
type Place = { id: IdentityRecord['issuePlaceId']; name?: string | null }

const hasLineWith = (text: string, ...words: string[]) =>
  text.split('\n').some(line => words.some(word => searchASCII(line, word)))

const writtenDate = /\b\d\d[/.-]\d\d[/.-]\d{4}\b/g

/** The digits of each line, joined. A date counts by itself, or two on one line would make a card number. */
const digitStrings = (text: string) =>
  text
    .split('\n')
    .flatMap(line => [line.replace(writtenDate, ''), ...(line.match(writtenDate) ?? [])])
    .map(part => part.replace(/\D/g, ''))
    .flatMap(digits =>
      asDate(digits.slice(0, 8)) && asDate(digits.slice(8)) ? [digits.slice(0, 8), digits.slice(8)] : [digits],
    )

/** "12031998" gives "12-03-1998", and what is no date gives "". */
function asDate(digits = '') {
  const [, day, month, year] = /^(\d\d)(\d\d)((?:19|20)\d\d)$/.exec(digits) ?? []
  const isReal = new Date(Number(year), Number(month) - 1, Number(day)).getMonth() === Number(month) - 1
  return isReal ? `${day}-${month}-${year}` : ''
}

const datesIn = (text: string) => digitStrings(text).map(asDate).filter(Boolean)
const yearOf = (date: string) => Number(date.slice(-4))
const numberIn = (text: string, length: number) =>
  digitStrings(text)
    .findLast(digits => digits.length >= length)
    ?.slice(-length) ?? ''

/** What stands between two labels, which are looked for in a copy of the same length. A missing one is the start. */
const between = (text: string, copy: string, from: string, to: string) =>
  text.substring(copy.indexOf(from), copy.indexOf(to))

/** The upper-case words between the first two that hold a digit: on the older card, the number and the birth date. */
function upperCaseName(lines: string[]) {
  const words = lines
    .join(' ')
    .split(' ')
    .filter(word => word === word.toUpperCase())
  const [first = -1, second] = words.flatMap((word, place) => (/\d/.test(word) ? [place] : []))
  return words.slice(first + 1, second).join(' ')
}

function citizenFront(text: string, thisYear: number): Found {
  const folded = removeAccents(text)
  const nameLines = between(text, folded, 'ho va ten', 'gioi tinh').split('\n')
  const sex = between(text, text, 'Sex', 'Nationality') || between(text, folded, 'gioi tinh', 'quoc tich')
  const dates = datesIn(text).sort((one, other) => yearOf(one) - yearOf(other))
  const dateOfBirth = dates.find(date => yearOf(date) < thisYear) ?? ''
  return {
    type: ECardType.citizen,
    fullName: /name:.?\n(.+)/i.exec(text)?.[1] ?? upperCaseName(nameLines.filter(line => line && !line.includes('/'))),
    idNumber: numberIn(text, 12),
    dateOfBirth,
    expiredDate: dates.findLast(date => date !== dateOfBirth) ?? '',
    sex: searchASCII(sex, 'nam') ? 'Nam' : 'Nữ',
    issuePlaceId: ISSUE_PLACE_ID_CCCD,
  }
}

/** What the recognised text of a card's front says; nothing when it is no such front. */
export function readFront(text: string, thisYear: number): Found | undefined {
  if (hasLineWith(text, 'Identity Card', 'can cuoc')) return citizenFront(text, thisYear)
  if (!hasLineWith(text, 'chung minh nhan dan')) return undefined
  return {
    type: ECardType.older,
    fullName: upperCaseName(text.split('\n')),
    idNumber: numberIn(text, 9),
    dateOfBirth: datesIn(text).findLast(date => yearOf(date) < thisYear) ?? '',
  }
}

const writtenOut = (name: string) =>
  name
    .replace('QLHC', 'Quản Lý Hành Chính')
    .replace('TTXH', 'Trật Tự Xã Hội')
    .replace('ĐKQL', 'Đăng Ký Quản Lý')
    .replace('DLQG', 'Dữ liệu Quốc Gia')

/** The same for the back. Citizen cards come from a department ("Cục"), the older ones from a province. */
export function readBack(text: string, type: number, places: Place[], thisYear: number): Found | undefined {
  if (!hasLineWith(text, 'Personal identification', 'DẤU VẾT RIÊNG VÀ DỊ HÌNH')) return undefined
  const isCitizen = type === ECardType.citizen
  const issueDate = datesIn(text).findLast(date => yearOf(date) <= thisYear)
  const oneLine = text.replaceAll('\n', ' ')
  const place = places.find(
    ({ name }) =>
      name?.trim() && name.includes('Cục') === isCitizen && searchASCII(oneLine, isCitizen ? writtenOut(name) : name),
  )
  return { ...(issueDate && { issueDate }), ...(place && { issuePlaceId: place.id }) }
}

/** What the QR code of a citizen card says; nothing for any other code. */
export function readQr(text: string): Found | undefined {
  const [idNumber, , fullName, born, sex, , issued] = text.split('|')
  if (idNumber?.length !== 12 || issued === undefined) return undefined
  return {
    idNumber,
    fullName,
    dateOfBirth: asDate(born),
    sex,
    issueDate: asDate(issued.trim()),
    issuePlaceId: ISSUE_PLACE_ID_CCCD,
  }
}
