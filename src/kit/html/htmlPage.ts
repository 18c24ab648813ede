import { colors } from '../tokens'
import { cleanHtml } from './cleanHtml'
import { encode } from './entities'

const style = `
body { margin: 0; padding: 8px 16px 24px; font: 14px/1.5 Inter, system-ui, sans-serif; color: ${colors.labels.primary}; overflow-wrap: break-word; -webkit-text-size-adjust: 100% }
a[href] { color: ${colors.labels.accent} }
img, video { max-width: 100%; height: auto }
pre { white-space: pre-wrap }
figure { margin: 0 }
blockquote { margin: 8px 0; padding-left: 12px; border-left: 3px solid ${colors.gray30} }
table { width: max-content; border-collapse: collapse; border-color: #e1e1e1; font-size: inherit }
td, th { max-width: 280px; padding: 8px; border: 1px solid #e1e1e1 }
th { background: #f3f3f3 }`

/** Films need scripts to play: a link to each remains. */
const withoutFrames = (clean: string) =>
  clean.replace(/<iframe(?: [\w-]+="[^"]*")*? src="([^"]*)"[^>]*><\/iframe>/g, '<p><a href="$1">$1</a></p>')

/**
 * Text with tags from elsewhere as a page of its own: cleaned, without scripts, and telling nobody where it is read.
 * It names no scale, so phones begin with the whole of a wide table in sight.
 */
export const htmlPage = (html: string, title: string) => `<!doctype html><html lang="vi"><head><meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; img-src http: https: data:; media-src https:; style-src 'unsafe-inline'; form-action 'none'">
<meta name="referrer" content="no-referrer"><meta name="viewport" content="width=device-width">
<title>${encode(title)}</title><style>${style}</style></head><body>${withoutFrames(cleanHtml(html))}</body></html>`
