import type { Samples } from '@/navigation/routes'

const [an, binh] = [200000000101, 200000000102]
const row = { zeniId: null, jobTitleId: null, time: null, processString: '', processStatus: 2 }
const stage = { ...row, processString: 'Chưa tiến hành', isWaiting: false }
const listProcess = [
  { ...row, titleRound: 'Tạo phiếu đăng ký', zeniId: an, time: '2031-03-03T02:15:00Z' },
  {
    ...stage,
    titleRound: 'Quản lý trực tiếp duyệt',
    configRoundId: 1,
    zeniId: binh,
    time: '2031-03-03T04:30:00Z',
    approveNote: 'Xong trước 21:00 nhé.',
  },
  { ...stage, titleRound: 'Quản lý cấp trên duyệt', configRoundId: 2, processString: '' },
  { ...stage, titleRound: 'Nhân sự xác nhận', configRoundId: 3, jobTitleId: 4, processStatus: 1 },
]

export const samples: Samples = {
  RegisterSignOT: {},
  ModalDataEmpScreen: { params: { newTitle: 'Người theo dõi', type: 'followers', dataChosen: [] } },
  ApprovedSignOT: { as: 'Bình' },
  DetailApprovedOT: { as: 'Bình', params: { id: 2401, listId: [2401, 2410, 2402] } },
  ModalProcessOT: { as: 'Bình', params: { listProcess } },
  FilterApproveOT: { as: 'Bình' },
  ModalDateRange: { as: 'Bình' },
  ModalChildrenFilter: { as: 'Hà', params: { newTitle: 'Đơn vị', type: 'departmentId', dataChosen: [] } },
  EmployeeSignOT: {},
  DetailEmployeeOT: { params: { id: 2401, listId: [2401, 2403, 2405] } },
  ModalProcessEmployeeOT: { params: { listProcess } },
  FilterEmployeeOT: {},
  ModalDateRangeEmployee: {},
}
