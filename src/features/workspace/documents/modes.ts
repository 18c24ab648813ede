import { type DocumentItem, ETypeDoc } from '@/services/ic/documents'

/** What "ModalScreenDocument" is opened for. */
export const EModalScreen = {
  createFolder: 0,
  createLink: 1,
  changeNameFolder: 2,
  changeNameFile: 3,
  changeNameFileLink: 4,
} as const
export type EModalScreen = (typeof EModalScreen)[keyof typeof EModalScreen]

export const modeTexts: Record<EModalScreen, { title: string; label: string; confirm: string; done: string }> = {
  0: { title: 'Tạo thư mục', label: 'Tên thư mục', confirm: 'Tạo', done: 'Tạo thư mục thành công' },
  1: { title: 'Tạo liên kết', label: 'Tên liên kết', confirm: 'Tạo', done: 'Tạo link thành công' },
  2: { title: 'Đổi tên thư mục', label: 'Tên thư mục', confirm: 'Đổi tên', done: 'Đổi tên thành công' },
  3: { title: 'Đổi tên file', label: 'Tên file', confirm: 'Đổi tên', done: 'Đổi tên thành công' },
  4: { title: 'Đổi tên liên kết', label: 'Tên liên kết', confirm: 'Đổi tên', done: 'Đổi tên thành công' },
}

export const renameMode = ({ type }: DocumentItem): EModalScreen =>
  type === ETypeDoc.file
    ? EModalScreen.changeNameFile
    : type === ETypeDoc.link
      ? EModalScreen.changeNameFileLink
      : EModalScreen.changeNameFolder

/** A file keeps its ending: people change what stands before it. */
export function splitName({ name, type, ext = '' }: DocumentItem): [stem: string, ending: string] {
  const ending =
    type === ETypeDoc.file && ext && name.toLowerCase().endsWith(ext.toLowerCase()) ? name.slice(-ext.length) : ''
  return [name.slice(0, name.length - ending.length), ending]
}
