/*
 * Shows one fixed message with a bell, and loads nothing.
 */
import { StateView } from '../kit/StateView'

export default function Notification() {
  return <StateView title="Hiện không có thông báo nào" icon="bell" />
}
