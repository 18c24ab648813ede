import { GroupContentType, type GroupFields, GroupPrivacy, ThreadPermission } from '@/services/ic/group'
import { checkTypeGoup } from '../shared/groupVocabulary'

const { open, closed } = GroupPrivacy
const { admins, members } = ThreadPermission
const { project, talk, hobby, news, everybody } = GroupContentType

export const privacies = [
  {
    id: open,
    name: 'Nhóm mở',
    description: 'Bất kỳ ai trong công ty cũng có thể xem nhóm, thành viên của nhóm và bài viết của họ',
  },
  { id: closed, name: 'Nhóm kín', description: 'Những người không phải thành viên sẽ không thấy được nhóm' },
]

export const threadPermissions = [
  { id: members, name: 'Mọi thành viên' },
  { id: admins, name: 'Quản trị viên', description: 'Chỉ quản trị viên mới có thể tạo chủ đề mới' },
]

/** A default group holds the whole company: only somebody whose first role is "admin" is offered it. */
export const groupTypes = (roles?: string[]) =>
  [project, talk, hobby, news, ...(roles?.[0] === 'admin' ? [everybody] : [])].map(id => ({
    id,
    name: checkTypeGoup(id),
  }))

const presets: Record<number, Partial<GroupFields>> = {
  [project]: { avatar: 'document', type: closed, createThreadType: members },
  [talk]: { avatar: 'group', type: open, createThreadType: members },
  [hobby]: { avatar: 'sport', type: open, createThreadType: members },
  [news]: { avatar: 'information', type: open, createThreadType: admins },
  [everybody]: { avatar: 'cup', type: open, createThreadType: members },
}

/** What choosing a type sets, whatever was chosen before. */
export const handleSetAvatar = (contentType: number) => presets[contentType]

export function fieldsOf(group?: Partial<GroupFields> | null): GroupFields {
  const { name, description, type, contentType, createThreadType, avatar } = group ?? {}
  return { name: name ?? '', description: description ?? '', type, contentType, createThreadType, avatar }
}

export const isComplete = ({ name, type, contentType, createThreadType }: GroupFields) =>
  !!(name.trim() && type && contentType && createThreadType)
