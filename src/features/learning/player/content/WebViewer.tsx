import { Platform } from 'react-native'
import { filmHost } from '@/kit/html/addresses'
import { useOwnSwipe } from '@/kit/page/useOwnSwipe'
import { WebFrame } from '@/kit/page/WebFrame'
import { isWebAddress } from './sources'

const headers = Platform.OS === 'web' ? undefined : { Referer: filmHost }

/** A page that shows a lesson: a film site's player, slides on the web. It leads on to web pages only. */
export function WebViewer({ url }: { url: string }) {
  useOwnSwipe()
  return <WebFrame address={url} headers={headers} mayOpen={isWebAddress} />
}
