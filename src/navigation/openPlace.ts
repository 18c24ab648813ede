import { Platform } from 'react-native'
import { openLink } from '@/core/device/links'
import { isOurService, isStrangersPage } from '@/core/hosts'
import { failureText } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { isMainCompany } from '@/services/orgs'
import { boundActions, store } from '@/store'
import { changeLog, openChangeLog } from './changeLog'
import { type ExportedFile, exportedFile } from './exportedFile'
import { placeOfLink } from './linkPlace'
import { whenUnlocked } from './locked'
import type { Entry } from './menu'
import { open, visit } from './navigate'
import { registry } from './registry'
import type { Place, RouteName } from './routes'
import { withToken } from './withToken'

const announcement = 14

/** They stand side by side within the home: one comes to the front, none opens once more. */
const tabs = new Map([
  ['Home', 'HomeTab'],
  ['MenuApp', 'MenuTab'],
  ['Notification', 'NotificationTab'],
  ['MoreSetting', 'SettingTab'],
])

/** Some things work only in the employee's own company: elsewhere the way there leads through a switch. */
function openInMainCompany(route: RouteName, action: string) {
  boundActions.setModalGoBack({
    content: `Bạn không thể ${action} tại đây, Quorvane giúp bạn chuyển công ty để tiếp tục nhé!`,
    routerSub: route,
  })
}

function openRoute(route: RouteName, params?: object) {
  const { companyInfo, colleague } = store.getState().app
  const ownAction = registry.onlyInMainCompany(route)
  if (tabs.has(route)) visit('TabStack', { screen: tabs.get(route) })
  else if (ownAction && !isMainCompany(companyInfo, colleague)) openInMainCompany(route, ownAction)
  else open(route, params as undefined)
}

/**
 * Hands an address to the system when it was looked for first, or named by a notification: whoever holds a locked phone
 * sees nothing of it. False when it can't be opened.
 */
export const openOutside = async (address: string) => !(await whenUnlocked()) || openLink(address)

async function openItem(link: string, module?: number) {
  let file: ExportedFile | undefined
  try {
    file = await exportedFile(link, module)
  } catch (caught) {
    return ToastShow('error', failureText(caught))
  }
  if (file || !isOurService(link)) {
    const isOpen = await openOutside(file ? file.address : link)
    if (!isOpen) ToastShow('error', file ? 'Link tải file đã hết hạn' : 'Không tìm thấy dữ liệu')
    return
  }
  const place = placeOfLink(link, module)
  if (place?.route) openRoute(place.route, place.params)
  else await openPage(link)
}

/**
 * Opens a page on the web on purpose, also where a screen shows the same. One of our services knows its reader. On
 * Android a stranger's opens in the browser, which asks before a page films or listens: a web view doesn't.
 */
export async function openPage(url: string) {
  if (Platform.OS !== 'android' || !isStrangersPage(url)) openRoute('WebviewNotifi', { link: await withToken(url) })
  else if (!(await openOutside(url))) ToastShow('error', 'Không tìm thấy dữ liệu')
}

/**
 * The one way to a place, whoever names it: a notification, a link in a text, an entry of a menu, a card. A `route`
 * opens with its `params`; a `link` opens the screen of its item, else its page on the web.
 */
export async function openPlace({ route, params, link, module }: Place) {
  if (route) openRoute(route, params)
  else if (link && module === changeLog) await openChangeLog(link.split('/').at(-1)!)
  else if (link) await openItem(link, module)
  else if (module !== announcement && module !== changeLog) ToastShow('error', 'Không tìm thấy dữ liệu')
}

/** What a tap on an entry of the menu or of the quick actions does. */
export const openEntry = ({ open, route, params }: Entry) => (open ? open() : openPlace({ route, params }))
