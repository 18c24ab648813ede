import { settings } from '@/core/settings'
import { feature } from '@/navigation/routes'
import type { FormSession } from '../../engine/session'

declare module '@/navigation/routes' {
  interface Routes {
    /** A stored form to handle, or a new one of a flow. */
    GalleryFormControls: { formId?: string; flowId?: string; onOpened?: (session: FormSession) => void } | undefined
  }
}

export const formControls = feature({
  routes: settings.hasGallery ? ['GalleryFormControls'] : [],
  screens: () => import('./screens'),
})
