/*
 * Lists the files handed over in the route and opens a pressed one by its url. Nothing is loaded
 * here, so missing and empty data both end in the empty state.
 */
import { openFile } from '@/kit/media/openFile'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import type { ScreenProps } from '@/navigation/routes'
import { ItemFile } from '../../subject/ItemFile'

export default function AttachmentScreen({ route: { params } }: ScreenProps<'ClassAttachmentScreen'>) {
  return (
    <Screen title={params.title || 'File đính kèm'} scrolls isWhite>
      {!params.data?.length && <StateView title="Danh sách trống" icon="file" />}
      {params.data?.map((file, index) => (
        <ItemFile key={index} item={file} onItemPress={({ url }) => openFile(url)} />
      ))}
    </Screen>
  )
}
