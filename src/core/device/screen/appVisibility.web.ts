import { listeners } from '../../listeners'

export const isInSight = () => document.visibilityState === 'visible'

// Told in one go, as a phone does: between two listeners of its own a browser would go on with other work.
const changes = listeners<[isVisible: boolean]>()
document.addEventListener('visibilitychange', () => changes.tell(isInSight()))
export const onVisibilityChange = changes.add

export const useIsPushedAway = (_isWanted: boolean) => false
