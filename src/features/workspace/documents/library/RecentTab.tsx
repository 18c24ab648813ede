import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { formatLocalTime } from '@/core/time/formatTime'
import { PagedList } from '@/kit/lists/PagedList'
import type { DocumentItem } from '@/services/ic/documents'
import { Item } from '../Item'
import { successorOf, updateRecents, useRecents } from './recent'

type RecentTabProps = { goNewPage: (item: DocumentItem) => void; openModalMore: (item: DocumentItem) => void }

/** What the signed-in person has opened lately on this device. */
export const RecentTab = ({ goNewPage, openModalMore }: RecentTabProps) => {
  const openAgain = useAction(
    async (item: DocumentItem) => ({ data: await successorOf(item) }),
    ({ data }, item) => {
      if (data !== item) updateRecents([item.id])
      if (data) goNewPage(data)
      else ToastShow('error', `“${item.name}” không còn trong thư viện.`)
    },
  )
  return (
    <PagedList
      list={useRecents()}
      emptyText="Chưa mở tài liệu nào"
      emptyHint="File và liên kết bạn mở sẽ hiện ở đây trong 30 ngày."
      emptyIcon="clock"
      renderItem={item => (
        <Item
          item={item}
          facts={`Đã mở: ${formatLocalTime(item.openTime, 'DD/MM/YYYY HH:mm')}`}
          onPress={() => openAgain(item)}
          onMore={() => openModalMore(item)}
        />
      )}
    />
  )
}
