import { lazily } from '@/core/load/lazily'
import { settings } from '@/core/settings'

/**
 * The drawn head, for trying the face check against the sandbox without a camera. The first condition is written out
 * so that the bundler leaves the head out of a production build.
 */
export const StandIn =
  process.env.EXPO_PUBLIC_PRODUCTION === 'true'
    ? undefined
    : /^localhost(:|$)/.test(settings.apiHost)
      ? lazily(() => import('./DrawnHead'))
      : undefined
