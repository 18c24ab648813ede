import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  RMTicketDetail: { as: 'Bình', params: { ticketId: 3301, tabIndex: 'one' } },
  AddUserFollowRMTicket: {
    as: 'Bình',
    params: {
      data: { id: 3301 },
      listUserParams: [
        { zeniId: 200000000101, fullName: 'Nguyễn Thị An', userId: 'AP00101', jobtitleName: 'Nhân viên bán hàng' },
      ],
    },
  },
}
