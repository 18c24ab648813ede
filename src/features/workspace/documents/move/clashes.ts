import { type DocumentItem, ETypeDoc } from '@/services/ic/documents'
import { splitName } from '../modes'

/** What is to be moved, and what already has its name in the target. */
export type Move = { item: DocumentItem; rival?: DocumentItem }

/** The moves that bring the items among those `here`. What is here already stays as it is. */
export const movesTo = (here: DocumentItem[], items: DocumentItem[]): Move[] =>
  items
    .filter(item => !here.some(({ id }) => id === item.id))
    .map(item => ({ item, rival: here.find(({ name, type }) => name === item.name && type === item.type) }))

const nounsFor = (items: DocumentItem[]) => {
  if (items.length > 1) return ['các mục', 'Các mục']
  return items[0]?.type === ETypeDoc.folder ? ['thư mục', 'Thư mục'] : ['tập tin', 'Tập tin']
}

/** Asks whether these items may take the place of those with their names. */
export function replaceQuestion(items: DocumentItem[]) {
  const [noun, atStart] = nounsFor(items)
  const names = items.map(({ name }) => name).join(', ')
  // Folders aren't merged, as people know it from elsewhere.
  const loss = items.some(({ type }) => type === ETypeDoc.folder) ? ' Mọi tài liệu trong thư mục cũ sẽ bị xóa.' : ''
  return {
    title: `Thay thế ${noun} hiện có?`,
    text: `${atStart} “${names}" đã tồn tại ở thư mục này. Bạn có muốn thay thế bằng ${noun} mà bạn đang di chuyển không?${loss}`,
  }
}

/** "Báo cáo (bản cũ).pdf", or whatever number is free: the name of an item that steps aside. */
export function spareName(item: DocumentItem, here: DocumentItem[]) {
  const [stem, ending] = splitName(item)
  const nameFor = (number: number) => `${stem} (bản cũ${number > 1 ? ` ${number}` : ''})${ending}`
  let number = 1
  while (here.some(({ name }) => name === nameFor(number))) number++
  return nameFor(number)
}

export type Outcome = {
  moved: DocumentItem[]
  failed: DocumentItem[]
  /** Names under which old items are still in the target. */
  left: string[]
}

/** What the person reads when at least one item has arrived. */
export function movedText({ moved, failed, left }: Outcome, target: string) {
  const what = moved.length === 1 ? `"${moved[0]!.name}"` : `${moved.length} mục`
  return [
    `Đã di chuyển ${what} tới "${target}"`,
    failed.length && `${failed.length} mục không di chuyển được`,
    leftText(left),
  ]
    .filter(Boolean)
    .join('. ')
}

export const leftText = (left: string[]) => left.length > 0 && `Bản cũ vẫn còn với tên "${left.join('", "')}"`
