import { Screen } from '../kit/Screen'
import { StateView } from '../kit/StateView'

export default function CardOfferService() {
  return (
    <Screen title="Mở thẻ ngân hàng" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
