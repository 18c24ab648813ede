import type { Samples } from '@/navigation/routes'

export const samples: Samples = { rpzk_createNewWorks: {} }
