import { originOf, serviceOrigin } from '@/core/hosts'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { settings } from '@/core/settings'
import { openPlace } from '@/navigation/openPlace'

const ofMaker = (path: string) => new URL(path, settings.homePage).href

/** What opens outside of the application. */
const pages: Record<string, () => string> = {
  QuorvaneWeb: () => originOf(settings.apiHost),
  QuorvaneHelp: () => serviceOrigin('help'),
  TermService: () => ofMaker('/pages/quy-dinh?ref=internal'),
  PrivacyPolicy: () => ofMaker('/pages/policy?ref=internal'),
}

/** Opens what a row of the settings stands for: a page in the browser, the store, or the screen of that name. */
export function goPage(key: string) {
  const page = pages[key]
  if (page) OpenLinkBrowser.openLinkInBrowser(page())
  else if (key === 'Feedback') OpenLinkBrowser.openLinkToAppFeedback()
  else openPlace({ route: key })
}
