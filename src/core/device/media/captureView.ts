import type { HostInstance } from 'react-native'

/** `quality` goes from 0 to 1. Only Android names its file as it is told. */
export type Capture = { quality?: number; fileName?: string }

type ViewShot = { captureRef: (view: HostInstance, options: Capture & { format: 'jpg' }) => Promise<string> }

/** A picture of what a view shows, as a local file. */
export async function captureView(view: HostInstance, capture?: Capture) {
  // An `import` would lead the type check into the package's sources, which don't hold to our settings.
  const { captureRef }: ViewShot = require('react-native-view-shot')
  const uri = await captureRef(view, { format: 'jpg', quality: 0.9, ...capture })
  // An iPhone gives a bare path.
  return uri.startsWith('/') ? `file://${uri}` : uri
}
