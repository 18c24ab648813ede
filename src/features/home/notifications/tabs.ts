import type { IconName } from '@/kit/icons/Icon'

type NotiTab = {
  title: string
  icon: IconName
  /** The numbers of its modules, as the service wants them; empty for everything. */
  module: string
}

export const notiTabs: NotiTab[] = [
  { title: 'Tất cả', icon: 'inbox', module: '' },
  { title: 'Nhân sự', icon: 'users', module: '3,25,26,33' },
  { title: 'Thông báo công ty', icon: 'announcement', module: '14,31' },
  { title: 'Diễn đàn', icon: 'message_chat_square', module: '2,12' },
  { title: 'Hộp thư', icon: 'mail', module: '21' },
  { title: 'Phiếu và quy trình', icon: 'clipboard_check', module: '4,30' },
  { title: 'Phiếu hỗ trợ', icon: 'ticket', module: '9,10,15,16,17,18,22' },
  { title: 'Công việc', icon: 'briefcase', module: '5,13,32' },
  { title: 'Học tập', icon: 'graduation_hat', module: '24' },
  { title: 'Ngân sách', icon: 'wallet', module: '7' },
  { title: 'Triển khai', icon: 'rocket', module: '19,20' },
]

/** An entry has the icon of the tab where it can be found. What the system says about itself is in none. */
export const iconOf = (module: number | undefined): IconName =>
  notiTabs.find(tab => tab.module.split(',').includes(String(module)))?.icon ?? 'bell'
