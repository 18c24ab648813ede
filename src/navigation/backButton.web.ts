/**
 * The browser's back button does what a phone's does: it closes the sheet on top or goes back one screen, and leaves
 * the application only from the first. `back` tells whether there was anything to go back from.
 */
export function followBackButton(back: () => boolean) {
  const stay = () => history.pushState('inside', '')
  const press = () => {
    if (document.querySelector('[aria-modal=true]')) {
      document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
      stay()
    } else if (back()) stay()
    else history.back()
  }
  stay()
  addEventListener('popstate', press)
  return () => removeEventListener('popstate', press)
}
