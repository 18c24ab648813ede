import { View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { BT_Share } from './BT_Share'
import { CommentBar } from './CommentBar'
import { Comments } from './Comments'
import { useComments } from './useComments'

/** Hà, of the sandbox's people. */
const creator = 200000000103

/** The showcase's item with a thread: what a feature's screen writes to have one. */
export default function CommentsPage({ route: { params } }: ScreenProps<'GalleryComments'>) {
  const link = `${serviceOrigin('tasks')}/showcase/comments`
  const thread = useComments({
    token: 'showcase',
    link,
    module: 1,
    moduleName: 'task',
    about: 'phiếu khai trương KT-12',
    tell: { to: [creator], text: 'đã bình luận trong phiếu khai trương KT-12' },
    ...params,
  })
  return (
    <Screen
      title="Phiếu có bình luận"
      scrolls
      scrollRef={thread.scrollRef}
      onRefresh={thread.reload}
      footer={thread.hasBar && <CommentBar thread={thread} />}
    >
      <Card title="Khai trương quầy mới · KT-12">
        <Text color={colors.text.secondary} text="Các cửa hàng bày quầy theo mẫu và báo lại trước ngày mở bán." />
        <View style={commonStyle.rowCenter}>
          <BT_Share link={link} message="Phiếu khai trương KT-12" />
        </View>
      </Card>
      <Comments thread={thread} />
    </Screen>
  )
}
