import { useEffect } from 'react'
import { AccessibilityInfo } from 'react-native'

/**
 * Reads a text out on a phone whenever it comes or changes. Only browsers do so by themselves, where they find
 * `role="alert"` or `aria-live`: iPhones don't know these, and Android forgets a view that has nothing else.
 */
export function Spoken({ text }: { text?: string | false }) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text)
  }, [text])
  return null
}
