/** A new tab. Script addresses would run within our own page, so only these kinds open. */
export const openLink = async (address: string) => {
  const opens = /^(https?|tel|sms|mailto):/i.test(address)
  if (opens) window.open(address, '_blank', 'noopener')
  return opens
}

/** A browser has no settings that a page could open. */
export const openSettings = async () => {}
