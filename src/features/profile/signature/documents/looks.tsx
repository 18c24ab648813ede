import { getFileType } from '@/core/files/fileKinds'
import { getIcon } from '@/core/files/files'
import { dayjs } from '@/core/time/day'
import { formatTime } from '@/core/time/formatTime'
import { Icon, type IconName } from '@/kit/icons/Icon'
import type { TagColor } from '@/kit/labels/Tag'
import { Avatar } from '@/kit/people/Avatar'
import { colors } from '@/kit/tokens'
import { getAvatarDefault } from '@/services/avatars'
import {
  ECardStatus,
  E_SignatureGenerateStatus as Status,
  E_SignatureEntityStatus as Step,
} from '@/services/hr/eSignatureCodes'
import type { SignatureOrder } from '@/services/hr/signatureDocument'

type StatusTags = Record<number, { text: string; color: TagColor }>

export const GET_TAG_GENERATE_BY_STATUS: StatusTags = {
  [Status.Processing]: { text: 'Đang xử lý', color: 'inProcess' },
  [Status.Rejected]: { text: 'Bị từ chối', color: 'negative' },
  [Status.Closed]: { text: 'Đã hủy bỏ', color: 'neutral' },
  [Status.Completed]: { text: 'Hoàn thành', color: 'positive' },
}

export const GET_TAG_ENTITY_BY_STATUS: StatusTags = {
  [Step.WaitProcessing]: { text: 'Chưa đến lượt', color: 'neutral' },
  [Step.Processing]: { text: 'Chờ ký', color: 'inProcess' },
  [Step.Rejected]: { text: 'Từ chối', color: 'negative' },
  [Step.Closed]: { text: 'Dừng ký', color: 'neutral' },
  [Step.Completed]: { text: 'Đã ký', color: 'positive' },
}

export const SIGNATURE_CARD_STATUS = [
  { id: ECardStatus.waiting, name: 'Chờ ký', color: colors.blue80, backgroundColor: colors.blue10 },
  { id: ECardStatus.edit, name: 'Cần sửa', color: colors.orange100, backgroundColor: colors.orange20 },
  { id: ECardStatus.signed, name: 'Đã ký', color: colors.green90, backgroundColor: colors.green10 },
  { id: ECardStatus.cancel, name: 'Đã hủy bỏ', color: colors.red80, backgroundColor: colors.red10 },
]

export const colorListOrder = [
  colors.blue60,
  colors.green60,
  colors.orange60,
  colors.purple60,
  colors.cyan60,
  colors.magneta60,
  colors.lime60,
  colors.red60,
  colors.yellow60,
]

export const actionLooks = {
  reject: { text: 'Từ chối', icon: 'hand', isDestructive: true },
  remove: { text: 'Hủy bỏ', icon: 'slash_circle', isDestructive: true },
  remind: { text: 'Nhắc nhở', icon: 'bell_ringing', isDestructive: false },
  download: { text: 'Tải xuống', icon: 'download', isDestructive: false },
} satisfies Record<string, { text: string; icon: IconName; isDestructive: boolean }>

/** By the service's codes, from 0. */
const tagColors: TagColor[] = [
  'Grey',
  'Blue',
  'Green',
  'Red',
  'Purple',
  'Yellow',
  'Orange',
  'Cyan',
  'Lime',
  'Ocean',
  'Magneta',
]
export const mappingDataColorTag = (typeColor?: number) => tagColors[typeColor ?? 0] ?? 'Grey'

export const timeText = (time?: string) => formatTime(time, 'HH:mm DD/MM/YYYY', true)

/** The colour of a deadline. */
export const checkDateExpire = (deadline?: string) =>
  deadline && dayjs.utc(deadline).isBefore(dayjs()) ? colors.labels.negative : colors.labels.secondary

export const getIconByExt = (fileExt?: string) =>
  fileExt ? <Icon name={getIcon(getFileType(`.${fileExt}`)) as IconName} size={20} /> : null

export const SignerAvatar = ({ user, size }: { user: SignatureOrder['user']; size: number }) => (
  <Avatar picture={user?.zeniId ? getAvatarDefault(user.zeniId) : undefined} name={user?.name} size={size} />
)
