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

export const renameMode = ({ type }: DocumentItem): EModalScreen =>
  type === ETypeDoc.file
    ? EModalScreen.changeNameFile
    : type === ETypeDoc.link
      ? EModalScreen.changeNameFileLink
      : EModalScreen.changeNameFolder
