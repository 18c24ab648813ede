import { originOf, serviceOrigin } from '@/core/hosts'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { settings } from '@/core/settings'
import { openPlace } from '@/navigation/openPlace'
import type { RouteName } from '@/navigation/routes'

/** A page of the maker's web site. */
export const ofMaker = (path: string) => new URL(path, settings.homePage).href

/** What opens outside of the application. */
const pages = {
  QuorvaneWeb: () => originOf(settings.apiHost),
  QuorvaneHelp: () => serviceOrigin('help'),
  TermService: () => ofMaker('/pages/quy-dinh?ref=internal'),
  PrivacyPolicy: () => ofMaker('/pages/policy?ref=internal'),
}

export type SettingPage = keyof typeof pages | 'Feedback' | RouteName

const isOutside = (key: SettingPage): key is keyof typeof pages => key in pages

/** Opens what a row of the settings stands for: a page in the browser, the store, or the screen of that name. */
export function goPage(key: SettingPage) {
  if (isOutside(key)) OpenLinkBrowser.openLinkInBrowser(pages[key]())
  else if (key === 'Feedback') OpenLinkBrowser.openLinkToAppFeedback()
  else openPlace({ route: key })
}
