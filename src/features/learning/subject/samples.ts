import { serviceOrigin } from '../../../core/hosts.ts'
import type { Samples } from '../../../navigation/routes'

const lecturer = { zeniId: 200000000115, fullName: 'Vũ Hữu Nghĩa' }
const subject = {
  id: 'team',
  code: 'NS102',
  name: 'Làm việc nhóm',
  categoryName: 'Con người và quản lý',
  learningType: 2,
  version: 1,
  passingScore: 70,
  publicationDate: '2025-03-03T02:00:00',
  descriptions: '<p>Môn <b>Làm việc nhóm</b> dành cho nhân viên An Phú.</p>',
  author: lecturer,
}
const teaching = { id: 'team-team', subjectId: 'team', lecturerId: lecturer.zeniId, lecturerName: lecturer.fullName }
const result = { status: 2, learningResult: 1, averagePoint: 90 }
const turn = {
  ...result,
  id: 'team-team-student0',
  learningType: 2,
  createByStudent: { zeniId: 200000000101, fullName: 'Nguyễn Thị An' },
  createdAt: '2025-04-01T02:00:00',
  completeDate: '2025-04-08T04:30:00',
  classroom: { id: 'team', name: 'Làm việc nhóm K7', lecturerBySubject: teaching },
}
const myLearningTurnLists = [{ ...result, learningTurnId: turn.id, publicationDate: subject.publicationDate }]

export const samples: Samples = {
  SubjectDetailScreen: { params: { subject_id: 'security' } },
  SubjectDetailVersionScreen: { params: { subject_id: 'fire-old', isLatestVersion: true } },
  SubjectLearningTurn: { params: { data: turn, version: subject } },
  SubjectMoreInfo: { params: { data: subject } },
  SubjectRequirement: {
    params: {
      data: {
        id: 'lead',
        isManagerAssigned: true,
        subJectRequired: [
          { id: 'fire', name: 'Phòng cháy chữa cháy' },
          { id: 'cashier', name: 'Nghiệp vụ thu ngân' },
        ],
        passedSubjects: [{ subjectId: 'fire', isPassed: true }],
      },
    },
  },
  SubjectDocument: {
    params: {
      data: [
        { name: 'Sổ tay nhân viên cửa hàng.pdf', url: `${serviceOrigin('static')}/lnd/handbook.pdf`, size: 52_849 },
      ],
    },
  },
  SubjectQuestionAndAnswer: { params: { data: { id: 'service', name: 'Kỹ năng phục vụ khách hàng' } } },
  MoreInfoVersion: { params: { data: subject, learningTurn: turn, myLearningTurnLists } },
  SubjectRating: { params: { subject_id: 'fire', subject_name: 'Phòng cháy chữa cháy' } },
  LecturerInfoScreen: { params: { data: teaching, version: subject, class_id: 'team' } },
}
