const listeners: ((key: string) => void)[] = []

function hear({ key, ctrlKey, metaKey, altKey, repeat }: KeyboardEvent) {
  if (!(ctrlKey || metaKey || altKey || repeat)) listeners.at(-1)?.(key)
}

/** Only the newest listener hears a key: it belongs to what lies in front. */
export function onKey(listener: (key: string) => void) {
  listeners.push(listener)
  document.addEventListener('keydown', hear)
  return () => {
    listeners.splice(listeners.indexOf(listener), 1)
    if (!listeners.length) document.removeEventListener('keydown', hear)
  }
}
