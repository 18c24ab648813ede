import { ScrollView } from 'react-native'
import type { AttachmentItem } from '@/services/files/attachment'
import { boundActions, useAppState } from '@/store'
import { Button } from '../buttons/Button'
import { Attachment } from '../media/Attachment'
import { ParseHTML } from '../text/ParseHTML'
import { Sheet } from './Sheet'

type Announcement = { title?: string; content?: string; attachments?: AttachmentItem[] }

/** Shows what `setDataTKVModal` gets: news about the system itself. */
export default function ModalNoti_TKV() {
  const news = useAppState(state => state.app.dataTKVModal) as Announcement | null
  const close = () => boundActions.setDataTKVModal(null)
  return (
    <Sheet isOpen={!!news} onClose={close} title={news?.title || 'Thông báo'}>
      <ScrollView contentContainerStyle={{ padding: 16, gap: 16 }}>
        <ParseHTML content={news?.content} />
        <Attachment attachments={news?.attachments} padding={0} />
      </ScrollView>
      <Button text="Đã hiểu" onPress={close} style={{ margin: 16 }} />
    </Sheet>
  )
}
