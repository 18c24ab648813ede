import { feature } from '@/navigation/routes'
import type { DocumentItem } from '@/services/ic/documents'
import type { SortOption } from './library/sorting'
import type { EModalScreen } from './modes'

declare module '@/navigation/routes' {
  interface Routes {
    /**
     * Without `dataId` the drive's own folder. `sort` is the order that the folder above had, `fileId` the file to which
     * a link leads.
     */
    DocumentLibrary: { dataId?: string; namePage?: string; sort?: SortOption['id']; fileId?: string } | undefined
    /** Creates in the folder `parentId`, or renames `item`. */
    ModalScreenDocument: { typeModal: EModalScreen; item?: DocumentItem; parentId?: string }
    /** `originRoute` is the folder in which the items are. */
    ModalMoveFile: { listMove: DocumentItem[]; originRoute: string; dataId?: string; namePage?: string }
  }
}

/** The company's drive: folders, files and links. */
export const documents = feature({
  routes: ['DocumentLibrary', 'ModalScreenDocument', 'ModalMoveFile'],
  sheets: ['ModalScreenDocument'],
  rising: ['ModalMoveFile'],
  screens: () => import('./screens'),
})
