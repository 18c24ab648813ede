import { useEffect } from 'react'
import { inOneStay } from '@/core/forget'
import { inTime } from '@/core/load/inTime'
import { answerOf, dataIfAny, isLost, ServiceFailure } from '@/core/load/result'
import { keyStore } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import { VelmoraHr } from '@/services/hr'
import type { SettingMobile } from '@/services/hr/attendance/face'
import { boundActions } from './'

const keptSetting = () => ownRecord<SettingMobile>(keyStore.settingMobile)

async function fetchSettingMobile() {
  const { keep } = await keptSetting()
  const setting = await dataIfAny(VelmoraHr.getSettingMobile())
  if (setting) await keep(setting)
  return setting
}

/** The organisation's limits for the face check. Where none are to be had, the defaults hold. */
export const loadSettingMobile = async () => (await keptSetting()).kept || (await fetchSettingMobile()) || {}

/**
 * Whether the user checks in by face. Where no answer comes, the last one holds. Without any, a lost connection fails,
 * but a service that won't say keeps nobody from checking in.
 */
export async function loadIsCheckInFace() {
  const { kept, keep } = await ownRecord<{ isCheckInFace: boolean }>(keyStore.isCheckInFace)
  const asked = VelmoraHr.getMeSetting().then(reply => {
    const known = { isCheckInFace: !!answerOf(reply).data?.isCheckInFace }
    keep(known)
    return known
  })
  // Ten seconds: somebody stands at the door.
  const answered = inTime(asked, kept && 1 / 6).catch(caught => {
    if (kept) return kept
    if (caught instanceof ServiceFailure && caught.status !== 401 && !isLost(caught)) return { isCheckInFace: false }
    throw caught
  })
  // The last answer is nothing to whoever has signed in meanwhile.
  const data = await inOneStay(answered)
  if (data.isCheckInFace) boundActions.setIsCheckInFace(true)
  return { data }
}

/** Learns, once and without a word about failures, whether the user checks in by face and what employee cards show. */
export function useGetSettingMobile() {
  useEffect(() => {
    let isGone = false
    dataIfAny(loadIsCheckInFace()).then(own => {
      if (own?.isCheckInFace && !isGone) fetchSettingMobile()
    })
    dataIfAny(VelmoraHr.getConfigCardProfile()).then(config => {
      if (config && !isGone) boundActions.setConfigCardProfile(config)
    })
    return () => {
      isGone = true
    }
  }, [])
}
