import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'

/** The page of somebody who may put neither Zalo nor Telegram on the card. */
export const NoChannels = ({ title }: { title: string }) => (
  <Screen title={title} backIcon="x_close" isWhite>
    <StateView
      icon="lock"
      title="Chưa có kênh liên hệ nào được mở cho bạn"
      text="Vui lòng liên hệ người quản trị để thêm Zalo hoặc Telegram vào danh thiếp."
    />
  </Screen>
)
