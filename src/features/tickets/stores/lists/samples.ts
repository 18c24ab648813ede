import type { Samples } from '@/navigation/routes'

export const samples: Samples = {
  MaintenManager: { as: 'Trường' },
  MaintenManagerSCM: { as: 'Trường' },
  MaintenManagerIOT: { as: 'Trường' },
  MaintenCreate: { as: 'Bình' },
  MaintenCreateSCM: { as: 'Bình' },
  MaintenCreateIOT: { as: 'Bình' },
}
