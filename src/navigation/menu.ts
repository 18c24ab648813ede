import type { RouteName } from './routes'

/** What decides over entries of the menu; the home works it out for the signed-in person. */
export type MenuRight =
  | 'hasPermissionMaintent'
  | 'hasPermissionSCM'
  | 'hasPermissionIOT'
  | 'hasPermissionLibrary'
  | 'hasPermissionContact'
  | 'hasPermissionSignature'
  | 'hasPermissionRegisterShiftRPZK'
  | 'hasPermissionChangeShiftRPZK'
  | 'supervisorHasPermission'
export type MenuRights = Record<MenuRight, boolean>

export type Entry = {
  route?: RouteName
  params?: object
  /** Its name in the organisation's configuration. */
  key: string
  /** Shown where the configuration gives no other. */
  title: string
  /** Set and name, "SvgCP.icon_mail": `EntryIcon` draws it. */
  icon: string
  /** For entries that need more than their route. */
  open?: () => void
}

/** An entry of the module menu. The organisation's configuration chooses and orders them. */
export type MenuEntry = Entry & {
  /** The key of its card. */
  group: string
  /** Nobody sees it without this right. */
  needs?: MenuRight
  /** Whoever has this right gets another entry in its place. */
  unless?: MenuRight
  /** No configuration names it: whoever has the right gets it at the end of the card, "always" even on an empty one. */
  joins?: 'others' | 'always'
}

/** Something that the "+" button offers to create. */
export type QuickCreate = Entry
