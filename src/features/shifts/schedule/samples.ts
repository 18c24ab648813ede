import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  personalWorkSchedule: {},
  rpzk_modalDetailShift: {
    params: {
      type: 'approved',
      status: ['outsideIp', 'support'],
      shiftInformation: {
        departmentId: 212,
        zeniId: 200000000101,
        typeShiftName: 'Ca đêm',
        start: '2031-03-04T22:00:00',
        end: '2031-03-05T06:00:00',
        isNightShift: true,
        relaxBeginTime: '02:00',
        relaxEndTime: '02:30',
        workingAreaId: 3,
        isCheckInLocation: true,
        employeeTimekeeping: {
          checkin: '2031-03-04T22:10:00',
          checkout: '2031-03-05T06:05:00',
          checkinNote:
            'Xe giao hàng đến muộn nên phải chờ nhận hàng ở cổng sau, tại đó không bắt được mạng của cửa hàng. Đã báo cho cửa hàng trưởng qua điện thoại.',
          approverName: 'Trần Văn Bình',
          approvedDate: '2031-03-05T09:00:00',
          approveIn: '2031-03-04T22:00:00',
          approveOut: '2031-03-05T06:00:00',
          approvedWorkingHours: 7.5,
          approverNote: 'Trực kiểm kê',
        },
      },
    },
  },
}
