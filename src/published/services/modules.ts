/*
 * Finds the icon for a module or a notification kind, and makes an item's link into a whole
 * address. Module keys go through moduleOf, which falls back to the Default row, so an unlisted
 * key gets the default icon and the origin of settings.apiHost. Notification kinds have a table of
 * their own and share just that default icon as fallback. The keys of both tables are exported as
 * well, through namesOf.
 */
import { originOf, serviceOrigin } from '../../core/hosts.ts'
import { named } from '../../core/named.ts'
import { settings } from '../../core/settings.ts'

/** Which service has a module's web pages (none: the organisation's start page), and the module's icon. */
const modules = {
  HR: ['hr', 'module_hr'],
  Recruitment: ['hr', 'module_recruit'],
  EForm: ['eform', 'module_eform'],
  Announcement: ['ic', 'module_announcement'],
  Forum: ['ic', 'module_forum'],
  Booking: ['ic', 'module_booking'],
  Document: ['ic', 'module_document'],
  Drive: ['ic', 'module_drive'],
  Tasks: ['tasks', 'module_task'],
  BaoTri: ['tasks', 'module_maintainance'],
  IOT: ['tasks', 'module_iot'],
  SCM: ['tasks', 'module_scm'],
  ServicePoint: ['tasks', 'module_service_point'],
  Deploy: ['tasks', 'module_deloyment'],
  Mail: ['ic', 'module_mail'],
  Magazine: ['', 'module_mag'],
  Tavro: [settings.isProduction ? 'tavro' : 'bpm', 'module_tavro'],
  TFExTicket: ['tasks', 'module_customer_support'],
  BaoLoi: ['tasks', 'module_sos'],
  RiskManagement: ['tasks', 'module_risk'],
  NPS: ['tasks', 'module_survey'],
  BMS: ['bms', 'module_bms'],
  LangNghe: ['tasks', 'module_listen'],
  RPZK: ['hr', 'module_rpzk'],
  LND: ['ic', 'module_lnd'],
  ESign: ['hr', 'module_sign'],
  Default: ['', 'defaultModuleIcon'],
} as const

/**
 * Keyed by notification kind, not by module: the icon of Tavro above is under KWF here, and HR is
 * spelt Hr, so a key of one table can miss in the other.
 */
const notificationIcons = {
  Hr: 'module_hr',
  Recruitment: 'module_recruit',
  EForm: 'module_eform',
  Announcement: 'module_announcement',
  Forum: 'module_forum',
  Booking: 'module_booking',
  Drive: 'module_drive',
  Task: 'module_task',
  Maintenance: 'module_maintainance',
  IOT: 'module_iot',
  SCM: 'module_scm',
  ServicePoint: 'module_service_point',
  DeployProgram: 'module_deloyment',
  Mail: 'module_mail',
  Magazine: 'module_mag',
  KWF: 'module_tavro',
  FeedbackEx: 'module_customer_support',
  RiskManagement: 'module_risk',
  NPS: 'module_survey',
  Bms: 'module_bms',
  Feedback: 'module_listen',
  Rpzk: 'module_rpzk',
  LnD: 'module_lnd',
  Signature: 'module_sign',
  Notification: 'QVNS_logo',
  External: 'QVNS_logo',
} as const

/**
 * Object.keys is typed as plain string[]; the cast brings the literal names back for named.
 */
const namesOf = <Name extends string>(table: Record<Name, unknown>) => named(...(Object.keys(table) as Name[]))

export const EModules = namesOf(modules)
export const EModuleNotifications = namesOf(notificationIcons)

/**
 * Looks at own keys alone. A key such as 'constructor' would otherwise find a member that plain
 * objects inherit, and the fallback after ?? would not be reached.
 */
const find = <Value>(table: Record<string, Value>, key: string) => (Object.hasOwn(table, key) ? table[key] : undefined)
const moduleOf = (key: string) => find<readonly [service: string, icon: string]>(modules, key) ?? modules.Default

export const getIconByModule = (key: string) => moduleOf(key)[1]
export const getIconByModuleNotification = (key: string) => find<string>(notificationIcons, key) ?? modules.Default[1]

/** Begins a link that runs something in the application instead of opening a page. */
export const PREFIX_LINK_FUNCTION = 'function:'

/** The whole web address of a module's item, which the services often name by its path alone. */
export function getLinkItemByModule(key: string, link: string) {
  // Whole addresses and function links go back untouched.
  if (link.includes('http') || link.includes(PREFIX_LINK_FUNCTION)) return link
  const [service] = moduleOf(key)
  // An empty service, as Magazine and Default have, means the origin of settings.apiHost. One
  // leading slash is dropped because the template adds its own: '/a/1' and 'a/1' both end up as
  // '/a/1' after the origin.
  return `${service ? serviceOrigin(service) : originOf(settings.apiHost)}/${link.replace(/^\//, '')}`
}
