import { Fact } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import type { Classroom } from '@/services/ic/learning/classroom'
import { classGeneralInfoArray } from '../../common/tables'
import { LearnerAvatar } from './LearnerAvatar'

export const LecturerRow = ({ classroom: { lecturer, lecturerId } }: { classroom: Classroom }) => (
  <Fact
    label={classGeneralInfoArray.lecturer.label}
    icon={<LearnerAvatar person={{ zeniId: lecturerId, fullName: lecturer?.fullName }} size={20} />}
    text={lecturer?.fullName}
    onPress={lecturerId ? () => showPerson(lecturerId) : undefined}
  />
)
