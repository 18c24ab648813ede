import { Platform } from 'react-native'
import { openLink } from '@/core/device/links'
import { filmHost } from '@/kit/html/addresses'
import { useOwnSwipe } from '@/kit/page/useOwnSwipe'
import { WebFrame } from '@/kit/page/WebFrame'
import { isWebAddress } from './sources'

const headers = Platform.OS === 'web' ? undefined : { Referer: filmHost }

/**
 * A page that shows a lesson: a film site's player, slides on the web. It leads on to web pages only. From a film they
 * open outside, as in a browser: the film's box is too small for them and has no way back.
 */
export function WebViewer({ url, isFilm }: { url: string; isFilm?: boolean }) {
  useOwnSwipe()
  /** "https://player.vimeo.com/video/" */
  const [player = url] = /^https:\/\/[^/]+\/\w+\//.exec(url) ?? []
  const mayOpen = (address: string) => {
    if (!isFilm || address.startsWith(player)) return isWebAddress(address)
    openLink(address)
    return false
  }
  return <WebFrame address={url} headers={headers} mayOpen={mayOpen} />
}
