import { useSyncExternalStore } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { dayjs } from '@/core/time/day'

const today = () => dayjs().format('YYYY-MM-DD')

/** "YYYY-MM-DD". What was left open overnight is drawn again when people come back to it. */
export const useToday = () => useSyncExternalStore(onVisibilityChange, today)
