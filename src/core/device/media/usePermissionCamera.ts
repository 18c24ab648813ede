import { windowWidth } from '../screen/screenSize'
import { usePermission } from '../usePermission'
import { askCamera, askMicrophone } from './camera'

const refusal = 'Bạn chưa cho phép truy cập máy ảnh, vui lòng cho phép truy cập và khởi động lại ứng dụng'

const ratios = { '1:1': 1, '4:3': 4 / 3, '16:9': 16 / 9 }
type Ratio = keyof typeof ratios

/** Android's camera knows three shapes of picture: the one that fills the preview best. */
const ratioFor = (previewHeight: number) => {
  const distance = (ratio: Ratio) => Math.abs(ratios[ratio] - previewHeight / windowWidth)
  return (Object.keys(ratios) as Ratio[]).reduce((best, ratio) => (distance(ratio) < distance(best) ? ratio : best))
}

const askBoth = async () => (await askCamera()) && (await askMicrophone())

/** `withSound` asks for the microphone too, for videos. */
export function usePermissionCamera(initial?: boolean, skips?: boolean, withSound = false, previewHeight = 0) {
  const { ask: getPermissionCamera, ...state } = usePermission(withSound ? askBoth : askCamera, refusal, initial, skips)
  return { ...state, getPermissionCamera, ratioAndroid: ratioFor(previewHeight) }
}
