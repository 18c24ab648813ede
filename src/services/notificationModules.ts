import { isOurService } from '../core/hosts.ts'
import { settings } from '../core/settings.ts'

type Module = [id: number, title: string, header: string, icon: string]

/** The numbers by which notifications, links and comments name a feature. */
const modules: Module[] = [
  [-1, 'Hệ thống khác', '', 'icon_another_system_background'],
  [1, 'Hệ thống', 'Hệ thống', 'icon_noti_works_background'],
  [2, 'Giao tiếp nội bộ', 'Giao tiếp nội bộ', 'icon_noti_works_background'],
  [3, 'Nhân sự', 'Nhân sự', 'icon_noti_hrm_background'],
  [4, 'Quy trình phê duyệt', 'Phiếu yêu cầu', 'icon_noti_request_background'],
  [5, 'Công việc', 'Công việc', 'icon_noti_works_background'],
  [7, 'Ngân sách', 'Quản trị ngân sách', 'icon_noti_cash_background'],
  [9, 'Lắng nghe nhân viên', 'Lắng nghe nhân viên', 'icon_noti_ticket_internal_background'],
  [10, 'Chăm sóc khách hàng', 'Chăm sóc khách hàng', 'icon_noti_ticket_external_background'],
  [11, 'Nhật ký thay đổi', 'Nhật ký thay đổi', 'icon_noti_history_change_background'],
  [12, 'Diễn đàn', 'Diễn đàn', 'icon_noti_discuss_background'],
  [13, 'Đặt tài nguyên', 'Đặt tài nguyên', 'icon_noti_booking_background'],
  [14, 'Thông báo công ty', 'Thông báo', 'icon_noti_notification_background'],
  [15, 'Bảo trì', 'Dịch vụ bảo trì', 'icon_noti_maintent_background'],
  [16, 'Dịch vụ hàng hóa', 'Dịch vụ SCM', 'icon_noti_scm_background'],
  [17, 'Hỗ trợ kỹ thuật', 'Dịch vụ IoT', 'icon_noti_iot_background'],
  [18, 'Chấm điểm', 'Chấm điểm dịch vụ', 'icon_noti_checkPoint_background'],
  [19, 'Triển khai', 'Triển khai chương trình', 'icon_noti_deploy_background'],
  [20, 'Triển khai mới', 'Triển khai mới', 'icon_noti_deploy_new_background'],
  [21, 'Hộp thư', 'Thư nội bộ', 'icon_noti_mail_background'],
  [22, 'Quản lý rủi ro', 'Quản lý rủi ro', 'icon_noti_rm_ticket__background'],
  [24, 'Học tập', 'Học tập & Phát triển', 'icon_noti_lnd_background'],
  [25, 'Tuyển dụng', 'Tuyển dụng', 'icon_noti_recruit_background'],
  [26, 'Xếp ca', 'Sắp xếp công ca', 'icon_noti_background_rpzk'],
  [30, 'Vận hành thông minh', 'Vận hành thông minh', 'icon_noti_background_KWF'],
  [31, 'Tạp chí', 'Tạp chí', 'icon_background_magazine'],
  [32, 'Tài liệu', '', 'icon_background_drive'],
  [33, 'Chữ ký Quorvane', '', 'icon_noti_esign'],
  [100, 'Hệ thống', 'Hệ thống', 'icon_noti_works_background'],
]

const find = (module: unknown) => modules.find(([id]) => id === module) ?? ['', '', '', 'icon_none_noti']

/** Title and icon of a module in the notification centre; the icon is a name of the older icon set. */
export function getTitle_Noti(module: unknown) {
  const [, title, , icon] = find(module)
  return { title, icon }
}

/** The component library's titles, which come without an icon. */
export function getNotificationHeader(module: unknown) {
  const [, , title] = find(module)
  return { title, icon: '' }
}

/** Services that serve one module each. */
const modulesOfHosts = new Map([
  ['eform', 4],
  ['bms', 7],
  ['tavro', 30],
  ['bpm', 30],
])
const modulesOfHr: [path: string, module: number][] = [
  ['rpzk', 26],
  ['shift/register', 26],
  ['signature', 33],
]
/** How the path of a page begins on the services that many modules share. */
const modulesOfPaths: [path: string, module: number][] = [
  ...modulesOfHosts,
  ...modulesOfHr,
  ['hr', 3],
  ['tasks_v2', 5],
  ['task/', 5],
  ['tfticket', 9],
  ['tfexticket', 10],
  ['forum', 12],
  ['group', 12],
  ['bookings', 13],
  ['announcements', 14],
  ['maintenance', 15],
  ['scm', 16],
  ['iot', 17],
  ['servicepoint', 18],
  ['deploy', 20],
  ['internal_mail', 21],
  ['rmticket', 22],
  ['lnd', 24],
  ['drive', 32],
  ['folder/', 32],
]

/** The module to which a page of our services belongs; null for strangers and for pages of no module. */
export function convertLinkToModule(link: string): number | null {
  if (!isOurService(link)) return null
  const { host, pathname } = new URL(link)
  const service = host.slice(0, -settings.apiHost.length - 1)
  const within = (paths: typeof modulesOfPaths) => paths.find(([path]) => pathname.startsWith(`/${path}`))?.[1]
  if (service === 'hr') return within(modulesOfHr) ?? 3
  return modulesOfHosts.get(service) ?? within(modulesOfPaths) ?? null
}
