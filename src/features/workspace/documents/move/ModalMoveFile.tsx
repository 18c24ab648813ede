import { Screen } from '@/kit/page/Screen'
import type { ScreenProps } from '@/navigation/routes'

/** Chooses the folder into which documents go. */
export default function ModalMoveFile({ route: { params } }: ScreenProps<'ModalMoveFile'>) {
  return <Screen title={params.namePage ?? 'Thư viện tài liệu'} isWhite />
}
