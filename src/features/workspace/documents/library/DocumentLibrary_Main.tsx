import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ETypeDoc, mainFolder } from '@/services/ic/documents'
import { ButtonCreate } from '../upload/ButtonCreate'
import { FileProcess } from '../upload/FileProcess'
import { useUploads } from '../upload/useUploads'
import { useFolder } from './useFolder'

/** One folder of the company's drive. */
export default function DocumentLibrary_Main({ route: { params } }: ScreenProps<'DocumentLibrary'>) {
  const folderId = params?.dataId ?? mainFolder
  const folder = useFolder(folderId)
  const uploads = useUploads(folderId, folder.reload)
  return (
    <Screen title={params?.namePage ?? 'Thư viện tài liệu'} isWhite>
      <FileProcess uploads={uploads} />
      <PagedList
        list={folder}
        renderItem={item => (
          <Row
            title={item.name}
            onPress={() =>
              item.type === ETypeDoc.folder && open('DocumentLibrary', { dataId: item.id, namePage: item.name })
            }
          />
        )}
      />
      <ButtonCreate parentId={folderId} listDoc={folder.value ?? []} uploads={uploads} />
    </Screen>
  )
}
