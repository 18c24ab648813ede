import { useEffect } from 'react'
import { onVisibilityChange } from '../screen/appVisibility'

/** Who has refused something may allow it in the settings: `onAllowed` hears of it when they come back. */
export function useBackFromSettings(isMissing: boolean, isAllowed: () => Promise<boolean>, onAllowed: () => void) {
  useEffect(() => {
    if (isMissing) {
      return onVisibilityChange(async isVisible => {
        if (isVisible && (await isAllowed())) onAllowed()
      })
    }
  }, [isMissing])
}
