import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

type SpokenProps = {
  text?: string | false
  /** What came of a press. An iPhone would cut it off to read what comes to stand where the button was. */
  isOutcome?: boolean
}

/**
 * Reads a text out on a phone whenever it comes or changes. Only browsers do so by themselves, where they find
 * `role="alert"` or `aria-live`: iPhones don't know these, and Android forgets a view that has nothing else.
 */
export function Spoken({ text, isOutcome }: SpokenProps) {
  useEffect(() => {
    // Browsers lack it.
    if (text)
      AccessibilityInfo.announceForAccessibilityWithOptions?.(text, { priority: isOutcome ? 'high' : 'default' })
  }, [text])
  return null
}
