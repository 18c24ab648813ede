import type { HostInstance } from 'react-native'

type ViewShot = { captureRef: (view: HostInstance, options: { format: 'jpg'; quality: number }) => Promise<string> }

/** A picture of what a view shows, as a local file. */
export async function captureView(view: HostInstance) {
  // An `import` would lead the type check into the package's sources, which don't hold to our settings.
  const { captureRef }: ViewShot = require('react-native-view-shot')
  return captureRef(view, { format: 'jpg', quality: 0.9 })
}
