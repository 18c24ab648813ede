import { useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { type ForumGroup, GroupPrivacy } from '@/services/ic/group'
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
  const [isLeaving, setIsLeaving] = useState(false)
  if (!group) return null
  const isManager = canManage(group)
  const remove = () => open('RemoveGroups', { id: group.id, colleague: store.getState().app.colleague, onRemoved })
  return (
    <>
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
          canLeave(group) && { title: 'Rời khỏi nhóm', icon: 'log_out_01', onPress: () => setIsLeaving(true) },
          isManager && { title: 'Xóa nhóm', icon: 'trash', color: colors.red, onPress: remove },
        ]}
      />
      <ConfirmSheet
        isOpen={isLeaving}
        onClose={() => setIsLeaving(false)}
        title="Rời khỏi nhóm này?"
        text={
          group.type === GroupPrivacy.open
            ? 'Bạn có thể tham gia lại bất cứ lúc nào.'
            : 'Đây là nhóm kín: muốn quay lại, bạn cần được quản trị viên thêm vào.'
        }
        confirmText="Rời nhóm"
        isDestructive
        onConfirm={() => onLeave(group)}
      />
    </>
  )
}
