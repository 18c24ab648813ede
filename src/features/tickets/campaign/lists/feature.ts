/*
 * Declares six list routes with their params and registers the same six names, with screens
 * imported on demand. The `MaintenCreate` routes may get `is_create` or nothing; the others take
 * no params.
 */
import { feature } from '@/navigation/routes'

declare module '@/navigation/routes' {
  interface Routes {
    MaintenManager: undefined
    MaintenManagerSCM: undefined
    MaintenManagerIOT: undefined
    MaintenCreate: { is_create?: boolean } | undefined
    MaintenCreateSCM: { is_create?: boolean } | undefined
    MaintenCreateIOT: { is_create?: boolean } | undefined
  }
}

export const campaignLists = feature({
  routes: [
    'MaintenManager',
    'MaintenManagerSCM',
    'MaintenManagerIOT',
    'MaintenCreate',
    'MaintenCreateSCM',
    'MaintenCreateIOT',
  ],
  screens: () => import('./screens'),
})
