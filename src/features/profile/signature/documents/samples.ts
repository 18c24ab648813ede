import type { Samples } from '../../../../navigation/routes'

const duration = '2031-03-14T10:00:00'
const place = { x: 0.07, y: 0.4, width: 0.26, height: 0.12 }

export const samples: Samples = {
  CreateSignatureStack: { as: 'Bình' },
  searchScreen: { as: 'Bình' },
  information: { as: 'Bình' },
  oldVersions: {
    params: {
      listOldVersions: [
        { itemCode: '1', code: 'CK-AP00102-01', createdAt: '2030-01-08T02:00:00' },
        { itemCode: '2', code: 'CK-AP00102-02', createdAt: '2030-09-21T02:00:00' },
      ],
    },
  },
  DetailSignatureStack: { as: 'Bình', params: { id: 502, keyTab: 'needSigning' } },
  detailInfo: {
    params: {
      document: {
        id: 510,
        status: 2,
        listOrder: [
          { itemCode: 'a', user: { name: 'Lê Thu Hà' }, status: 5, duration: '2031-03-12T10:00:00' },
          {
            itemCode: 'b',
            user: { name: 'Trần Văn Bình' },
            status: 3,
            duration,
            rejectDate: duration,
            reason: 'Sai ngày',
          },
          { itemCode: 'c', user: { name: 'Nguyễn Thị An' }, status: 4, duration },
        ],
        locations: [
          { ...place, itemCode: 'a1', itemCodeUser: 'a', page: 1 },
          { ...place, itemCode: 'a3', itemCodeUser: 'a', page: 3 },
          { ...place, itemCode: 'b3', itemCodeUser: 'b', page: 3 },
        ],
      },
    },
  },
  historyLog: {
    params: {
      historyLog: [
        { action: 'create', createdAt: '2031-03-11T01:30:00', userName: 'Lê Thu Hà' },
        { action: 'reject', createdAt: duration, userName: 'Trần Văn Bình', note: 'Sai ngày' },
      ],
    },
  },
}
