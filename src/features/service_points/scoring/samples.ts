/*
 * Example data for two scoring screens: a section with a failed criterion and a scale, and the
 * parameters with which each screen opens for the person it names.
 */
import type { Samples } from '../../../navigation/routes'

const items = [
  { type: 1, code: 'S1', name: 'Phục vụ' },
  {
    type: 2,
    typePoint: 0,
    code: 'C1',
    name: 'Nhân viên thu ngân chào và cảm ơn khách',
    point: 2,
    actualPoint: 0,
    isCheck: false,
    settings: ['is_critical', 'is_personal'],
    description: 'Nhân viên đang dùng điện thoại khi khách đến quầy.',
  },
  {
    type: 2,
    typePoint: 2,
    code: 'C2',
    name: 'Mức độ nhiệt tình',
    actualPoint: 3,
    settingPoints: [
      { stt: 1, point: 0, isCheckAchieved: false },
      { stt: 2, point: 3, isCheckAchieved: true },
    ],
    actualPointSetting: { stt: 2, point: 3, isCheckAchieved: true },
  },
]

/**
 * C1, the second entry, is the criterion shown, and the list that goes along includes its section.
 */
export const samples: Samples = {
  DetailCheckPoint: { as: 'Thảo', params: { data: { id: 7001 }, statusPoint: 1 } },
  DetailTarget: { as: 'Thảo', params: { data: items[1]!, listData: items } },
}
