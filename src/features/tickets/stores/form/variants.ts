import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { iotProfile } from '../shared/profiles/iot'
import { maintenanceProfile } from '../shared/profiles/maintenance'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import { scmProfile } from '../shared/profiles/scm'

export const storeTexts = { choose: 'Chọn đơn vị phát sinh phiếu', none: 'Không lấy được thông tin cửa hàng' }

/** What the form of one type says and shows. */
export type FormVariant = {
  profile: TicketTypeProfile
  title: string
  cancelQuestion: string
  cancelUpdateQuestion: string
  problemPlaceholder: string
  notePlaceholder: string
  noPictureText: string
  storePickerTitle: string
  loadingStoreText: string
  /** Labels of the store's row that are drawn grey. */
  greyStoreTexts: string[]
  /** Which fields a requester is asked. */
  asks: (field: TicketFormField) => boolean
  /** On completing, the handler answers the fields that the requester wasn't asked. */
  hasExtraFields?: boolean
  /** The setting's rule that a ticket needs a picture holds for its result too. */
  asksResultPicture?: boolean
  hasPriority?: boolean
  hasGuide?: boolean
  showsDefaultHandler?: boolean
}

export const maintenanceForm: FormVariant = {
  profile: maintenanceProfile,
  title: 'Tạo phiếu yêu cầu bảo trì',
  cancelQuestion: 'Bạn có chắc chắn huỷ phiếu yêu cầu \nbảo trì này?',
  cancelUpdateQuestion: 'Bạn có chắc chắn huỷ cập nhật phiếu yêu cầu \nbảo trì này?',
  problemPlaceholder: 'Vd: Máy lạnh bị chảy nước, cháy bóng đèn, rò rỉ nước, bong sơn...',
  notePlaceholder: 'Thêm ghi chú về kết quả bảo trì',
  noPictureText: 'Thêm hình ảnh, video thực tế vật dụng cần bảo trì,\n hình ảnh, video hỏng hóc...',
  storePickerTitle: 'Chọn đơn vị',
  loadingStoreText: 'Đang lấy thông tin đơn vị',
  greyStoreTexts: [storeTexts.choose, 'Đang lấy thông tin đơn vị'],
  asks: field => field.is_Show_On_Form,
  asksResultPicture: true,
  hasPriority: true,
  hasGuide: true,
}

export const scmForm: FormVariant = {
  profile: scmProfile,
  title: 'Tạo phiếu dịch vụ hàng hóa',
  cancelQuestion: 'Bạn có chắc chắn huỷ phiếu dịch vụ hàng hóa này?',
  cancelUpdateQuestion: 'Bạn có chắc chắn huỷ cập nhật phiếu dịch vụ hàng hóa này?',
  problemPlaceholder: 'Nhập vấn đề gặp phải',
  notePlaceholder: 'Thêm ghi chú về kết quả xử lý',
  noPictureText: 'Thêm hình ảnh, video thực tế vật dụng cần bảo trì,\n hình ảnh hỏng hóc...',
  storePickerTitle: 'Chọn đơn vị',
  loadingStoreText: 'Đang lấy thông tin đơn vị',
  greyStoreTexts: [storeTexts.choose, 'Đang lấy thông tin đơn vị'],
  asks: field => field.is_Show_On_Form,
  asksResultPicture: true,
  showsDefaultHandler: true,
}

export const iotForm: FormVariant = {
  profile: iotProfile,
  title: 'Tạo phiếu hỗ trợ kỹ thuật',
  cancelQuestion: 'Bạn có chắc chắn huỷ phiếu hỗ trợ kỹ thuật này?',
  cancelUpdateQuestion: 'Bạn có chắc chắn huỷ cập nhật phiếu hỗ trợ kỹ thuật này?',
  problemPlaceholder: 'Ví dụ: máy pos không hoạt động, máy in không in được giấy, rớt mạng wifi...',
  notePlaceholder: 'Thêm ghi chú về kết quả',
  noPictureText: 'Thêm hình ảnh, video thực tế',
  storePickerTitle: 'Đơn vị phát sinh',
  loadingStoreText: 'Đang lấy thông tin đơn vị phát sinh',
  greyStoreTexts: ['Đang lấy thông tin đơn vị phát sinh'],
  asks: field => field.is_Show_On_Form && field.is_Required,
  hasExtraFields: true,
  hasGuide: true,
  showsDefaultHandler: true,
}
