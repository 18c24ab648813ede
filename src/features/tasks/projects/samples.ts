/*
 * Gives the project routes sample params and, for some, the name of the user to open them as.
 * Creating a project and managing its members share one sample project, and the member list starts
 * with one follower already active.
 */
import type { Samples } from '../../../navigation/routes'

const item = { id: 'p1', name: 'Khai trương cửa hàng Thủ Đức' }
const follower = { zeniId: 200000000103, fullName: 'Lê Thu Hà', jobtitleName: 'Chuyên viên', departmentName: 'Nhân sự' }

export const samples: Samples = {
  ProjectListScreen: { as: 'Bình' },
  CreateProjectScreen: { as: 'Bình', params: { item, from: 'projectList' } },
  ManageMemberScreen: { as: 'Bình', params: { item, from: 'projectList' } },
  MemberListScreen: {
    params: {
      fromTask: true,
      received: {
        title: 'Người theo dõi',
        subTitle: 'Danh sách người theo dõi',
        active_item: [follower],
        get_all_employee: true,
      },
    },
  },
  StaffListScreen: { params: { key: 'assignTo', title: 'Người thực hiện', get_all_employee: true } },
  AddMemberScreen: {},
  TaskReportScreen: { as: 'Bình' },
}
