import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  OverviewScreen: {},
  TabLearningSubject: {},
  AllListCourseScreen: { as: 'Nghĩa', params: { title: 'Môn phụ trách giảng dạy', role: 'lecturer' } },
  AllListClassScreen: {},
  AllListCertificateScreen: {},
  MyExamLists: {},
  CertificateInfoScreen: {
    params: {
      data: {
        id: 'certificate-newcomer',
        name: 'Chứng nhận Hoàn thành hội nhập',
        description: 'Do Phòng Nhân sự Tập đoàn An Phú cấp, có giá trị trong hai năm.',
        fromDate: '2025-03-14T03:00:00',
        toDate: '2027-03-14T03:00:00',
        settings: [
          { id: 'culture', type: 1, name: 'Hội nhập văn hoá An Phú', isPassed: true },
          { id: 'done', type: 2, name: 'Kiểm tra sản phẩm mới', isPassed: true },
        ],
      },
    },
  },
  ListSubjectScreen: {
    params: {
      title: 'Môn học gợi ý',
      list_type: 1,
      list: [{ id: 'service', name: 'Kỹ năng phục vụ khách hàng', learningType: 1, tabType: 1 }],
    },
  },
  ListClassScreen: {
    params: {
      title: 'Lớp đang học',
      list_type: 0,
      list: [{ id: 'sales', classroomId: 'sales', name: 'Bán hàng chuyên nghiệp K12' }],
    },
  },
}
