/*
 * Names a user to open each report route as, and gives the ranking the params it needs. The stores
 * go from the highest score down with the unscored one last, an order that `rankOf` and
 * `hasRanking` rely on: '211' gets place 2.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  QualityReport: { as: 'Bình' },
  ListRankReport: {
    as: 'Bình',
    params: {
      departmentIds: '211',
      listRank: [
        { departmentId: 213, departmentName: 'Cửa hàng Ninh Kiều', areaName: 'Vùng Miền Nam', avgPoint: 9.4 },
        { departmentId: 211, departmentName: 'Cửa hàng Lê Lợi', areaName: 'Vùng Miền Nam', avgPoint: 8.75 },
        { departmentId: 221, departmentName: 'Cửa hàng Hàng Bông', areaName: 'Vùng Miền Bắc', avgPoint: 8 },
        { departmentId: 222, departmentName: 'Cửa hàng Lạch Tray', areaName: 'Vùng Miền Bắc', avgPoint: 6.5 },
        { departmentId: 212, departmentName: 'Cửa hàng Phan Xích Long', avgPoint: '-' },
      ],
    },
  },
}
