import { Platform } from 'react-native'
import { originOf } from '@/core/hosts'
import { settings } from '@/core/settings'
import { WebFrame } from '@/kit/page/WebFrame'
import { isWebAddress } from './sources'

/** Film sites play nothing for those who don't name themselves. A browser does it for its frames, a phone doesn't. */
const headers = Platform.OS === 'web' ? undefined : { Referer: `${originOf(settings.apiHost)}/` }

/** A page that shows a lesson: a film site's player, slides on the web. It leads on to web pages only. */
export const WebViewer = ({ url }: { url: string }) => (
  <WebFrame address={url} headers={headers} mayOpen={isWebAddress} />
)
