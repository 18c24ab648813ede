/**
 * The browser's back button does what a phone's does: it closes the sheet on top or goes back one screen, and leaves
 * the application only from the first. `back` tells whether there was anything to go back from.
 */
export function followBackButton(back: () => boolean) {
  const stay = () => history.pushState('inside', '')
  const press = () => {
    // The forward button.
    if (history.state === 'inside') return
    if (document.querySelector('[aria-modal=true]')) {
      document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
      stay()
      return
    }
    // After a sign-in the identity service's pages lie behind this one, and `signInPage` has counted them.
    const stepsOut: number = history.state?.stepsOut ?? 1
    if (back() || stepsOut < 1) stay()
    else history.go(-stepsOut)
  }
  // A reload finds the entry there.
  if (history.state !== 'inside') stay()
  addEventListener('popstate', press)
  return () => removeEventListener('popstate', press)
}
