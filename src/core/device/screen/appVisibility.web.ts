export const isInSight = () => document.visibilityState === 'visible'

export function onVisibilityChange(listener: (isVisible: boolean) => void) {
  const tell = () => listener(isInSight())
  document.addEventListener('visibilitychange', tell)
  return () => document.removeEventListener('visibilitychange', tell)
}

export const useIsPushedAway = (_isWanted: boolean) => false
