/*
 * Puts the profile feature together from its own two routes, the parts nested below it, its menu
 * entries and a handler for links. The names in `routes` are the ones that the declaration gives
 * parameter types and that `./screens` maps to imports. A menu entry either names a route or
 * brings an `open` function, and some name in `needs` the permission they depend on.
 */
import { serviceOrigin } from '@/core/hosts'
import { openPage } from '@/navigation/openPlace'
import { feature } from '@/navigation/routes'
import { businessCard } from './businessCard/feature'
import type { FieldChangeParams } from './change/fieldChange'
import { directory } from './directory/feature'
import { profileSections } from './sections/feature'
import { signatureDocuments } from './signature/documents/feature'
import { signatureSetup } from './signature/setup/feature'
import { treeCompany } from './treeCompany/feature'

declare module '@/navigation/routes' {
  interface Routes {
    ProfileV2: undefined
    /** Opened through `openFieldChange`. */
    fieldProfileModal: FieldChangeParams
  }
}

/** Supervisors give their people a new password on a page of the HR service. */
const openPasswordReset = () => openPage(`${serviceOrigin('hr')}/supervisor/passwordreset?page=1&page_size=100&query=`)

/**
 * `ContactList` in the menu below is a route of the `directory` part, so it isn't repeated in
 * `routes`.
 */
export const profile = feature({
  parts: [profileSections, directory, businessCard, treeCompany, signatureSetup, signatureDocuments],
  routes: ['ProfileV2', 'fieldProfileModal'],
  screens: () => import('./screens'),
  menu: [
    { group: 'hr', key: 'profile', title: 'Thông tin cá nhân', icon: 'Icons.user_circle', route: 'ProfileV2' },
    { group: 'hr', key: 'cardBusiness', title: 'Danh thiếp', icon: 'Icons.scan', route: 'CardBusiness' },
    {
      group: 'hr',
      key: 'contact',
      title: 'Danh bạ nhân viên',
      icon: 'Icons.users',
      route: 'ContactList',
      needs: 'hasPermissionContact',
    },
    {
      group: 'hr',
      key: 'signature',
      title: 'Chữ ký Quorvane',
      icon: 'Icons.pen_tool',
      route: 'CreateSignatureStack',
      needs: 'hasPermissionSignature',
    },
    {
      group: 'hr',
      key: 'resetPassword',
      title: 'Đặt lại mật khẩu',
      icon: 'Icons.key',
      needs: 'supervisorHasPermission',
      open: openPasswordReset,
    },
  ],
  links: {
    // With an id, the link leads to that document's details; without one, to
    // `CreateSignatureStack`.
    33: ({ ids: [id], query }) => {
      // The mere presence of `comments` counts, whatever its value. Otherwise `more` is `false`,
      // and spreading that adds no `isCommented` key.
      const more = query.has('comments') && { isCommented: true }
      return id ? { route: 'DetailSignatureStack', params: { id, ...more } } : { route: 'CreateSignatureStack' }
    },
  },
})
