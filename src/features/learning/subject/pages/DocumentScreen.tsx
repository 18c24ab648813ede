/*
 * Lists a subject's files, each opened by a press, with an empty state where the list is empty,
 * null or undefined.
 */
import { openFile } from '@/kit/media/openFile'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import type { ScreenProps } from '@/navigation/routes'
import { ItemFile } from '../ItemFile'

export default function DocumentScreen({ route: { params } }: ScreenProps<'SubjectDocument'>) {
  const { title = 'Tài liệu', data: files } = params
  // The key joins URL and name, so one URL may appear twice under different names without a clash.
  return (
    <Screen title={title} scrolls isWhite>
      {files?.map(file => (
        <ItemFile key={`${file.url} ${file.name}`} item={file} onItemPress={({ url }) => openFile(url)} />
      ))}
      {!files?.length && <StateView icon="file_attachment" title="Danh sách trống" text="Môn học chưa có tài liệu." />}
    </Screen>
  )
}
