/*
 * Shows the user's own forms; useListTools supplies both the header's tools and the filter that
 * the list follows.
 */
import { Screen } from '@/kit/page/Screen'
import { ListData } from './ListData'
import { useListTools } from './useListTools'

export default function Tab_Of_Me() {
  const { header, lists } = useListTools('ofMe')
  return (
    <Screen title="Phiếu phê duyệt của tôi" {...header}>
      <ListData type="created_by_me" {...lists} />
    </Screen>
  )
}
