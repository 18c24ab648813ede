import { WebFrame } from '@/kit/page/WebFrame'
import { isWebAddress } from './sources'

/** A page that shows a lesson: a film site's player, slides on the web. It leads on to web pages only. */
export const WebViewer = ({ url }: { url: string }) => <WebFrame address={url} mayOpen={isWebAddress} />
