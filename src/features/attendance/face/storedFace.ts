import { isSameId } from '@/core/isSameId'
import { keyStore, Storage } from '@/core/storage'
import type { CheckInFace } from '@/services/hr/attendance/face'
import { store } from '@/store'

type StoredFace = CheckInFace & { zeniId?: number; orgId?: number }

export const signedIn = () => store.getState().app.colleague

/** Keeps an enrolled face on the device. After a wait, name its owner: somebody else may have signed in meanwhile. */
export async function keepFace(face: CheckInFace | null | undefined, owner = signedIn()) {
  if (!face?.url || !owner || owner.zeniId !== signedIn()?.zeniId) return
  await Storage.save(keyStore.faceCheckIn, { ...face, zeniId: owner.zeniId, orgId: owner.orgId })
}

/** The enrolled face of the person who is signed in. Anybody else's counts as none. */
export async function loadFace(): Promise<CheckInFace | undefined> {
  const face = await Storage.load<StoredFace>(keyStore.faceCheckIn)
  const me = signedIn()
  return face?.url && me && isSameId(face.zeniId, me.zeniId) && isSameId(face.orgId, me.orgId) ? face : undefined
}
