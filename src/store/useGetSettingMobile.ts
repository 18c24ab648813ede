import { useEffect } from 'react'
import { dataIfAny } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { VelmoraHr } from '@/services/hr'
import type { SettingMobile } from '@/services/hr/attendance/face'
import { boundActions } from './'

async function fetchSettingMobile() {
  const setting = await dataIfAny(VelmoraHr.getSettingMobile())
  if (setting) await Storage.save(keyStore.settingMobile, setting)
  return setting
}

/** The organisation's limits for the face check. Where none are to be had, the defaults hold. */
export const loadSettingMobile = async () =>
  (await Storage.load<SettingMobile>(keyStore.settingMobile)) || (await fetchSettingMobile()) || {}

/** Learns, once and without a word about failures, whether the user checks in by face and what employee cards show. */
export function useGetSettingMobile() {
  useEffect(() => {
    let isGone = false
    dataIfAny(VelmoraHr.getMeSetting()).then(own => {
      if (isGone || !own?.isCheckInFace) return
      boundActions.setIsCheckInFace(true)
      fetchSettingMobile()
    })
    dataIfAny(VelmoraHr.getConfigCardProfile()).then(config => {
      if (config && !isGone) boundActions.setConfigCardProfile(config)
    })
    return () => {
      isGone = true
    }
  }, [])
}
