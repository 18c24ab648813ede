import type { Screens } from '@/navigation/routes'

export const screens = { rpzkShiftRegister: () => import('./ShiftRegister') } satisfies Screens
