import { failureText, failureTexts } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'

/** Where more is known than "a system error", as that a group needs its last administrator, it stands below. */
export function alertFailure(text: string, caught: unknown) {
  const reason = failureText(caught)
  const isKnown = reason !== failureTexts.usual && reason !== failureTexts.system
  // A lost connection is no system error, nor is a quicker colleague: those stand alone.
  const isOurs = failureText(caught, text) === text
  showAlert(!isOurs ? reason : isKnown ? `${text}\n\n${reason}` : text, [{ text: 'Xác nhận' }])
}
