import type { StyleProp, TextStyle } from 'react-native'
import { Text } from './Text'

const paragraph =
  'Buổi sáng ở văn phòng bắt đầu bằng một tách cà phê và vài câu chuyện ngắn. Người đến sớm mở cửa sổ, tưới mấy chậu cây rồi xem lại việc của ngày hôm qua. Đến giờ, cả phòng ngồi vào bàn; chỉ còn tiếng gõ phím và thỉnh thoảng một tiếng cười. Gần trưa, ai đó hỏi hôm nay ăn gì, và câu hỏi ấy luôn mất nhiều thời gian hơn mọi cuộc họp. '

export const LOREM_IPSUM = paragraph.repeat(16).trim()

/** Filler text for trying a sheet out. */
export const LoremIpsum = ({ style = {}, words = 1000 }: { style?: StyleProp<TextStyle>; words?: number }) => (
  <Text style={style} text={LOREM_IPSUM.split(' ').slice(0, words).join(' ')} />
)
