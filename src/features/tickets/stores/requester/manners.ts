import type { RatingForm } from '@/record/page/RatingSheet'
import { type BlockLook, iotBlocks, maintenanceBlocks, scmBlocks } from '../blocks/looks'

/** How the requester's detail differs between the types. */
export type RequestingManner = {
  look: BlockLook
  rating: Omit<RatingForm, 'title' | 'sendText'>
  /** The title has the ticket's name even before the ticket has loaded. */
  namesEarly?: boolean
  /** The page doesn't scroll to a new comment. */
  staysPut?: boolean
  /** A comment also reaches the others who open tickets for the unit. */
  tellsUnit?: boolean
}

const praise = ['Kết quả tốt! Cảm ơn team', 'Rất hài lòng! Cảm ơn team nhé!']
const praiseOr = (complaints: string[]) => (star: number) => (star >= 1 && star <= 3 ? complaints : praise)
const placeholder = 'Chia sẻ đánh giá của bạn về kết quả bảo trì'

export const maintenanceRequesting: RequestingManner = {
  look: maintenanceBlocks,
  rating: { placeholder, suggestions: praiseOr(['Không dọn dẹp sau bảo trì!', 'Chất lượng bảo trì không đảm bảo']) },
  namesEarly: true,
  staysPut: true,
}

export const scmRequesting: RequestingManner = {
  look: scmBlocks,
  rating: {
    placeholder,
    suggestions: praiseOr(['Thời gian xử lý còn chậm', 'Hàng hóa chưa đúng như yêu cầu']),
    stacksSuggestions: true,
  },
  tellsUnit: true,
}

export const iotRequesting: RequestingManner = {
  look: iotBlocks,
  rating: {
    placeholder: 'Chia sẻ đánh giá của bạn về kết quả xử lý',
    labels: ['Chưa đạt', 'Xử lý chậm', 'Bình thường', 'Đạt yêu cầu', 'Xuất sắc'],
    suggestions: praiseOr(['Thời gian xử lý còn chậm', 'Sự cố chưa được khắc phục triệt để']),
    stacksSuggestions: true,
  },
}
