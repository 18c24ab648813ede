import { showAlert } from '@/core/messages/alert'

/** A second device has saved a draft with other content. Only its writer knows which of the two is to stay. */
export const askWhichDraft = (openOther: () => void, ownText: string, keepOwn: () => void) =>
  showAlert(
    'Bản nháp đã được lưu với nội dung khác trên một thiết bị khác.',
    [
      { text: 'Để sau' },
      { text: 'Mở nội dung đó', onPress: openOther },
      { text: ownText, isDestructive: true, onPress: keepOwn },
    ],
    'Bản nháp đã thay đổi',
  )
