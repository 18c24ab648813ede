/*
 * Shows the lecturer of a class as a row with a small avatar, which opens the person when pressed.
 */
import { Fact } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import type { Classroom } from '@/services/ic/learning/classroom'
import { classGeneralInfoArray } from '../../common/tables'
import { LearnerAvatar } from './LearnerAvatar'

export function LecturerRow({ classroom: { lecturer, lecturerId } }: { classroom: Classroom }) {
  // The class's own id goes first and the lecturer's fills in for null or undefined; with neither,
  // the row can't be pressed.
  const zeniId = lecturerId ?? lecturer?.zeniId
  return (
    <Fact
      label={classGeneralInfoArray.lecturer.label}
      icon={<LearnerAvatar person={{ zeniId, fullName: lecturer?.fullName }} size={20} />}
      text={lecturer?.fullName}
      onPress={zeniId ? () => showPerson(zeniId) : undefined}
    />
  )
}
