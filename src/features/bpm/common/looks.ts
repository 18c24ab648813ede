import type { IconName } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'
import { EFormStatus, ESearchEntityType } from '@/services/tavro/enums'

/** A white icon on a coloured circle. */
type Look<Value> = { value: Value; label: string; icon: IconName; backgroundColor: string }

export const formStatusConfig: Look<EFormStatus>[] = [
  { value: EFormStatus.draft, label: 'Bản nháp', icon: 'edit', backgroundColor: colors.gray60 },
  { value: EFormStatus.inProgress, label: 'Đang xử lý', icon: 'clock', backgroundColor: colors.blue60 },
  { value: EFormStatus.completed, label: 'Hoàn tất', icon: 'check', backgroundColor: colors.green70 },
  { value: EFormStatus.rejected, label: 'Bị từ chối', icon: 'x_close', backgroundColor: colors.red70 },
  { value: EFormStatus.canceled, label: 'Đã huỷ', icon: 'slash_circle', backgroundColor: colors.gray60 },
]

export const followerTypes: Look<ESearchEntityType>[] = [
  { value: ESearchEntityType.user, label: 'Nhân viên', icon: 'user', backgroundColor: colors.blue60 },
  { value: ESearchEntityType.department, label: 'Phòng ban', icon: 'building_01', backgroundColor: colors.green70 },
  { value: ESearchEntityType.jobtitle, label: 'Chức danh', icon: 'briefcase', backgroundColor: colors.purple70 },
  { value: ESearchEntityType.company, label: 'Tất cả nhân viên', icon: 'users', backgroundColor: colors.orange },
]
