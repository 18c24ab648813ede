import { Row } from '@/kit/lists/Row'
import { Avatar } from '@/kit/people/Avatar'
import { getAvatarDefault } from '@/services/avatars'
import type { LecturerBySubject } from '@/services/ic/learning/classroom'

export function LecturerLine({ teaching: { lecturerId, lecturerName, lecturer } }: { teaching: LecturerBySubject }) {
  const { jobtitleName, departmentName } = lecturer?.mainPosition ?? {}
  return (
    <Row
      isLast
      left={<Avatar size={56} name={lecturerName} picture={getAvatarDefault(lecturerId)} />}
      title={lecturerName}
      text={[jobtitleName, departmentName].filter(Boolean).join(' · ') || 'Giảng viên'}
    />
  )
}
