import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ForumGroup } from '@/services/ic/group'
import { store } from '@/store'
import { canLeave, canManage } from './rights'

type GroupOptionsProps = {
  group?: ForumGroup
  isOpen: boolean
  onClose: () => void
  onLeave: (group: ForumGroup) => void
  onRemoved?: () => void
}

export function GroupOptions({ group, onLeave, onRemoved, ...sheet }: GroupOptionsProps) {
  if (!group) return null
  const isManager = canManage(group)
  const remove = () => open('RemoveGroups', { id: group.id, colleague: store.getState().app.colleague, onRemoved })
  return (
    <OptionSheet
      {...sheet}
      title={group.name}
      options={[
        isManager && {
          title: 'Chỉnh sửa thông tin',
          icon: 'pencil_02',
          onPress: () => open('CreateGroups', { data: group }),
        },
        isManager && {
          title: 'Thêm thành viên',
          icon: 'users_plus',
          onPress: () => open('AddEmployList', { data: group }),
        },
        canLeave(group) && { title: 'Rời khỏi nhóm', icon: 'log_out_01', onPress: () => onLeave(group) },
        isManager && { title: 'Xóa nhóm', icon: 'trash', color: colors.red, onPress: remove },
      ]}
    />
  )
}
