import { Screen } from '../kit/Screen'
import { StateView } from '../kit/StateView'

export default function GameWheelFortune() {
  return (
    <Screen title="Vòng quay may mắn" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
