import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  DetailMarkTarget: {
    params: {
      status: 2,
      valueCheck: 2,
      typeApplyTo: 1,
      departmentId: 211,
      data: {
        type: 2,
        typePoint: 0,
        code: 'dong-phuc',
        name: 'Nhân viên mặc đồng phục và đeo bảng tên',
        settings: ['is_critical', 'is_personal'],
        issues: ['Không đeo bảng tên', 'Đồng phục không sạch', 'Mang giày sai màu'],
      },
    },
  },
  ServicePointTimeLine: { params: { itemCheck: { value: '2 tiếng', typeTime: 2 } } },
}
